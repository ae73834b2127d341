/*
 * Shows the settlement of a split bill, section by section, from what the store holds for the
 * game. Opening the screen starts a load, and the sections appear as soon as game, split and
 * receipt are there and the split is known to have happened. A missing "from" parameter marks the
 * visit right after the split, which changes the header, the sections and the way out.
 * Explanations open in one shared receipt sheet.
 */
import { useState } from 'react';
import { isSplit } from '@/domain/games';
import { returnToGamePage } from '@/doors/game';
import { back, backToFirst, useParams } from '@/platform/navigation';
import { setReminder } from '@/store/actions/games';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { EmptyComponent } from '@/ui/EmptyComponent';
import { FootButton } from '@/ui/FootButton';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { ReceiptModal } from '@/ui/ReceiptModal';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Colors, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useNoWayBack } from '@/ui/useNoWayBack';
import { loadWallet } from './actions';
import { payeeOf, type SettledGame } from './rules';
import { type Explain, type PendingSheet, sheetsOf } from './sheets';
import { BalanceToPay } from './widgets/BalanceToPay';
import { ClearPayments } from './widgets/ClearPayments';
import { OfflineCollectedPayments } from './widgets/OfflineCollectedPayments';
import { PendingRefundMethod } from './widgets/PendingRefundMethod';
import { PendingToPay } from './widgets/PendingToPay';
import { RefundDue } from './widgets/RefundDue';
import { WalletPayouts } from './widgets/WalletPayouts';

/** Who still owes what after the split of a bill. Right after it, the only way on is to finish. */
const PendingPayments = () => {
  const { gameId, from } = useParams('PendingPayments');
  const dispatch = useAppDispatch();
  // The fallback to an empty object allows for a game the store has not met yet; all three values
  // are then undefined and the screen waits.
  const { game, split, receipt } = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? {};
  const { data, failure, load } = useLoad(() => dispatch(loadWallet(gameId)), [gameId]);
  // Arriving straight from the split, the user is kept from going back and leaves through the
  // Finish button instead.
  useNoWayBack(!from);

  const finish = () => {
    // A reminder is set only while something is still owed to the venue; a balance of 0 sets none.
    if (split && split.balance_to_pay_venue > 0) dispatch(setReminder(gameId));
    // Without a loaded game there is no page to return to, so Finish still works by going to the
    // first screen.
    if (game) returnToGamePage(game);
    else backToFirst();
  };
  // What was read before the split tells nothing.
  const isKnown = Boolean(split?.final_number_of_players_splitting);
  // The order of the cases matters. Stored data comes first, so a failed reload doesn't wipe out
  // sections that can be shown. "Nothing is pending" waits for a finished load, or it would flash
  // up before anything is known.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent type={!from} heading="Pending Payments" onPress={() => back()} />
      {game && split && receipt && isKnown ? (
        <Sections game={game} split={split} receipt={receipt} isAfterSplit={!from} />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : data !== undefined && game && !isSplit(game) ? (
        <EmptyComponent
          icon="split_bill"
          text="Nothing is pending"
          subtext="The bill of this game isn’t split."
        />
      ) : (
        <ShimmerReceipt />
      )}
      {!from && <FootButton text="Finish" isReady onPress={finish} />}
    </View>
  );
};

export default PendingPayments;

const Sections = ({ isAfterSplit, ...settled }: SettledGame & { isAfterSplit: boolean }) => {
  const [opened, setOpened] = useState<PendingSheet>();
  const userId = useUserId();
  const { game, split } = settled;
  const payee = payeeOf(game, userId);
  const sheets = sheetsOf(settled);
  // A section gets a handler only if its sheet has lines to show. For an empty list it gets
  // undefined, so no empty sheet can be opened from there.
  const explain: Explain = (sheet) => (sheets[sheet].list.length > 0 ? () => setOpened(sheet) : undefined);
  // The modal stays mounted and needs content even while closed, which is why the venue bill
  // stands in when no sheet is opened.
  return (
    <>
      <View scroll f={1} cStyle={{ paddingBottom: 200 }} testID="pending-payments">
        {isAfterSplit && <WalletPayouts split={split} explain={explain} />}
        <BalanceToPay split={split} isFirst={!isAfterSplit} explain={explain} />
        <ClearPayments split={split} payee={payee} />
        <OfflineCollectedPayments split={split} payee={payee} />
        <RefundDue split={split} payee={payee} explain={explain} />
        {!isAfterSplit && <PendingRefundMethod {...settled} />}
        <PendingToPay {...settled} />
      </View>
      <ReceiptModal
        {...sheets[opened ?? 'Venue Bill']}
        show={opened !== undefined}
        onClose={() => setOpened(undefined)}
      />
    </>
  );
};
