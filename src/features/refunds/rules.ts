import type { RefundPayout, WalletReason } from '@/domain/records';
import { refundState } from '@/domain/refunds';
import { india } from '@/domain/time';

/** Of tries to send a refund. */
export const ordinals = ['', '1st', '2nd', '3rd', '4th'];

const hostRefunds: Partial<Record<WalletReason, string>> = {
  host_refund_after_split_manual: 'Withdraw',
  host_refund_after_split_auto: 'Refund',
};

/** What the host's receipt calls a refund after the split: what they have asked for is a withdrawal. Others have no name. */
export const nameAmong = <Refund extends { reason?: WalletReason }>(refunds: Refund[], refund: Refund) => {
  const name = refund.reason && hostRefunds[refund.reason];
  const alike = refunds.filter(({ reason }) => reason === refund.reason);
  return name ? `${name} ${alike.indexOf(refund) + 1}` : '';
};

export interface Step {
  state: 'done' | 'failed' | 'pending';
  title: string;
  text?: string;
  time?: string;
}

/** What has happened to a refund so far, and when it is tried again. */
export const stepsOf = (refund: RefundPayout): Step[] => {
  const shown = (refund.statusTimeLine ?? []).filter(({ status }) => status !== 'queued');
  return shown.flatMap(({ status, created_at, status_details, retry_time }, at): Step[] => {
    const time = india(created_at).format('hh:mm a, D MMM YYYY');
    const tries = shown.slice(0, at + 1).filter((entry) => entry.status === 'processing').length;
    const title = {
      initiated: 'Refund initiated',
      processing: tries > 1 ? `Refund attempted ${ordinals[tries]} time` : 'Refund attempted',
      completed: isOnlyCoins(refund) ? 'Amount sent as Vesk Coins' : 'Amount credited to your account',
    }[status];
    if (title) return [{ state: 'done', title, time }];
    const text = status_details?.reason && `Due to: ${status_details.reason}`;
    const failed: Step = { state: 'failed', title: 'Transaction failed', text, time };
    if (!retry_time) return [failed];
    const again = `Refund will be reattempted at ${india(retry_time).format('h:mm a on D MMM YYYY')}`;
    return [failed, { state: 'pending', title: 'Reattempt scheduled', text: again }];
  });
};

/** Of coins and cash that come back together, the cash is what the player waits for. */
const isOnlyCoins = ({ coins = 0, cash_amt = 0 }: RefundPayout) => coins > 0 && cash_amt <= 0;

/** How the player finds the money in their account, or why it isn't there yet. */
export const hintOf = (refund: RefundPayout) => {
  const { status, statusTimeLine = [], utr } = refund;
  if (statusTimeLine.length === 0) return;
  if (utr)
    return {
      title: `UTR : ${utr}`,
      subtitle: 'Look for a transaction with this UTR in your statement.',
    };
  if (refundState(status) === 'failed')
    return {
      title: 'Our team is looking into this.',
      subtitle: 'Transactions fail due to a number of reasons. We are working to get this sorted for you.',
    };
  if (isOnlyCoins(refund)) return;
  return {
    title: 'Waiting to receive the ANR from our bank',
    subtitle: 'Once received, you can look for the same in your bank statement.',
  };
};
