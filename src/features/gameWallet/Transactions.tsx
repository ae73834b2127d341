/*
 * Lists the money movements of one game's wallet under its current balance. The load puts the
 * wallet into the store, the screen reads it back from there together with the game and the split,
 * and historyRows turns the three into rows. Pressing a row's info keeps that row in local state,
 * which fills the sheets that explain it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { indianRupeeComma1 } from '@/domain/money';
import { back, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { useOwnGame } from '@/store/useOwnGame';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { moneyText } from '@/ui/moneyText';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Colors, List, Text, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { fetchWalletTrancactions } from './actions';
import { type HistoryRow, historyRows } from './history';
import { TransactionInfoSheets } from './widgets/TransactionInfoSheets';
import { TransactionItem } from './widgets/TransactionItem';

/** What came into a game's wallet, and what left it. */
const Transactions = () => {
  const { gameId } = useParams('Transactions');
  const dispatch = useAppDispatch();
  const { game, split, wallet } = useOwnGame(gameId);
  // What happens to the game meanwhile moves its money, too.
  const { failure, load } = useLoad(() => dispatch(fetchWalletTrancactions(gameId)), [gameId], [game]);
  // Holds the row being explained; undefined means that no sheet has anything to show.
  const [explained, setExplained] = useState<HistoryRow>();

  // A game not loaded yet counts as having nothing available.
  const available = game?.host_amt_available ?? 0;
  // What is available to the host goes before the wallet's own balance. With 412 available the
  // card shows 412; with 0 available and 50 in the wallet it shows 50; with neither known it shows
  // 0.
  const balance = available > 0 ? available : (wallet?.wallet_balance ?? 0);
  // The wallet is checked before the failure, so rows already in the store stay visible when a
  // later load fails. The error with its retry appears only if there is no wallet at all.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Transactions" onPress={() => back()} />
      {wallet ? (
        <List
          keepsPlace
          windowSize={4}
          testID="transactions"
          data={historyRows(wallet, split, game)}
          style={{ flex: 1 }}
          ccStyle={styles.rows}
          headerComponent={
            <View style={{ gap: 32 }}>
              <View row ai="center" jc="space-between" style={styles.card}>
                <Text style={moneyText.itemTitle}>Balance</Text>
                <Text style={styles.balance}>{`₹ ${indianRupeeComma1(balance)}`}</Text>
              </View>
              <Text role="heading" style={moneyText.heading}>
                Transactions
              </Text>
            </View>
          }
          renderItem={({ item }) => <TransactionItem data={item} onInfo={() => setExplained(item)} />}
        />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <ShimmerReceipt />
      )}
      <TransactionInfoSheets data={explained} close={() => setExplained(undefined)} />
    </View>
  );
};

export default Transactions;

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 48, gap: 28 },
  card: { padding: 16, borderRadius: 12, backgroundColor: Colors.BLACK_CARD_BLACK },
  balance: { fontFamily: 'Nexa-ExtraBold', fontSize: 23, lineHeight: 30, color: Colors.WHITE_WHITE_1 },
});
