import type {
  AnyGame,
  ApiReply,
  Club,
  Game,
  GameVenue,
  ListedGame,
  PlayerProfile,
  VenuePlace,
} from '@/domain/records';
import type { Needs } from './ask';

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isThere = (value: unknown) => value !== undefined && value !== null;

/** With these in place of the fields that a record lacks. One that is null counts as lacking. */
export const fillIn = <T extends object>(record: T, absent: Partial<T>): T => {
  const there = Object.entries(record).filter(([, value]) => isThere(value));
  return { ...absent, ...(Object.fromEntries(there) as T) };
};

/** A record of the backend, known by its `_id`. */
export const record =
  <T extends { _id: string }>(): Needs<T> =>
  ({ data }) =>
    isRecord(data) && data._id ? (data as T) : undefined;

/** What these needs find, with these in place of the fields that it lacks. */
export const withAbsent =
  <T extends object>(needs: Needs<T>, absent: Partial<T>): Needs<T> =>
  (reply) => {
    const found = needs(reply);
    return found && fillIn(found, absent);
  };

/**
 * A game with all that screens count on: lists that it lacks are empty, and neither a format nor a place that it lacks
 * has a name.
 */
export const withLists = <Any extends AnyGame>(game: Any): Any => {
  const venue: Partial<GameVenue> = game.venue ?? {};
  const place: Partial<VenuePlace> = venue.venue ?? {};
  return {
    ...fillIn<AnyGame>(game, { type: '', host: [], users: [], skill_level: [] }),
    venue: {
      ...fillIn(venue, { _id: '', type: game.sport_name, cancellation_time: 0 }),
      venue: fillIn(place, { name: '', area: '', latLong: [NaN, NaN], venue_cover_picture: [] }),
    },
  } as Any;
};

/** A game as its own pages show it. */
export const wholeGame: Needs<Game> = (reply) => {
  const game = record<Game>()(reply);
  return game && withLists(game);
};

/** Games as lists show them. */
export const gameList: Needs<ListedGame[]> = (reply) => listOrNone<ListedGame>()(reply)?.map(withLists);

/** A club with all that screens count on. */
export const wholeClub = (club: Club): Club =>
  fillIn(club, { description: '', display_picture: '', sport: [], captains: [], members: [] });

export const clubList: Needs<Club[]> = (reply) => listOrNone<Club>()(reply)?.map(wholeClub);

/** A player with all that profiles count on. Who follows them, and whom they follow, may stay unknown. */
export const wholeProfile = <Any extends PlayerProfile>(player: Any): Any => {
  const profile = fillIn<PlayerProfile>(player, noActivities);
  return { ...profile, new_clubs: profile.new_clubs.map(wholeClub) } as Any;
};

const noActivities = { sport_stats: [], new_clubs: [], frequently_play_with: [], frequently_play_at: [] };

export const list =
  <T>(): Needs<T[]> =>
  ({ data }) =>
    Array.isArray(data) ? data : undefined;

/** A list whose absence says that there is nothing in it. */
export const listOrNone =
  <T>(): Needs<T[]> =>
  (reply) =>
    isThere(reply.data) ? list<T>()(reply) : [];

/** An object with at least these fields; the others may be absent. */
export const fields =
  <T extends object>(...names: (keyof T & string)[]): Needs<T> =>
  ({ data }) =>
    isRecord(data) && names.every((name) => isThere(data[name])) ? (data as T) : undefined;

/** An object whose absent fields count as these. */
export const filled =
  <T extends object>(absent: T): Needs<T> =>
  ({ data }) =>
    isThere(data) && !isRecord(data) ? undefined : fillIn((data ?? {}) as T, absent);

/** Null where the reply has no data, which is an answer, too. */
export const optional =
  <T>(needs: Needs<T>): Needs<T | null> =>
  (reply) =>
    isThere(reply.data) ? needs(reply) : null;

/** An object with at least these fields, from an endpoint that answers beside `data`. */
export const beside =
  <T extends object>(...names: (keyof T & string)[]): Needs<T> =>
  (reply) =>
    names.every((name) => isThere((reply as unknown as Fields)[name])) ? (reply as unknown as T) : undefined;

export const number: Needs<number> = ({ data }) => (typeof data === 'number' ? data : undefined);

export const boolean: Needs<boolean> = ({ data }) => (typeof data === 'boolean' ? data : undefined);

/** For calls that only want to know that it was done. */
export const nothing: Needs<null> = () => null;

/** For `accepts`: the money's endpoints answer with the record alone, without a status. */
export const bareRecord = ({ status }: Partial<ApiReply>) => status === undefined || status === 'success';

/** For `accepts`: some endpoints write "Success", or say `true`. */
export const saidYes = ({ status }: { status?: unknown }) =>
  ['success', 'true'].includes(String(status).toLowerCase());
