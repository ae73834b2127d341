import { type Call, Refusal } from './endpoint';
import { newCode } from './ids';
import { send } from './outbox';

const minute = 60_000;
const lifetime = 10 * minute;
const mostTries = 5;
/** Without any of them being used; nobody guesses far by asking for new codes. */
const mostCodes = 20;
const memory = 60 * minute;

interface Order {
  /** What the code confirms. */
  key: string;
  to: string;
  kind: 'sms' | 'email';
}

/** Sends a new code, which replaces the one before. */
export const sendCode = (call: Call, { key, to, kind }: Order) => {
  const { state, now } = call;
  const before = state.codes[key];
  const sent = before && now.getTime() - Date.parse(before.sent_at) < memory ? before.sent : 0;
  if (sent >= mostCodes) throw new Refusal('Too many codes. Please try again in an hour.', 429);
  const code = newCode();
  state.codes[key] = { code, sent_at: now.toISOString(), sent: sent + 1, wrong_tries: 0 };
  send(call, { to, kind, text: `${code} is your Zendaro code. It is valid for 10 minutes.`, code });
};

/** Uses the code up, or refuses. */
export const redeemCode = ({ state, now }: Call, key: string, typed: unknown) => {
  const held = state.codes[key];
  const isOver = () =>
    !held || now.getTime() - Date.parse(held.sent_at) > lifetime || held.wrong_tries >= mostTries;
  if (!isOver() && typed !== held.code) {
    held.wrong_tries += 1;
    if (!isOver()) throw new Refusal('The code is wrong.');
  }
  if (isOver()) throw new Refusal('This code is no longer valid. Please ask for a new one.', 410);
  delete state.codes[key];
};
