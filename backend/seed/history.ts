import type { State } from '../state';
import { ago, day } from './ago';
import { chance } from './random';

/** The coins that everyone has earned, and what the first players left behind elsewhere. */
export const seedHistory = (state: State, now: Date) => {
  for (const user of Object.values(state.users)) {
    const luck = chance(`${user._id} played`);
    state.coins[user._id] = Array.from({ length: luck.whole(0, 4) }, (_, at) => ({
      type: 'reward' as const,
      amount: luck.pick([10, 20, 25, 50]),
      created_at: ago(now, (3 + 9 * at) * day),
    }));
  }

  const [first, second] = Object.values(state.users);
  // Enough for a whole booking.
  for (const { _id } of [first, second])
    state.coins[_id].unshift({ type: 'control_panel', amount: 5000, created_at: ago(now, day) });
  const venues = Object.keys(state.venues);
  state.favourites[first._id] = [venues[0], venues[3]].map((venue, at) => ({
    venue,
    modified_at: ago(now, (2 - at) * day),
  }));
};
