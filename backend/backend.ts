import {
  type BackendEvent,
  Bare,
  type Call,
  type Endpoints,
  inNameOf,
  Refusal,
  type Reply,
  type Request,
  Success,
} from './endpoint';
import { accounts } from './endpoints/accounts';
import { afterGame } from './endpoints/afterGame';
import { alerts } from './endpoints/alerts';
import { booking } from './endpoints/booking';
import { chat } from './endpoints/chat';
import { clubMembers } from './endpoints/clubMembers';
import { clubRequests } from './endpoints/clubRequests';
import { clubs } from './endpoints/clubs';
import { coins } from './endpoints/coins';
import { comments } from './endpoints/comments';
import { contacts } from './endpoints/contacts';
import { coupons } from './endpoints/coupons';
import { creditMethods } from './endpoints/creditMethods';
import { favourites } from './endpoints/favourites';
import { feed } from './endpoints/feed';
import { follows } from './endpoints/follows';
import { gameLife } from './endpoints/gameLife';
import { games, publicGames } from './endpoints/games';
import { gameWallet } from './endpoints/gameWallet';
import { hosting } from './endpoints/hosting';
import { joining } from './endpoints/joining';
import { payments } from './endpoints/payments';
import { sharePayments } from './endpoints/payShares';
import { payToJoin } from './endpoints/payToJoin';
import { places } from './endpoints/places';
import { profiles } from './endpoints/profiles';
import { ratings } from './endpoints/ratings';
import { receipts } from './endpoints/receipts';
import { refunds } from './endpoints/refunds';
import { reviews } from './endpoints/reviews';
import { rewards } from './endpoints/rewards';
import { search } from './endpoints/search';
import { settings } from './endpoints/settings';
import { sharing } from './endpoints/sharing';
import { slots } from './endpoints/slots';
import { splitBills } from './endpoints/splitBills';
import { stats } from './endpoints/stats';
import { venuePage } from './endpoints/venuePage';
import { venues } from './endpoints/venues';
import { settleOrders } from './orders';
import { settlePayouts } from './payouts';
import { pictureFolder, pictureSource } from './pictures';
import { playerOf } from './players';
import { openRoutes } from './routes';
import { seed } from './seed';
import { settleGames } from './settleGames';
import type { State } from './state';

/** They answer guests, too, until an endpoint reads `me`. */
const openAreas: Endpoints[] = [accounts, publicGames, venuePage];

/** They answer nobody without a session. */
const areas: Endpoints[] = [
  afterGame,
  alerts,
  booking,
  chat,
  clubMembers,
  clubRequests,
  clubs,
  coins,
  comments,
  contacts,
  coupons,
  creditMethods,
  favourites,
  feed,
  follows,
  gameLife,
  games,
  gameWallet,
  hosting,
  joining,
  payments,
  payToJoin,
  places,
  profiles,
  ratings,
  receipts,
  refunds,
  reviews,
  rewards,
  search,
  settings,
  sharePayments,
  sharing,
  slots,
  splitBills,
  stats,
  venues,
];

const findRoute = openRoutes([...openAreas, ...areas]);

/** Each as "METHOD path". */
export const endpointNames = [...openAreas, ...areas].flatMap(Object.keys);

interface Options {
  state?: State;
  /** The backend's clock; tests stop it. */
  clock?: () => Date;
  /** Keeps the state after each request, before anyone hears of the change. */
  save?: () => Promise<void>;
}

/** The whole backend without a network. What it answers is a copy: no caller reaches into its state. */
export const createBackend = ({ clock = () => new Date(), state = seed(clock()), save }: Options = {}) => {
  const listeners = new Set<(event: BackendEvent) => void>();

  /** A picture's address is relative in here and complete outside, also in the records that pushes carry as text. */
  const copy = <T>(value: T, origin?: string): T =>
    JSON.parse(JSON.stringify(value), (_, part) => {
      if (typeof part !== 'string') return part;
      if (part.startsWith(pictureFolder)) return pictureSource(state, part, origin);
      if (!/^\[?\{"/.test(part)) return part;
      return part.replace(
        /"(\/pictures\/[^"\\]+)"/g,
        (_, address) => `"${pictureSource(state, address, origin)}"`,
      );
    });

  const answer = async (request: Request, emit: Call['emit']): Promise<Reply> => {
    try {
      const [path] = request.path.split('?');
      const { endpoint, area, params } = findRoute(request.method, path);
      const token = request.headers?.['x-access-token'] ?? '';
      const readMe = () => {
        const user = playerOf(state, token);
        if (!user) throw new Refusal('Please sign in again.', 401);
        return user;
      };
      if (!openAreas.includes(area)) readMe();
      const body = readBody(request);
      const call: Call = {
        state,
        now: clock(),
        params,
        body: Array.isArray(body) ? {} : body,
        list: Array.isArray(body) ? body : [],
        token,
        get me() {
          return readMe();
        },
        emit,
      };
      settle(call);
      const result = await endpoint(call);
      settleGames(call);
      if (result instanceof Bare) return { status: 200, body: result.body as Reply['body'] };
      const { data, beside } = result instanceof Success ? result : { data: result, beside: {} };
      return { status: 200, body: { status: 'success', message: '', data: data ?? null, ...beside } };
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(`${request.method} ${request.path} failed`, error);
      const { status, message, data } =
        error instanceof Refusal ? error : new Refusal('Something went wrong.', 500);
      return { status, body: { status: 'error', message, data } };
    }
  };

  /** Runs a piece of work; what it changed is kept before anyone hears of it. */
  const change = async <T>(work: (emit: Call['emit']) => T | Promise<T>): Promise<T> => {
    const events: BackendEvent[] = [];
    // As they are now: others may change the records until the state is kept.
    const result = await work((event) => events.push(structuredClone(event)));
    if (save) await save();
    for (const event of events) for (const listener of listeners) listener(event);
    return result;
  };

  return {
    state,
    clock,
    handle: (request: Request): Promise<Reply> =>
      change(async (emit) => copy(await answer(request, emit), request.origin)),
    change,
    /** Lets happen what is due by now, such as a spot that nobody paid for and others wait for. */
    settle: () => change((emit) => settle(inNameOf({ state, now: clock(), emit }, ''))),
    copy,
    /** Payloads go on through `copy`. Returns what ends the subscription. */
    listen: (listener: (event: BackendEvent) => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
};

const settle = (call: Call) => {
  settleOrders(call);
  settlePayouts(call);
  settleGames(call);
};

export type Backend = ReturnType<typeof createBackend>;

/** What the app sent, with this backend's pictures under their own names again. */
const readBody = ({ body, origin }: Request): Record<string, unknown> | unknown[] => {
  if (body instanceof FormData) return Object.fromEntries(body);
  if (typeof body !== 'object' || body === null) return {};
  if (!origin) return structuredClone(body) as Record<string, unknown>;
  return JSON.parse(JSON.stringify(body), (_, part) =>
    typeof part === 'string' && part.startsWith(origin + pictureFolder) ? part.slice(origin.length) : part,
  );
};
