import type { State, StoredGame } from '../state';
import { addOwnGames, type Plan, split } from './ownGames';
import { userId } from './players';

/** Two games of the first player's with so many players. Of one everybody has paid their share, of the other nobody. */
export const addCrowds = (state: State, now: Date, players: number) => {
  if (players === 0) return;
  const users = Object.values(state.users).slice(0, players);
  // A browser takes far longer over a new drawing than over the photos that players have.
  for (const [at, user] of users.entries()) user.profile_picture = users[at % 5].profile_picture;
  const of = users.map(({ handle }) => handle);
  const crowd = {
    venue: 'floodlight_five_football',
    hour: 16,
    of,
    // The vote is over by now, whatever the time is.
    change: { limit: players, pay_to_join: true, voting_end_time: 2 },
    votes: () => ({}),
  };
  const after = (owing: string[]) => (state: State, game: StoredGame) => {
    game.added_expenses = [{ sno: 1, type: 'Bibs for everyone', amount: 100 * players }];
    split(...owing)(state, game);
  };
  const plans: Plan[] = [
    { ...crowd, key: 'everybody_has_paid', name: 'Company day', daysLater: -1, after: after([]) },
    { ...crowd, key: 'everybody_owes', name: 'Alumni day', daysLater: -2, after: after(of.map(userId)) },
  ];
  addOwnGames(state, now, plans);
};
