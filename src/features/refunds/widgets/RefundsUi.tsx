import type { RefundPayout } from '@/domain/records';
import { refundState } from '@/domain/refunds';
import { push } from '@/platform/navigation';
import { useUserId } from '@/store/hooks';
import { FYI, RefundAlert } from '@/ui/NoteBox';
import { View } from '@/ui/UiKit';
import { nameAmong, ordinals } from '../rules';
import { RefundItem } from './RefundItem';

interface RefundsUiProps {
  gameId: string;
  /** The player's own of this game; nothing while they load. */
  refundData?: RefundPayout[];
}

/** What came back to the player out of a game, at the foot of its receipt. */
export const RefundsUi = ({ gameId, refundData = [] }: RefundsUiProps) => {
  const userId = useUserId();
  const shown = refundData.filter((refund) => amountOf(refund) > 0);
  return shown.map((refund) => {
    const { _id, status, failedCount = 0 } = refund;
    const name = nameAmong(shown, refund).toLowerCase();
    const track = () => push('NewTrackRefund', { gameId, userId, refundId: _id });
    return (
      <View key={_id} mt={50} style={{ gap: 18 }}>
        <RefundItem
          title={name ? `Refund Status - ${name}` : 'Refund Status'}
          cardTitle={statusLine(refund)}
          price={`Rs. ${amountOf(refund).toFixed(2)}`}
          onTrack={track}
        />
        {status === 'failed' && failedCount === 2 && (
          <RefundAlert
            title="Refund not going through? 🤔"
            subtitle="If refund fails a fourth time, it will automatically be refunded as Vesk Coins."
            onTrack={track}
          />
        )}
        {status === 'completed' && failedCount > 3 && (
          <FYI
            title="FYI"
            subtitle="Since refund via your preferred credit method failed multiple times, it’s been refunded as Vesk Coins."
          />
        )}
      </View>
    );
  });
};

/** What came back as coins alone may be no amount of money. */
const amountOf = ({ total_amount, coins = 0 }: RefundPayout) => total_amount || coins;

const statusLine = ({ status, failedCount = 0 }: RefundPayout): string => {
  if (status === 'failed') return `Refund failed on ${ordinals[failedCount] ?? ''} attempt  ⚠️`;
  const state = refundState(status);
  if (state === 'done') return 'Refund Successful  🟢';
  return state === 'under_way' ? 'Refund in process ⏳' : '';
};
