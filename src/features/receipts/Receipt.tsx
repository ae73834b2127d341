import { useEffect, useState } from 'react';
import { isOriginalHost } from '@/domain/games';
import type { RefundPayout } from '@/domain/records';
import { loadWallet } from '@/features/gameWallet/actions';
import { playerRefund } from '@/features/refunds/requests';
import { RefundsUi } from '@/features/refunds/widgets/RefundsUi';
import { splitBillOf } from '@/features/splitBills/bill';
import { useParams } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { useNow } from '@/ui/useNow';
import { useTask } from '@/ui/useTask';
import { receiptBlocks } from './rules';
import { sheetsForPlayer, sheetsOf } from './sheets';
import { ReceiptFrame } from './widgets/ReceiptFrame';

/** What a game has cost the player, and where their money is. Its first host sees the whole bill. */
const Receipt = () => {
  const { gameId } = useParams('Receipt');
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  const { game, split, receipt } = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? {};
  const { now } = useNow();
  const [refunds, setRefunds] = useState<RefundPayout[]>([]);
  const [isFirst, setFirst] = useState(true);
  const { isBusy, failure, run } = useTask();

  const load = () =>
    run(async () => {
      const ownRefunds = playerRefund(gameId, userId);
      const wallet = await dispatch(loadWallet(gameId));
      setFirst(false);
      // The receipt doesn't wait for them.
      const own = await ownRefunds;
      if (own.ok) setRefunds(own.data);
      return wallet.ok ? own : wallet;
    });
  // The game's page keeps the receipt up to date below this one; a refund that comes meanwhile is told here.
  useEffect(() => {
    load();
  }, [receipt?.refund_details?.length]);

  const seen = game && split && receipt && { game, split, receipt, userId, refunds, now };
  const bill = splitBillOf({ game, split, receipt });
  const hosts = game !== undefined && isOriginalHost(game, userId);
  return (
    <ReceiptFrame
      heading="View Receipt"
      isLoading={isFirst || (isBusy && !seen)}
      game={game}
      blocks={seen ? receiptBlocks(seen) : []}
      sheets={seen && bill ? (hosts ? sheetsOf(bill) : sheetsForPlayer(seen, bill)) : {}}
    >
      <RefundsUi gameId={gameId} refundData={refunds} isHost={hosts} />
      {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
    </ReceiptFrame>
  );
};

export default Receipt;
