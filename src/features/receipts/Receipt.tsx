import { loadWallet } from '@/features/gameWallet/actions';
import { playerRefund } from '@/features/refunds/requests';
import { RefundsUi } from '@/features/refunds/widgets/RefundsUi';
import { splitBillOf } from '@/features/splitBills/bill';
import { useParams } from '@/platform/navigation';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { useLoad } from '@/ui/useLoad';
import { useNow } from '@/ui/useNow';
import { paysSlot } from './account';
import { receiptBlocks } from './rules';
import { sheetsForPlayer, sheetsOf } from './sheets';
import { ReceiptFrame } from './widgets/ReceiptFrame';

/** What a game has cost the player, and where their money is. The host who pays the slot sees the whole bill. */
const Receipt = () => {
  const { gameId } = useParams('Receipt');
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const { game, split, receipt } = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? {};
  const { now } = useNow();
  // The game's page keeps the receipt up to date below this one; a refund that comes meanwhile is told here.
  const told = [receipt?.refund_details?.length];
  const wallet = useLoad(() => dispatch(loadWallet(gameId)), [gameId], told);
  // The receipt doesn't wait for them.
  const { data: refunds = [], ...own } = useLoad(() => playerRefund(gameId, userId), [gameId], told);
  const failure = wallet.failure || own.failure;
  const retry = () => {
    wallet.load();
    own.load();
  };

  const seen = game && split && receipt && { game, split, receipt, userId, refunds, now };
  const bill = splitBillOf({ game, split, receipt });
  const hosts = game !== undefined && paysSlot(game, userId);
  return (
    <ReceiptFrame
      heading="View Receipt"
      isLoading={wallet.isFirst || (wallet.isLoading && !seen)}
      game={game}
      blocks={seen ? receiptBlocks(seen) : []}
      sheets={seen && bill ? (hosts ? sheetsOf(bill) : sheetsForPlayer(seen, bill)) : {}}
    >
      <RefundsUi gameId={gameId} refundData={refunds} />
      {failure ? <LoadFailed message={failure} onRetry={retry} /> : null}
    </ReceiptFrame>
  );
};

export default Receipt;
