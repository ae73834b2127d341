import { hasEnded, playedWith } from './games';
import type { AnyGame, Game, GamePlayer, MvpVotes, PlayerSummary } from './records';

/** The vote for the best player of a game. The app and its backend ask the same. */

type Vote = Pick<AnyGame, 'voting' | 'end_time' | 'voting_end_time'>;

/** Votes are taken from the end of the game for some hours. */
const votingEnd = ({ end_time, voting_end_time = 0 }: Omit<Vote, 'voting'>): number =>
  Date.parse(end_time) + voting_end_time * 3_600_000;

export const isVotingOver = (game: Omit<Vote, 'voting'>, now: Date): boolean =>
  now.getTime() >= votingEnd(game);

export const isVotingOpen = (game: Vote, now: Date): boolean =>
  game.voting === 'open' && hasEnded(game, now) && !isVotingOver(game, now);

/** Who came has one vote, for somebody else who came. It can be changed until the vote ends. */
export const canVote = (
  game: Vote & Pick<AnyGame, 'users' | 'no_shows'>,
  userId: string,
  now: Date,
): boolean => isVotingOpen(game, now) && playedWith<GamePlayer | string>(game, userId).length > 0;

/** What is left to vote, such as "3h : 45m"; nothing once the time is up. */
export const timeToVote = (game: Omit<Vote, 'voting'>, now: Date): string | undefined => {
  const left = votingEnd(game) - now.getTime();
  const minutes = Math.round(left / 60_000);
  return left > 0 ? `${Math.floor(minutes / 60)}h : ${minutes % 60}m` : undefined;
};

type Votes = Pick<MvpVotes, 'votes'>;

/** A player with all who voted for them. */
export interface TalliedPlayer {
  _id: string;
  name: string;
  handle: string;
  profilePicture: string;
  votes: PlayerSummary[];
}

/** By player's id, in the game's order. A vote for somebody who has left counts for nobody. */
export const tallyVotes = (users: GamePlayer[], { votes }: Votes): Record<string, TalliedPlayer> =>
  Object.fromEntries(
    users.map(({ _id, name, handle, profile_picture }) => {
      const voters = votes.filter(({ target_id }) => target_id._id === _id).map(({ sender_id }) => sender_id);
      return [_id, { _id, name, handle, profilePicture: profile_picture, votes: voters }];
    }),
  );

/** The players with votes, most votes first; of several with as many, the one who came into the game last. */
export const standingsOf = (users: GamePlayer[], votes: Votes): TalliedPlayer[] =>
  Object.values(tallyVotes(users, votes))
    .filter((player) => player.votes.length > 0)
    .reverse()
    .sort((one, other) => other.votes.length - one.votes.length);

/** Whoever has won the vote; several with as many votes win together. */
export const winnersOf = ({ users, mvp, voting }: Pick<Game, 'users' | 'mvp' | 'voting'>): GamePlayer[] =>
  voting === 'closed' ? users.filter(({ _id }) => mvp?.includes(_id)) : [];

/** Whom a player has voted for. */
export const votedFor = ({ votes }: Votes, userId: string) =>
  votes.find(({ sender_id }) => sender_id._id === userId)?.target_id;
