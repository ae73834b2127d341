import { SupportFrame } from '@/features/settings/widgets/SupportFrame';
import { useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { BookingSummaryCard } from '@/ui/BookingSummaryCard';
import { Divider } from '@/ui/Divider';
import { LoadFailed } from '@/ui/LoadFailed';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { loadRefundStatus } from './actions';
import { BookingIdCard } from './widgets/BookingIdCard';
import { Query } from './widgets/Query';
import { StatusCard } from './widgets/StatusCard';

/** Money that goes back to where it was paid from, such as for a payment that bought nothing. */
const RefundDetailsScreen = () => {
  const params = useParams<'RefundDetailsScreen' | 'ReceiptRefund'>('RefundDetailsScreen');
  const dispatch = useAppDispatch();
  const { data: refund, failure, load } = useLoad(() => dispatch(loadRefundStatus(params)));

  if (!refund)
    return (
      <SupportFrame>
        {failure ? (
          <LoadFailed message={failure} onRetry={load} />
        ) : (
          <View mh={-16}>
            <ShimmerReceipt />
          </View>
        )}
      </SupportFrame>
    );
  const { booking, game, payment } = refund;
  return (
    <SupportFrame>
      <BookingSummaryCard booking={{ ...game, ...booking, venue: booking.venue_data }} />
      <BookingIdCard booking_id={booking.booking_id} />
      {payment[0] && <StatusCard payment={payment[0]} />}
      <Divider />
      <Query id={'gameId' in params ? params.gameId : params._id || params.order_id} />
    </SupportFrame>
  );
};

export default RefundDetailsScreen;
