import { addAmounts, compareAmounts, inRupees } from '@/domain/money';
import type { Happening } from './endpoint';
import { send } from './outbox';
import type { StoredCharge, StoredGame } from './state';

/** Sends money back to where it came from, all of it or a part. */
export const sendBack = (happening: Happening, charge: StoredCharge, amount = charge.amount) => {
  const { state, now } = happening;
  charge.refunded = addAmounts(charge.refunded, amount);
  charge.refunded_at = now.toISOString();
  const { phone } = state.users[state.orders[charge.order].user];
  const text = `Zendaro: ${inRupees(amount)} is on its way back to you. Payment ${charge._id}.`;
  send(happening, { to: phone, kind: 'sms', text });
};

/** The same for what a player gets back from a game. Answers what no payment of theirs covers. */
export const sendBackOfGame = (
  happening: Happening,
  { _id, booking_id }: StoredGame,
  userId: string,
  amount: number,
): number => {
  const { charges, orders } = happening.state;
  let left = amount;
  for (const charge of Object.values(charges)) {
    const { user, thing } = orders[charge.order];
    const part = Math.min(left, addAmounts(charge.amount, -(charge.refunded ?? 0)));
    if (user !== userId || ![_id, booking_id].includes(thing) || compareAmounts(part, 0) <= 0) continue;
    sendBack(happening, charge, part);
    left = addAmounts(left, -part);
  }
  return left;
};
