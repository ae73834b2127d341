/*
 * Shows an order to a checkout and takes in how its payment ended. The outcome runs inside
 * `backend.change`, so the state is saved before listeners hear of it, and a refusal is thrown to
 * the caller instead of becoming a reply.
 */
import type { Backend } from './backend';
import { found, isRecord, text } from './checks';
import { Refusal } from './endpoint';
import { failOrder, takeCharge } from './orders';
import { keepMethod } from './payers';

/** What a checkout shows of an order. */
export const orderToPay = ({ state }: Backend, orderId: string) => {
  const { _id, amount, status } = found(state.orders[orderId], 'order');
  return { order_id: _id, amount, status };
};

/** The orchestrator or the gateway tells how a payment ended. The app has no part in it. */
export const hearOfPayment = (backend: Backend, orderId: string, told: unknown) =>
  backend.change((emit) => {
    const { state, clock } = backend;
    // What isn't a record leaves `status` undefined and ends in the last refusal.
    const { status, payment_id, method } = isRecord(told) ? told : {};
    const order = found(state.orders[orderId], 'order');
    const happening = { state, now: clock(), emit };
    if (status === 'charged') {
      if (!text(payment_id)) throw new Refusal('A payment needs an id.');
      const type = isRecord(method) ? text(method.type) : '';
      const hasBought = takeCharge(happening, order, text(payment_id), type || undefined);
      // The method is kept only if `takeCharge` returns true and the order asks for it.
      if (hasBought && order.isSaved) keepMethod(state, order.user, method);
    } else if (status === 'failed' || status === 'cancelled') failOrder(happening, order, 'cancelled');
    else throw new Refusal('A payment is charged, failed or cancelled.');
    return { status: order.status };
  });
