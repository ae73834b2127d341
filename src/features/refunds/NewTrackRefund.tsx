import { useEffect, useState } from 'react';
import type { RefundPayout } from '@/domain/records';
import { onReturn } from '@/platform/foreground';
import { back, useParams } from '@/platform/navigation';
import { loadGame } from '@/store/actions/games';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Divider } from '@/ui/Divider';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Colors, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { playerRefund } from './requests';
import { NewBookingIdCard } from './widgets/BookingIdCard';
import { BookingSummaryCard } from './widgets/BookingSummaryCard';
import { Query } from './widgets/Query';
import { RefundDetails } from './widgets/RefundDetails';
import { TrackList } from './widgets/TrackList';

/** One refund out of a game: how far it is, and where to. What can't be loaded is drawn as the list had it. */
const NewTrackRefund = () => {
  const { gameId, userId, refundId, extraData } = useParams('NewTrackRefund');
  const dispatch = useAppDispatch();
  const game = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]?.game);
  const [refunds, setRefunds] = useState<RefundPayout[]>();
  const [isFirst, setFirst] = useState(true);
  const { failure, run } = useTask();

  const load = () =>
    run(async () => {
      const [ownGame, ofGame] = await Promise.all([
        dispatch(loadGame({ gameId })),
        playerRefund(gameId, userId),
      ]);
      if (ofGame.ok) setRefunds(ofGame.data);
      setFirst(false);
      return ofGame.ok ? ownGame : ofGame;
    });
  useEffect(() => {
    load();
    // They may have looked for the money at their bank.
    return onReturn(load);
  }, []);

  const refund = refunds?.find(({ _id }) => _id === refundId) ?? extraData;
  const booking = game ?? extraData?.game_id ?? extraData?.game;
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Refunds" onPress={() => back()} />
      {isFirst ? (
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
