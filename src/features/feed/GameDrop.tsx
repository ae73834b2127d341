/*
 * Shows a collection's picture, its filters and its games in one scrolling page. `useGameDrop`
 * supplies the games and takes changes of the filter, while a single join flow is shared by all
 * the cards and by the sheets at the bottom. The sport picker lies over the page and sends its
 * choice through the same `change` as the other filters.
 */
import { useState } from 'react';
import { Animated, StatusBar } from 'react-native';
import { JoinSheets } from '@/features/joining/widgets/JoinSheets';
import { useParams } from '@/platform/navigation';
import { EmptyComponent } from '@/ui/EmptyComponent';
import { useScrolled } from '@/ui/FloatingBar';
import { FloatingTitle } from '@/ui/FloatingTitle';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useCheckedJoinFlow } from './useCheckedJoinFlow';
import { useGameDrop } from './useGameDrop';
import { DropFilters } from './widgets/DropFilters';
import { DropPicture } from './widgets/DropPicture';
import { FeedGameCard } from './widgets/FeedGameCard';
import { GameShimmer } from './widgets/FeedShimmer';
import { GameDropShimmer } from './widgets/GameDropShimmer';
import { SportFilter } from './widgets/SportFilter';

/** The games of one collection, each of which can be joined right here. */
const GameDrop = () => {
  const { collection: given } = useParams('GameDrop');
  // Has to come before the drop, which is told whether a join is under way.
  const flow = useCheckedJoinFlow();
  const drop = useGameDrop(given, flow.isBusy);
  const { scrolled, onScroll } = useScrolled();
  // Set by the filter row inside the scroll view and unset by the picker outside it, so it is kept
  // here, above both.
  const [isPickingSports, setPickingSports] = useState(false);
  const { games, failure, load, filter, change } = drop;

  // The order matters: a failure hides games that are already there, undefined games mean that no
  // answer has come, and an empty array means an answer without games.
  const content = () => {
    if (failure) return <LoadFailed message={failure} onRetry={load} />;
    if (!games)
      return (
        <View pt={26} testID="drop-loading">
          <GameShimmer />
        </View>
      );
    if (games.length === 0)
      return (
        <View f={1} pt={32}>
          <EmptyComponent
            icon="invalid_game"
            text="No games found!"
            subtext="No Game Drops hosted at the moment. Please do try again later."
          />
        </View>
      );
    // Declining a game loads the collection again. Each card also gets `askedAt` from the drop,
    // along with the shared flow.
    return games.map((game) => (
      <View key={game._id}>
        <FeedGameCard item={game} flow={flow} askedAt={drop.askedAt} onDeclined={load} />
        <LineComponent style={{ marginHorizontal: 16 }} />
      </View>
    ));
  };

  // The full-page shimmer is for the first load only, and gives way if that load fails: the
  // picture and filters then appear with the failure below them. Later loads keep the picture and
  // filters and put the smaller shimmer under them.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      {drop.isFirst && !failure ? (
        <GameDropShimmer />
      ) : (
        <Animated.ScrollView
          testID="game-drop"
          contentContainerStyle={{ flexGrow: 1, paddingBottom: 64 }}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={onScroll}
        >
          <DropPicture collection={drop.collection} />
          <DropFilters
            filter={filter}
            change={change}
            isPickingSports={isPickingSports}
            pickSports={() => setPickingSports(true)}
          />
          {content()}
        </Animated.ScrollView>
      )}
      <FloatingTitle title="Game Drops" scrolled={scrolled} until={250} />
      <SportFilter
        sportEnabled={isPickingSports}
        onBackPress={() => setPickingSports(false)}
        onApplyFilter={(sports) => change({ sports })}
        onClearFilter={() => change({ sports: [] })}
      />
      <JoinSheets flow={flow} />
    </View>
  );
};

export default GameDrop;
