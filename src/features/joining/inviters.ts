import type { GameInvite, PlayerSummary } from '@/domain/records';

type Inviter =
  | { kind: 'player'; player: PlayerSummary }
  | { kind: 'club'; club: NonNullable<GameInvite['club']>; by: string };

/** The backend may not tell who sent it. */
type Invite = Pick<GameInvite, 'club'> & Partial<Pick<GameInvite, 'sender'>>;

const named = 3;

/** Who invited the player to a game: first those who did so themselves, then each club once. */
export const invitersOf = (invites: Invite[]): Inviter[] => {
  const players = new Map<string, PlayerSummary>();
  const clubs = new Map<string, { club: NonNullable<GameInvite['club']>; senders: string[] }>();
  for (const { club, sender } of invites) {
    if (!club) {
      if (sender) players.set(sender._id, sender);
      continue;
    }
    const key = club._id || club.name;
    const held = clubs.get(key);
    clubs.set(key, { club, senders: [...(held?.senders ?? []), ...(sender ? [sender.handle] : [])] });
  }
  return [
    ...[...players.values()].map((player) => ({ kind: 'player' as const, player })),
    ...[...clubs.values()].map(({ club, senders }) => ({
      kind: 'club' as const,
      club,
      by: nameAll(senders),
    })),
  ];
};

const nameAll = (handles: string[]): string => {
  const more = handles.length - named;
  return handles.slice(0, named).join(', ') + (more > 0 ? ` and ${more} others` : '');
};
