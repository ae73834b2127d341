import type { LegacyRefundPayment } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { india } from '@/domain/time';
import { View } from '@/ui/UiKit';
import { Fact } from './RefundDetails';
import { StatusChip } from './StatusChip';

/** What goes back of a payment, where to and by when. */
export const StatusCard = ({ payment }: { payment: LegacyRefundPayment }) => {
  const { refund_status, amount_refunded, method, refund_processed_date, created_at } = payment;
  const status = refund_status === 'partial' ? 'processed' : payment.status;
  const isDone = ['processed', 'refunded'].includes(status);
  return (
    <View style={{ gap: 16 }}>
      <Fact
        name="Status:"
        value={<StatusChip state={isDone ? 'done' : 'under_way'} word={capitalizeFirstLetter(status)} />}
      />
      <Fact name="Refund amount:" value={`Rs. ${amount_refunded / 100}`} />
      <Fact name="To:" value={method.toUpperCase()} />
      <Fact name="Expected by:" value={india(refund_processed_date ?? created_at).format('Do, MMMM')} />
    </View>
  );
};
