/*
 * Writes three invites straight into the state, from a player or from the first captain of a club,
 * whose club must be stored by then.
 */
import type { State } from '../state';
import { ago, hour } from './ago';
import { slug } from './random';

/** To the first player, who has seen them: by others, and through a club of theirs. */
const invites: { game: string; by?: string; club?: string }[] = [
  { game: 'Under the tower', by: 'karthik' },
  { game: 'Under the tower', by: 'divya' },
  { game: 'Birdies at dawn', club: 'Net Gains' },
];

export const seedInvites = (state: State, now: Date) => {
  const [first] = Object.keys(state.users);
  invites.forEach(({ game, by, club }, at) => {
    // Ids count from 1 and ages from two hours, so `invite_1` is two hours old and `invite_3` is
    // four.
    const _id = `invite_${at + 1}`;
    const clubId = `club_${slug(club ?? '')}`;
    state.invites[_id] = {
      _id,
      game: `game_${slug(game)}`,
      sender: by ? `user_${by}` : state.clubs[clubId].captains[0],
      ...(club ? { club: clubId } : { receiver: first }),
      invitee_status: 'invited',
      created_at: ago(now, (at + 2) * hour),
      read_by: [first],
    };
  });
};
