/*
 * Shows the coin balance, a card about winning more, and the first few transactions, with a link
 * to the full history. The hook useCoins delivers the entries and their state of loading. Until
 * there are entries, the screen is either a shimmer or a failure with a retry; from then on it
 * stays a scroll view that can be pulled to reload. The scroll position is shared with the
 * floating title.
 */
import { useEffect, useState } from 'react';
import { Animated, RefreshControl, StatusBar } from 'react-native';
import { GatherAndWinCard } from '@/features/booking/widgets/GatherAndWinCard';
import { push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { BackOnPicture } from '@/ui/BackOnPicture';
import { useScrolled } from '@/ui/FloatingBar';
import { FloatingTitle } from '@/ui/FloatingTitle';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { SectionTitle } from '@/ui/SectionTitle';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, View } from '@/ui/UiKit';
import { useCoins } from './useCoins';
import { BalanceCard, balanceCardHeight } from './widgets/BalanceCard';
import { CoinCover } from './widgets/CoinCover';
import { CoinTransactionRow } from './widgets/CoinTransactionRow';

/** So many of the latest entries; the others are in the history. */
const shown = 4;

/** The player's coins: how many there are, how to win more, and what came and went last. */
const VeskCoin = () => {
  // The screen asks for no further page: of the entries it holds, it draws the first four and
  // leaves the rest to the history.
  const { entries, failure, isLoading, load, reload } = useCoins();
  const { scrolled, onScroll } = useScrolled();
  // Kept apart from isLoading, so that the spinner turns for a pull and not for the first load,
  // which has its shimmer.
  const [isPulled, setPulled] = useState(false);
  useEffect(() => {
    // A failed reload leaves the old entries on screen, so a short message tells of it. Without
    // entries LoadFailed shows the same text, and a message on top would say it twice.
    if (entries && failure) say(failure);
  }, [failure]);

  const pull = () => {
    setPulled(true);
    reload();
  };
  useEffect(() => {
    // Ends the spinner when loading stops, whether it succeeded or failed. The run at mount
    // changes nothing, as nothing has been pulled yet.
    if (!isLoading) setPulled(false);
  }, [isLoading]);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      {entries ? (
        <View animate delay={120} f={1}>
          <Animated.ScrollView
            testID="coin-wallet"
            contentContainerStyle={{ paddingBottom: 100 }}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={onScroll}
            refreshControl={
              <RefreshControl refreshing={isPulled} onRefresh={pull} tintColor={Colors.WHITE_WHITE_1} />
            }
          >
            <CoinCover />
            <View mt={-32}>
              <BalanceCard />
            </View>
            <View ph={16} mt={32} style={{ gap: 32 }}>
              <LineComponent />
              <GatherAndWinCard from="vesk_coin" />
            </View>
            {entries.length > 0 && (
              <SectionTitle text="Transactions" onSeeAll={() => push('VeskCoinHistory')} />
            )}
            {entries.slice(0, shown).map((entry) => (
              <CoinTransactionRow key={entry._id} entry={entry} write={(amount) => amount.toFixed(2)} />
            ))}
          </Animated.ScrollView>
        </View>
      ) : (
        <>
          {failure ? (
            <LoadFailed message={failure} onRetry={load} />
          ) : (
            <View testID="coins-loading">
              <ShimmerBlock h={344} br={0} />
              <ShimmerBlock h={balanceCardHeight} br={18} mh={16} mt={30} />
            </View>
          )}
          <BackOnPicture />
        </>
      )}
      <FloatingTitle title="Vesk Coins" scrolled={scrolled} until={150} />
    </View>
  );
};

export default VeskCoin;
