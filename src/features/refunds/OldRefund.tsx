import type { LegacyRefund } from '@/domain/records';
import { back, push } from '@/platform/navigation';
import { BookingSummaryCard } from '@/ui/BookingSummaryCard';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { moneyText } from '@/ui/moneyText';
import { Picture } from '@/ui/Picture';
import { Colors, List, Text, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { refundList } from './requests';
import { NoRefunds } from './widgets/NoRefunds';
import { RefundsShimmer } from './widgets/RefundsShimmer';

/** The player's refunds while games have no wallet: those under way, then those that are done. */
const OldRefund = () => {
  const { data: refunds, failure, load } = useLoad(refundList);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Refunds" onPress={() => back()} />
      {refunds ? (
        <List
          data={rowsOf(refunds)}
          keyExtractor={(row) => (typeof row === 'string' ? row : row._id)}
          renderItem={({ item }) =>
            typeof item === 'string' ? <Heading title={item} /> : <RefundsList item={item} />
          }
          emptyComponent={<NoRefunds />}
          ccStyle={{ flexGrow: 1, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 40, gap: 8 }}
        />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <RefundsShimmer />
      )}
    </View>
  );
};

export default OldRefund;

const rowsOf = (refunds: LegacyRefund[]): (string | LegacyRefund)[] => {
  const listed = refunds.filter(({ booking }) => booking);
  const isDone = ({ razorpay_refund_status }: LegacyRefund) => razorpay_refund_status === 'processed';
  const underWay = listed.filter((refund) => !isDone(refund));
  const done = listed.filter(isDone);
  return [
    ...(underWay.length > 0 ? ['Processing', ...underWay] : []),
    ...(done.length > 0 ? ['Completed', ...done] : []),
  ];
};

const Heading = ({ title }: { title: string }) => (
  <View row ai="center" pt={16} style={{ gap: 8 }}>
    <Text role="heading" style={moneyText.heading}>
      {title}
    </Text>
    <Picture name={title === 'Completed' ? 'Booked' : 'Pending'} width={18} />
  </View>
);

const RefundsList = ({ item: { _id, booking, game } }: { item: LegacyRefund }) =>
  booking && (
    <BookingSummaryCard
      booking={{ ...game, ...booking, venue: booking.venue_data }}
      onClick={() => push('RefundDetailsScreen', { _id })}
    />
  );
