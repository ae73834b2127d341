/*
 * Lists the player's coin transactions below the balance, loading page after page as the list goes
 * on. The head, the request for more and the failure are rows of the same list as the entries, so
 * draw, heightOf and keyOf each have to tell the kinds of row apart. A failure before the first
 * entries fills the screen instead, with the header still above it.
 */
import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { NextPage } from '@/ui/NextPage';
import { RowList } from '@/ui/RowList';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { type CoinEntry, useCoins } from './useCoins';
import { BalanceCard, balanceCardHeight } from './widgets/BalanceCard';
import { CoinTransactionRow, coinRowHeight } from './widgets/CoinTransactionRow';

/**
 * A string marks a row that is no transaction. The checks with typeof rely on this, so a new kind
 * of row needs a place in draw and in the heights of heightOf.
 */
type Row = 'head' | 'more' | 'failed' | CoinEntry;

/** All coins that the player ever got or spent. */
const VeskCoinHistory = () => {
  const { entries, hasMore, version, failure, load } = useCoins();
  const draw = (row: Row) => {
    if (row === 'head') return <Head />;
    if (row === 'more') return <NextPage load={load} />;
    if (row === 'failed')
      return <LoadFailed message="The next transactions could not be loaded." onRetry={load} />;
    // Turning the text back into a number drops closing zeros: 25 reads as 25 and 120.5 as 120.5,
    // where the wallet writes 25.00 and 120.50.
    return <CoinTransactionRow entry={row} write={(amount) => Number(amount.toFixed(2))} />;
  };
  const rows: Row[] = ['head', ...(entries ?? [])];
  // At most one row follows the entries. After a failure it is the one with Retry, so the list
  // doesn't ask again by itself. Ten entries with more to come make twelve rows: head, ten
  // entries, more.
  if (hasMore) rows.push(failure ? 'failed' : 'more');
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Transactions" onPress={() => back()} />
      {entries ? (
        <RowList
          testID="coin-history"
          rows={rows}
          heightOf={heightOf}
          // Each answer brings a row of its own, which asks for the next page.
          keyOf={(row) => {
            // Entries keep their key across pages, so rows that are already drawn stay in place
            // when others are added.
            if (typeof row !== 'string') return row._id;
            return row === 'head' ? row : `${row} ${version}`;
          }}
          renderRow={draw}
        />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <Shimmer />
      )}
    </View>
  );
};

export default VeskCoinHistory;

const Head = () => (
  <View pt={32} style={{ gap: 32 }}>
    <BalanceCard />
    <LineComponent style={{ marginHorizontal: 16 }} />
    <Text role="heading" ml={16} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
      Transactions
    </Text>
  </View>
);

/**
 * These heights must fit what is drawn. In Head, 152 covers the 32 above the card and two gaps of
 * 32, which leaves 56 for the line and the heading.
 */
const heightOf = (row: Row): number =>
  typeof row === 'string'
    ? { head: balanceCardHeight + 152, more: 100, failed: 220 }[row]
    : coinRowHeight(row);

const Shimmer = () => (
  <View ph={16} pt={32} style={{ gap: 32 }} testID="coins-loading">
    <ShimmerBlock h={balanceCardHeight} br={18} />
    <LineComponent />
    <ShimmerBlock w={160} h={24} />
    <View row style={{ gap: 14 }}>
      <ShimmerBlock disc={48} />
      <View f={1} style={{ gap: 10 }}>
        <ShimmerBlock w="80%" h={18} />
        <ShimmerBlock w="65%" h={14} />
        <ShimmerBlock w="50%" h={14} />
      </View>
    </View>
  </View>
);
