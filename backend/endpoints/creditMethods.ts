import type { CreditMethod } from '@/domain/records';
import { found, text } from '../checks';
import { Bare, type Call, type Endpoints, Refusal } from '../endpoint';
import { newId } from '../ids';
import { tellPages } from '../notices';
import type { State, StoredCreditMethods, StoredGame } from '../state';

/** Where a player wants money to go that comes back. The session says whose methods these are, not the request. */
export const creditMethods: Endpoints = {
  'GET v3/wallet/getCreditMenthds/:user_id': ({ state, me }) => {
    const { upi, default: chosen } = methodsOf(state, me._id);
    const credit_methods: CreditMethod[] = [
      { id: 'coins', account_type: 'coins', isCoin: true, default: chosen === 'Coins' },
      ...upi.map(({ id, address }) => ({
        id,
        account_type: 'vpa',
        vpa: { address },
        default: chosen === id,
      })),
    ];
    return new Bare({ credit_methods, default_method: chosen });
  },
  'POST v3/wallet/setCRMasDefault': ({ state, me, body }) => {
    const choice = readChoice(state, me._id, { type: body.type === 'vpa' ? 'UPI' : body.type, id: body.id });
    state.creditMethods[me._id] = { ...methodsOf(state, me._id), default: choice };
  },
  'POST v3/wallet/updateCreditMethod': (call) => {
    const { state, me, body } = call;
    const game = found(state.games[text(body.game_id)], 'game');
    if (game.booked_by !== me._id)
      throw new Refusal('Only whoever booked this game chooses where its refund goes.', 403);
    chooseMethod(call, game, { type: body.type, id: body.fund_id, isDefault: body.isDefault });
    tellPages(call, game.channel);
  },

  /** The bank wants to know whose address it is. */
  'POST v2/admin/razorpay_create_contact': ({ me }) => ({ id: `contact_${me._id}` }),
  'POST v2/admin/razorpay_create_fund_account_new': ({ state, me, body }): CreditMethod => {
    const { address } = body.vpa instanceof Object ? (body.vpa as { address?: unknown }) : {};
    const typed = text(address);
    if (!/^[\w.-]{1,80}@[a-z][a-z0-9]*$/i.test(typed)) throw new Refusal('Details invalid');
    const held = methodsOf(state, me._id);
    const isSame = (one: string) => one.toLowerCase() === typed.toLowerCase();
    if (held.upi.some((upi) => isSame(upi.address))) throw new Refusal('UPI already exists', 409);
    const id = newId('fund');
    state.creditMethods[me._id] = { ...held, upi: [...held.upi, { id, address: typed }] };
    return { id, account_type: 'vpa', vpa: { address: typed }, default: false };
  },
};

const methodsOf = (state: State, userId: string): StoredCreditMethods =>
  state.creditMethods[userId] ?? { upi: [], default: 'Source' };

interface Choice {
  type: unknown;
  /** Of a UPI id. */
  id: unknown;
}

/** "Coins", "Source" or the id of one of the player's own UPI ids. */
const readChoice = (state: State, userId: string, { type, id }: Choice): string => {
  if (type === 'Coins' || type === 'Source') return type;
  const upi = type === 'UPI' && methodsOf(state, userId).upi.find((one) => one.id === id);
  if (!upi) throw new Refusal('This refund method is not known.');
  return upi.id;
};

/** Where the refund of a game goes. It becomes the player's default if they say so; otherwise that stays as it is. */
export const chooseMethod = (
  { state, me }: Call,
  game: StoredGame,
  { isDefault, ...chosen }: Choice & { isDefault: unknown },
) => {
  const choice = readChoice(state, me._id, chosen);
  const isUpi = choice !== 'Coins' && choice !== 'Source';
  game.host_credit_method = isUpi ? { type: 'UPI', rpx_fund_id: choice } : { type: choice };
  if (isDefault === true) state.creditMethods[me._id] = { ...methodsOf(state, me._id), default: choice };
};
