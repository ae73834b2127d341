import { isAmong, isHost, isOver } from '@/domain/games';
import type { Club, Game, SentGameInvite, ShareablePlayer } from '@/domain/records';

/** To a private game only its players invite. */
export const canInvite = (game: Game, userId: string, now: Date): boolean =>
  !isOver(game, now) && (!game.private_game || isAmong(game.users, userId));

/** Any player, but not every club: only hosts share a private game with one, and in some only captains share games. */
export const isOffered = (invited: ShareablePlayer | Club, game: Game, userId: string): boolean => {
  if (!('captains' in invited)) return true;
  const { game_policy, captains } = invited;
  return (
    (!game.private_game || isHost(game, userId)) && (game_policy !== 'captain' || isAmong(captains, userId))
  );
};

interface Standing {
  /** The button's text, but for its capital letter. */
  state: string;
  /** The invite that a press takes back. */
  inviteId?: string;
}

/** How a player or a club stands with a game; of several invites the first counts. Hosts take back what others sent, too. */
export const standingOf = (
  { game, sentInvites = [] }: { game?: Pick<Game, 'users' | 'host'>; sentInvites?: SentGameInvite[] },
  id: string,
  userId: string,
): Standing => {
  if (isAmong(game?.users, id)) return { state: 'In-game' };
  const invite = sentInvites.find(({ receiver, club }) => receiver === id || club === id);
  if (!invite) return { state: 'Invite' };
  if (invite.invitee_status === 'accepted') return { state: 'In-game' };
  const { _id, sender = userId, invitee_status: state } = invite;
  const isOwn = sender === userId || (game !== undefined && isHost(game, userId));
  return { state, inviteId: isOwn && ['invited', 'nominated'].includes(state) ? _id : undefined };
};
