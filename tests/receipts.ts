import type { Backend } from '@backend/backend';
import { gameRecord } from '@backend/gameRecords';
import type { StoredGame } from '@backend/state';
import { splitRecord } from '@backend/walletRecords';
import { isOfOlderKind } from '@/domain/games';
import { addAmounts } from '@/domain/money';
import type {
  CancelledLeavePayment,
  GameReceipt,
  LegacyGamePayment,
  LegacyGameReceipt,
  LegacyRefundStatus,
  RefundPayout,
} from '@/domain/records';
import type { Block } from '@/features/receipts/blocks';
import { olderBlocks } from '@/features/receipts/olderRules';
import { receiptBlocks } from '@/features/receipts/rules';
import type { Player } from './player';

/** The receipt of a game, of either kind, as this player sees it. */
export const receiptFor = async (
  { state }: Backend,
  { user, token, post }: Player,
  stored: StoredGame,
  now = new Date(),
): Promise<Block[]> => {
  const userId = user._id;
  const game = gameRecord({ state, now, token }, stored);
  const ask = async <T>(path: string) =>
    (await post(path, { game_id: game._id, user_id: userId })) as unknown as T;
  if (isOfOlderKind(game)) {
    const ofGame = <T>(path: string) => ask<T>(`v2/game/${path}/${game._id}`);
    const { response } = await ofGame<{ response: LegacyGameReceipt }>('user/receipt');
    const payments = await ofGame<{ data: LegacyGamePayment[] }>('fetch_game_payment');
    const leaving = await ofGame<{ data: CancelledLeavePayment[] }>('cancelled_leave_payments');
    return olderBlocks({
      game,
      receipt: response,
      payments: payments.data,
      leavePayments: leaving.data,
      userId,
      feeRate: 0.1,
    });
  }
  return receiptBlocks({
    game,
    split: splitRecord(state, stored),
    receipt: await ask<GameReceipt>('v3/wallet/viewRecipt'),
    refunds: await ask<RefundPayout[]>('v3/wallet/player_refund'),
    userId,
    now,
  });
};

/** A receipt in words: a line for each row, total and note. */
export const linesOf = (blocks: Block[]): string[] =>
  blocks.flatMap((block) => {
    switch (block.kind) {
      case 'bill': {
        const rows = [...block.data, ...(block.total ? [block.total] : [])];
        return [block.heading, ...rows.map(({ title, value }) => `${title} ${value}`)];
      }
      case 'tip':
      case 'status':
        return [block.title];
      case 'end':
        return [block.text];
      case 'line':
        return [];
      default:
        return [`(${block.kind})`];
    }
  });

/** Bills whose rows don't come to their total. */
export const wrongSums = (blocks: Block[]): string[][] =>
  blocks
    .filter((block) => {
      // What each pays is no sum.
      if (block.kind !== 'bill' || !block.total || block.heading === 'Individual split') return false;
      const sum = addAmounts(...block.data.map(({ value }) => amountIn(value)));
      const total = Math.abs(amountIn(block.total.value));
      return Math.abs(sum) < 1 ? total >= 1 : Math.abs(sum) !== total;
    })
    .map((block) => linesOf([block]));

/** What the receipt says of each refund that can be followed from it, and what is told there. */
export const trackedRefunds = async (blocks: Block[], { post }: Player, game: StoredGame) => {
  const rows = blocks.flatMap((block) => (block.kind === 'bill' ? block.data : []));
  const told: [named: number, told: number][] = [];
  for (const { value, extraText = '', track } of rows) {
    // Of what was kept only a part has come back, and the row names the whole.
    if (!track || extraText.includes('charged')) continue;
    const { data } = await post('v2/bookings/get_receipt_razorpay_order_status', {
      game: game._id,
      ...track,
    });
    const [{ amount_refunded }] = (data as LegacyRefundStatus).payment;
    const extra = extraText.match(/Rs\. ([\d.]+)/)?.[1];
    told.push([extra ? Number(extra) : amountIn(value), amount_refunded / 100]);
  }
  return told;
};

const amountIn = (text: string) =>
  Number(text.match(/[\d,.]+$/)?.[0].replaceAll(',', '')) * (text.startsWith('-') ? -1 : 1);
