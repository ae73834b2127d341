import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { expect, test } from 'vitest';
import type { MvpWinEntry, SportStatsSummary, UserRecord } from '@/domain/records';

const profileOf = async ({ post }: Player) => (await post('v2/user/get_my_profile')).data as UserRecord;

test('games make a profile: a first one brings its sport, and a vote that is over its winner', async () => {
  let now = new Date('2030-03-10T17:00:00+05:30');
  const backend = newBackend({ clock: () => now });
  const [asha, newcomer] = ['asha', 'divya'].map((handle) => player(backend, handle));
  for (const game of Object.values(backend.state.games))
    game.users = game.users.filter((id) => id !== 'user_divya');
  expect(await profileOf(newcomer)).toMatchObject({ sport_stats: [], reliability: { score: 0 } });

  const game = addGame(backend, ['divya', 'asha', 'vikram', 'karthik'], { sport_name: 'tennis' });
  now = new Date('2030-03-10T20:00:00+05:30');
  await asha.post('v2/game/mvp/vote', { game: game._id, target_id: 'user_divya' });
  const read = async () => {
    const { data } = await newcomer.post('v2/user/user_sport_stats', { sport: 'tennis' });
    const { games_played, hosted_games, user_stats } = data as SportStatsSummary;
    const [{ mvp_wins, mvp_votes }] = user_stats.sport_stats;
    const { data: won } = await newcomer.post('v2/user/user_mvps', { sport: 'tennis' });
    const votes = (won as MvpWinEntry[]).map((entry) => [entry.game._id, entry.mvp_votes]);
    return [games_played, hosted_games, mvp_wins, mvp_votes, votes];
  };
  expect(await read()).toEqual([1, 1, 0, 1, []]);
  now = new Date('2030-03-11T20:00:00+05:30');
  expect(await read()).toEqual([1, 1, 1, 1, [[game._id, 1]]]);
  expect(await profileOf(newcomer)).toMatchObject({
    sport_stats: [{ sport: 'tennis', total_games: 1, mvp_wins: 1 }],
    reliability: { score: 100, totalGames: 1, noShows: 0 },
  });

  game.no_shows = [{ user: 'user_divya' }];
  expect(await profileOf(newcomer)).toMatchObject({
    sport_stats: [],
    reliability: { score: 0, totalGames: 1, noShows: 1 },
  });
});

test('the games that were won come in pages, the latest first', async () => {
  const asha = player(newBackend(), 'asha');
  const page = async (skip: number) =>
    (await asha.post('v2/user/user_mvps', { sport: 'football', skip })).data as MvpWinEntry[];
  const [first, second] = [await page(0), await page(10)];
  expect(first).toHaveLength(10);
  const times = [...first, ...second].map(({ game }) => Date.parse(game.start_time));
  expect(times).toEqual(times.toSorted((one, other) => other - one));
  expect(new Set(times).size).toBe(first.length + second.length);
});
