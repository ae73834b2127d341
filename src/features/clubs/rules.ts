import { isAmong } from '@/domain/games';
import type { Club, ClubLoad, PlayerSummary, SentClubInvite } from '@/domain/records';
import { type Answer, isRefused } from '@/server/ask';
import type { ClubFields } from './requests';

/** What the form itself holds; the policies have screens of their own. */
type ClubForm = Pick<ClubFields, 'name' | 'description' | 'sport' | 'display_picture'>;

export const emptyForm: ClubForm = { name: '', description: '', sport: [], display_picture: '' };

export const formOf = ({ name, description, sport, display_picture }: Club): ClubForm => ({
  name,
  description,
  sport,
  display_picture,
});

/** What the player has changed since the form opened; whatever others changed meanwhile stays. */
export const changesOf = (before: ClubForm, form: ClubForm): Partial<ClubForm> => {
  const fields = Object.keys(form) as (keyof ClubForm)[];
  const key = (value: ClubForm[keyof ClubForm]) =>
    typeof value === 'string' ? value : [...value].sort().join();
  return Object.fromEntries(
    fields.filter((field) => key(before[field]) !== key(form[field])).map((field) => [field, form[field]]),
  );
};

/** Whether a club holds all that was sent. Texts are kept without blanks around them. */
export const isSaved = (sent: Partial<ClubFields>, club: Club): boolean =>
  Object.entries(sent).every(([field, value]) => {
    const now = club[field as keyof ClubFields];
    return typeof value === 'string' ? value.trim() === now : String(value) === String(now);
  });

/** A club that is loaded again may leave out how the viewer stands with it: that stays as it was. */
export const withUserState = (load: ClubLoad, held?: ClubLoad): ClubLoad =>
  load.user_state || held?.club._id !== load.club._id
    ? load
    : { ...load, user_state: held.user_state, requestId: held.requestId };

/** However it is written. */
export const isSameName = (one: string, other: string) =>
  one.trim().toLowerCase() === other.trim().toLowerCase();

/** Only a refusal says that a name is taken; a lost reply says nothing. */
export const nameStatus = (answer: Answer<unknown>): 'available' | 'unavailable' | undefined => {
  if (answer.ok) return 'available';
  return isRefused(answer) ? 'unavailable' : undefined;
};

/** How a player stands with a club's invites. */
export const inviteStanding = (
  invites: SentClubInvite[],
  { members, captains }: Pick<Club, 'members' | 'captains'>,
  playerId: string,
  viewerId: string,
): {
  /** The button's text, but for its capital letter. */
  state: string;
  /** The invite that a press takes back: for whoever has sent it, and for captains. */
  inviteId?: string;
} => {
  // A join request has no receiver, and is not the club's to take back.
  const found = invites.find(({ receiver, sender }) => (receiver ?? sender) === playerId);
  const isOurs = found?.receiver && (found.sender === viewerId || isAmong(captains, viewerId));
  if (found) return { state: found.invitee_status, inviteId: isOurs ? found._id : undefined };
  return { state: isAmong(members, playerId) ? 'In-club' : 'Invite' };
};

const named = 3;

/** "kite, lark are members": those of a club whom the player knows. */
export const membersKnown = (mutuals: Pick<PlayerSummary, 'handle'>[]): string => {
  const names = mutuals
    .slice(0, named)
    .map(({ handle }) => handle)
    .join(', ');
  const others = mutuals.length - named;
  if (others > 0) return `${names} ${others} others are members`;
  return `${names} ${mutuals.length === 1 ? 'is a member' : 'are members'}`;
};
