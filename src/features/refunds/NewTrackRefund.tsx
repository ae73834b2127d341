import { useEffect } from 'react';
import { onReturn } from '@/platform/foreground';
import { back, useParams } from '@/platform/navigation';
import { loadGame } from '@/store/actions/games';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { BookingSummaryCard } from '@/ui/BookingSummaryCard';
import { Divider } from '@/ui/Divider';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Colors, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { playerRefund } from './requests';
import { NewBookingIdCard } from './widgets/BookingIdCard';
import { Query } from './widgets/Query';
import { RefundDetails } from './widgets/RefundDetails';
import { TrackList } from './widgets/TrackList';

/** One refund out of a game: how far it is, and where to. What can't be loaded is drawn as the list had it. */
const NewTrackRefund = () => {
  const { gameId, userId, refundId, extraData } = useParams('NewTrackRefund');
  const dispatch = useAppDispatch();
  const game = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]?.game);
  const ownGame = useLoad(() => dispatch(loadGame({ gameId })), [gameId]);
  const { data: refunds, ...ofGame } = useLoad(() => playerRefund(gameId, userId), [gameId, userId]);
  const failure = ofGame.failure || ownGame.failure;

  const load = () => {
    ownGame.load();
    ofGame.load();
  };
  // They may have looked for the money at their bank.
  useEffect(() => onReturn(load), []);

  const refund = refunds?.find(({ _id }) => _id === refundId) ?? extraData;
  const booking = game ?? extraData?.game_id ?? extraData?.game;
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Refunds" onPress={() => back()} />
      {ownGame.isFirst || ofGame.isFirst ? (
        <ShimmerReceipt />
      ) : (
        <View scroll f={1} cStyle={styles.page}>
          {booking && <BookingSummaryCard booking={booking} />}
          {refund && (
            <>
              <NewBookingIdCard
                booking_id={game?.booking_id}
                amount={refund.total_amount || (refund.coin ?? 0)}
                status={refund.status}
              />
              <RefundDetails refund={refund} />
              <TrackList refund={refund} />
            </>
          )}
          {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
          <Divider />
          <Query id={gameId} />
        </View>
      )}
    </View>
  );
};

export default NewTrackRefund;

const styles = {
  page: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 60, gap: 24 },
} as const;
