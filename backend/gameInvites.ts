import { isOver } from '@/domain/games';
import type { Call } from './endpoint';
import type { State, StoredGame, StoredInvite } from './state';

/** Whether an invite is meant for a player, or for a club of theirs, and they have not put it aside. */
export const isSentTo = (state: State, { receiver, club = '', set_aside }: StoredInvite, userId: string) =>
  !set_aside?.includes(userId) &&
  (receiver === userId || Boolean(state.clubs[club]?.members.includes(userId)));

/** The player whom an invite or a request would bring into the game. One to a club names nobody. */
export const playerOfInvite = ({ receiver, sender, club }: StoredInvite): string | undefined =>
  receiver ?? (club ? undefined : sender);

/** A host has let the player in, who still has to pay. */
export const isToBePaid = (state: State, invite: StoredInvite): boolean => {
  const userId = playerOfInvite(invite);
  return (
    invite.invitee_status === 'accepted' &&
    userId !== undefined &&
    !state.games[invite.game].users.includes(userId)
  );
};

/** A host has let the player into a game, and they are not in it yet. */
export const isLetIn = (state: State, gameId: string, userId: string): boolean =>
  Object.values(state.invites).some(
    (invite) => invite.game === gameId && playerOfInvite(invite) === userId && isToBePaid(state, invite),
  );

/** It stays for the others whom it was sent to. */
export const setAside = (invite: StoredInvite, userId: string) => {
  invite.set_aside = [...new Set([...(invite.set_aside ?? []), userId])];
};

/** Once a game turns private, whom others than its players have invited meanwhile would have to ask a host. */
export const withdrawStrangersInvites = (state: State, { _id, users, players_left }: StoredGame) => {
  for (const { _id: id, game, sender, invitee_status } of Object.values(state.invites))
    if (game === _id && invitee_status === 'invited' && ![...users, ...players_left].includes(sender))
      delete state.invites[id];
};

/** What invites a player to games that they are not in and can still join, the newest first. */
export const openInvitesTo = ({ state, now }: Pick<Call, 'state' | 'now'>, userId: string): StoredInvite[] =>
  Object.values(state.invites)
    .filter((invite) => {
      const game = state.games[invite.game];
      return (
        game &&
        invite.invitee_status === 'invited' &&
        isSentTo(state, invite, userId) &&
        !game.users.includes(userId) &&
        !isOver(game, now)
      );
    })
    .sort((one, other) => other.created_at.localeCompare(one.created_at));
