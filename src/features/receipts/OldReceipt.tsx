import { gameDatawithPayments } from '@/features/games/actions';
import { splitBillOf } from '@/features/splitBills/bill';
import { useFeeRate } from '@/features/splitBills/useSplitBill';
import { useParams } from '@/platform/navigation';
import { loadGame } from '@/store/actions/games';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { useLoad } from '@/ui/useLoad';
import { olderBlocks } from './olderRules';
import { sheetsOf } from './sheets';
import { ReceiptFrame } from './widgets/ReceiptFrame';

const usualFeeRate = 0.1;

/** The receipt of a game of the older kind. Its first host reads what everybody has paid. */
const OldReceipt = () => {
  const { gameId } = useParams('OldReceipt');
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const own = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? {};
  const feeRate = useFeeRate() ?? usualFeeRate;
  const { isFirst, isLoading, failure, load } = useLoad(async () => {
    const [game, money] = await Promise.all([
      dispatch(loadGame({ gameId })),
      dispatch(gameDatawithPayments(gameId)),
    ]);
    return game.ok ? money : game;
  }, [gameId]);

  const { game, olderReceipt: receipt, olderPayments: payments, leavePayments } = own;
  const bill = splitBillOf(own, feeRate);
  const seen = game &&
    receipt &&
    payments &&
    leavePayments && { game, receipt, payments, leavePayments, userId, feeRate };
  return (
    <ReceiptFrame
      heading={game?.split_up === 'open' ? 'View Payments' : 'View Receipt'}
      isLoading={isFirst || (isLoading && !seen)}
      game={game}
      blocks={seen ? olderBlocks(seen) : []}
      bill={bill}
      sheets={bill ? sheetsOf(bill) : {}}
    >
      {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
    </ReceiptFrame>
  );
};

export default OldReceipt;
