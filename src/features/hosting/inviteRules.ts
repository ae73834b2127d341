import { isAmong } from '@/domain/games';
import type { Game, SentGameInvite } from '@/domain/records';

interface Standing {
  /** The button's text, but for its capital letter. */
  state: string;
  /** The invite that a press takes back. */
  inviteId?: string;
}

/** How a player or a club stands with a game; of several invites the first counts. */
export const standingOf = (
  { game, sentInvites = [] }: { game?: Pick<Game, 'users'>; sentInvites?: SentGameInvite[] },
  id: string,
): Standing => {
  if (isAmong(game?.users, id)) return { state: 'In-game' };
  const invite = sentInvites.find(({ receiver, club }) => receiver === id || club === id);
  if (!invite) return { state: 'Invite' };
  if (invite.invitee_status === 'accepted') return { state: 'In-game' };
  const isOpen = ['invited', 'nominated'].includes(invite.invitee_status);
  return { state: invite.invitee_status, inviteId: isOpen ? invite._id : undefined };
};
