import { accounts } from './accounts';
import { afterGame } from './afterGame';
import { alerts } from './alerts';
import { booking } from './booking';
import { chat } from './chat';
import { clubMembers } from './clubMembers';
import { clubRequests } from './clubRequests';
import { clubs } from './clubs';
import { coins } from './coins';
import { comments } from './comments';
import { contacts } from './contacts';
import { coupons } from './coupons';
import { creditMethods } from './creditMethods';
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
import { favourites } from './favourites';
import { feed } from './feed';
import { follows } from './follows';
import { gameLife } from './gameLife';
import { games, publicGames } from './games';
import { gameWallet } from './gameWallet';
import { hosting } from './hosting';
import { joining } from './joining';
import { settleOrders } from './orders';
import { payments } from './payments';
import { settlePayouts } from './payouts';
import { sharePayments } from './payShares';
import { payToJoin } from './payToJoin';
import { pictureFolder, pictureSource } from './pictures';
import { places } from './places';
import { playerOf } from './players';
import { profiles } from './profiles';
import { ratings } from './ratings';
import { receipts } from './receipts';
import { refunds } from './refunds';
import { reviews } from './reviews';
import { rewards } from './rewards';
import { openRoutes } from './routes';
import { search } from './search';
import { seed } from './seed';
import { settings } from './settings';
import { settleGames } from './settleGames';
import { sharing } from './sharing';
import { slots } from './slots';
import { splitBills } from './splitBills';
import type { State } from './state';
import { stats } from './stats';
import { venuePage } from './venuePage';
import { venues } from './venues';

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
