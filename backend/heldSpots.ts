import type { Call } from './endpoint';
import type { StoredGame, StoredHeldSpot } from './state';

export type Moment = Pick<Call, 'state' | 'now'>;

/** Shares of the game's bill that somebody else is paying. */
export const sharesOfOthers = ({ state, now }: Moment, { _id }: StoredGame, userId: string): string[] =>
  Object.values(state.heldShares)
    .filter(
      ({ game, user, held_until }) =>
        game === _id && user !== userId && Date.parse(held_until) > now.getTime(),
    )
    .flatMap(({ shares }) => shares);

/** Spots that payments under way keep free; a player's own never stands in their way. */
export const heldSpots = ({ state, now }: Moment, { _id }: StoredGame, userId?: string): StoredHeldSpot[] =>
  Object.values(state.heldSpots).filter(
    ({ game, user, held_until }) => game === _id && user !== userId && Date.parse(held_until) > now.getTime(),
  );

/** Others can pay these shares again. */
export const letSharesGo = ({ state }: Moment, { _id }: StoredGame, userId: string, shares: string[]) => {
  for (const held of Object.values(state.heldShares)) {
    if (held.game !== _id || held.user !== userId) continue;
    held.shares = held.shares.filter((id) => !shares.includes(id));
    if (held.shares.length === 0) delete state.heldShares[held._id];
  }
};
