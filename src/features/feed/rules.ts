import type {
  AnyGame,
  FeedPost,
  GameInvite,
  ListedGame,
  ShoutoutGiver,
  SportKey,
  UserRecord,
} from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { daysFromToday, india } from '@/domain/time';
import { timeToGo } from '@/domain/timeAgo';
import { invitersOf } from '@/features/joining/inviters';
import type { GameCheck } from '@/features/joining/requests';

interface Posted {
  _id: string;
  feed?: FeedPost | boolean;
  feed_data?: FeedPost;
}

/** A game's post: lists carry it in `feed`, where the game's own record only says that there is one. */
export const postOf = ({ feed, feed_data }: Omit<Posted, '_id'>): FeedPost | undefined =>
  typeof feed === 'object' ? feed : feed_data;

/** A game's post as its comments and shoutouts are opened with. A game without one stands for itself. */
export const postPage = <Game extends Posted>(game: Game) => ({ _id: game._id, ...postOf(game), game });

/** Players first, then clubs, each of them once. */
export const invitingOnes = (invites: GameInvite[]): ShoutoutGiver[] =>
  invitersOf(invites).map((inviter) => (inviter.kind === 'club' ? inviter.club : inviter.player));

export const isPlayer = (one: ShoutoutGiver): one is Extract<ShoutoutGiver, { handle: string }> =>
  'handle' in one;

export const nameOf = (one: ShoutoutGiver): string => (isPlayer(one) ? one.handle : one.name);

/** Each of them once. A club that has no id is known by its name. */
export const distinct = (ones: ShoutoutGiver[]): ShoutoutGiver[] => [
  ...new Map(ones.map((one) => [one._id || one.name, one])).values(),
];

/** "Invite from Sunday Legs and 2 others": a club, if there is one, and how many more. */
export const inviteLine = (inviting: ShoutoutGiver[]): string => {
  const first = inviting.find((one) => !isPlayer(one)) ?? inviting[0];
  return first ? `Invite from ${nameOf(first)}${andOthers(inviting.length - 1)}` : '';
};

/** Names the players whom the viewer follows and who recommend the game. A followed host is reason enough. */
export const shoutoutLine = (
  { host, shoutouts = [] }: Pick<ListedGame, 'host' | 'shoutouts'>,
  { _id: me, following = [] }: Pick<UserRecord, '_id' | 'following'>,
): string => {
  if (host.some(({ _id }) => following.includes(_id))) return '';
  const friends = shoutouts.filter(({ _id }) => _id !== me && following.includes(_id));
  return friends.length > 0 ? `Shoutout by ${friends[0].handle}${andOthers(friends.length - 1)}` : '';
};

const andOthers = (more: number) => {
  if (more < 1) return '';
  return ` and ${more} ${more === 1 ? 'other' : 'others'}`;
};

export interface InvitedGame {
  game: ListedGame;
  inviting: ShoutoutGiver[];
}

/** Every game that the player is invited to, however many invites there are to it. */
export const invitedGames = (invites: GameInvite[]): InvitedGame[] => {
  const games = new Map<string, { game: ListedGame; invites: GameInvite[] }>();
  for (const invite of invites) {
    const { game } = invite;
    if (!game || typeof game === 'string') continue;
    const held = games.get(game._id);
    if (held) held.invites.push(invite);
    else games.set(game._id, { game, invites: [invite] });
  }
  return [...games.values()].map(({ game, invites }) => ({ game, inviting: invitingOnes(invites) }));
};

/** "in 20 mins", "in 1d"; nothing once the game has begun. */
export const startsIn = (start: string, now: Date): string => {
  if (Date.parse(start) <= now.getTime()) return '';
  const days = daysFromToday(start, now);
  if (days === 0) return `in ${timeToGo(start, now)}`;
  if (days === 1) return 'in 1d';
  return `in ${timeToGo(india(start).startOf('day'), india(now).startOf('day'))}`;
};

/** "Football Games"; one swims in sessions. */
export const sportTitle = (sport: SportKey): string =>
  `${capitalizeFirstLetter(sport)} ${sport === 'swimming' ? 'Sessions' : 'Games'}`;

/** Whether the way into a game is still the one that its card offers. */
export const canStillJoin = (
  { pay_to_join }: Pick<AnyGame, 'pay_to_join'>,
  { game, game_status }: GameCheck,
): boolean => game_status && game.users.length > 0 && game.pay_to_join === pay_to_join;
