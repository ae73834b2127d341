import type { ApiReply } from '@/domain/records';
import type { State, StoredUser } from './state';

export interface Request {
  method: string;
  /** Below "/api/", with or without a leading slash. */
  path: string;
  headers?: Record<string, string | undefined>;
  body?: unknown;
  /** Where the app reaches this backend's pictures; without it they travel inside the reply. */
  origin?: string;
}

export interface Reply {
  status: number;
  body: ApiReply & Record<string, unknown>;
}

/** What an endpoint is given. */
export interface Call {
  state: State;
  now: Date;
  params: Record<string, string>;
  /** The fields of the body; a body that is a bare list stands in `list`. */
  body: Record<string, unknown>;
  list: unknown[];
  /** The session's token, empty while signed out. */
  token: string;
  /** The signed-in player; reading it without a session refuses the request. */
  readonly me: StoredUser;
  /** Tells the sockets, pushes and live documents what happened, once the change is kept. */
  emit: (event: BackendEvent) => void;
}

/** What happens by itself, or by somebody else than the app. */
export type Happening = Pick<Call, 'state' | 'now' | 'emit'>;

/** For what then happens in a player's name. */
export const inNameOf = ({ state, now, emit }: Happening, userId: string): Call => ({
  state,
  now,
  emit,
  params: {},
  body: {},
  list: [],
  token: '',
  me: state.users[userId],
});

export interface BackendEvent {
  name: string;
  /** A chat channel's id, a player's id for what reaches all of their devices, or empty for everyone. */
  room: string;
  /** The only players whom it reaches in that room. */
  to?: string[];
  payload: unknown;
}

/**
 * From "METHOD path/:parameter" to what answers it. A plain result is the `data` of a success. What was changed before
 * a refusal stays: an endpoint first checks all, then changes.
 */
export type Endpoints = Record<string, (call: Call) => unknown>;

/** Ends a request with an error reply. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status = 400,
    readonly data: unknown = null,
  ) {
    super(message);
  }
}

/** A success that answers a message or further fields beside `data`. */
export class Success {
  constructor(
    readonly data: unknown,
    readonly beside: Record<string, unknown> = {},
  ) {}
}

/** A success whose body is this and nothing else, as the money's endpoints answer. */
export class Bare {
  constructor(readonly body: object) {}
}
