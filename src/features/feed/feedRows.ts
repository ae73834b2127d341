/*
 * Turns the loaded sections, the public games and the player's sports into one flat list of rows,
 * in the order in which they are shown. The bill is sorted into actions, invites are folded into
 * one entry per game, and the public games are split by sport. Nothing is kept between calls, and
 * the lists passed in are left as they were.
 */
import type {
  FeedBill,
  FeedSections,
  GameCollection,
  ListedGame,
  PlayerToFollow,
  SportKey,
} from '@/domain/records';
import { type InvitedGame, invitedGames } from './rules';

export type ActionKind = keyof FeedBill;

export interface Action {
  kind: ActionKind;
  games: ListedGame[];
}

export type FeedRow =
  | { kind: 'search' | 'empty' | 'discover' | 'end' }
  | { kind: 'actions'; actions: Action[] }
  | { kind: 'drops'; collections: GameCollection[]; isTitled: boolean }
  | { kind: 'mvp' | 'upcoming'; games: ListedGame[] }
  | { kind: 'invites'; invited: InvitedGame[] }
  | { kind: 'sport'; sport: SportKey; games: ListedGame[] }
  | { kind: 'to_follow'; players: PlayerToFollow[] };

interface Feed extends Omit<FeedSections, 'bill'> {
  bill?: Partial<FeedBill>;
  /** The public ones. */
  games: ListedGame[];
  fav_sports?: SportKey[];
}

/** The Games tab from top to bottom. What is empty has no row. */
export const feedRows = ({
  bill = {},
  game_collection = [],
  upcoming_game = [],
  invites = [],
  to_follow = [],
  games,
  fav_sports = [],
}: Feed): FeedRow[] => {
  // Worked out before the rows, since the drops need to know whether there are actions: that
  // decides `isTitled`.
  const actions = actionsOf(bill);
  const rows: FeedRow[] = [{ kind: 'search' }];
  if (bill.mvp?.length) rows.push({ kind: 'mvp', games: bill.mvp });
  if (actions.length > 0) rows.push({ kind: 'actions', actions });
  if (game_collection.length > 0)
    rows.push({ kind: 'drops', collections: game_collection, isTitled: actions.length > 0 });
  if (upcoming_game.length > 0) rows.push({ kind: 'upcoming', games: soonestFirst(upcoming_game) });
  const invited = invitedGames(invites);
  if (invited.length > 0) rows.push({ kind: 'invites', invited });

  // The set keeps the first place of a sport named twice: with tennis as a favourite the order is
  // tennis, football, badminton and so on, and tennis is not repeated.
  for (const sport of new Set([...fav_sports, ...sportOrder])) {
    const ofSport = games.filter(({ sport_name }) => sport_name === sport);
    if (ofSport.length > 0) rows.push({ kind: 'sport', sport, games: ofSport });
  }
  // "Empty" speaks of the public games alone, so it can stand below upcoming games or invites.
  if (games.length === 0) rows.push({ kind: 'empty' });
  rows.push({ kind: 'discover' });
  if (games.length === 0 && to_follow.length > 0) rows.push({ kind: 'to_follow', players: to_follow });
  return [...rows, { kind: 'end' }];
};

/**
 * A sport missing here gets a row just for players who have it among their favourites.
 */
const sportOrder: SportKey[] = [
  'football',
  'badminton',
  'basketball',
  'cricket',
  'swimming',
  'pickleball',
  'tennis',
  'padel',
  'squash',
];

/** The vote comes last: it is the only one without money in it. */
const actionKinds: ActionKind[] = ['pay', 'split', 'rewards', 'mvp'];

const actionsOf = (bill: Partial<FeedBill>): Action[] =>
  actionKinds
    .map((kind) => ({ kind, games: gamesToAct(bill, kind) }))
    .filter(({ games }) => games.length > 0);

/** The games that wait for a deed of the player. */
export const gamesToAct = (bill: Partial<FeedBill>, kind: ActionKind): ListedGame[] =>
  kind === 'rewards' ? (bill.rewards ?? []).map(({ game }) => game) : (bill[kind] ?? []);

/**
 * Sorts a copy, because `sort` would reorder the caller's list. Parsing compares moments, so
 * starts written with different offsets still fall in order.
 */
const soonestFirst = (games: ListedGame[]) =>
  [...games].sort((one, other) => Date.parse(one.start_time) - Date.parse(other.start_time));
