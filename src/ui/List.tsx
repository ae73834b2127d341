import type { Ref } from 'react';
import type { FlatList, FlatListProps, StyleProp, ViewStyle } from 'react-native';
import { FadingList } from './FadingList';
import { SteadyList } from './SteadyList';
import { useFadeIn } from './useFadeIn';

type Passed<Item> = Pick<
  FlatListProps<Item>,
  | 'numColumns'
  | 'initialNumToRender'
  | 'windowSize'
  | 'onRefresh'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'keyboardShouldPersistTaps'
  | 'keyboardDismissMode'
  | 'onContentSizeChange'
  | 'onLayout'
  | 'onScroll'
  | 'testID'
>;

interface ListProps<Item> extends Passed<Item> {
  data?: readonly Item[] | null;
  renderItem: FlatListProps<Item>['renderItem'];
  /** An item's own key. Without it the position is the key, which is wrong for rows that keep state. */
  keyExtractor?: FlatListProps<Item>['keyExtractor'];
  style?: StyleProp<ViewStyle>;
  ccStyle?: StyleProp<ViewStyle>;
  horizontal?: boolean;
  horizontalBar?: boolean;
  headerComponent?: FlatListProps<Item>['ListHeaderComponent'];
  footerComponent?: FlatListProps<Item>['ListFooterComponent'];
  separatorComponent?: FlatListProps<Item>['ItemSeparatorComponent'];
  emptyComponent?: FlatListProps<Item>['ListEmptyComponent'];
  /** The pull-to-refresh control. */
  pullToLoad?: FlatListProps<Item>['refreshControl'];
  refreshing?: boolean;
  /** Whether it scrolls. */
  se?: boolean;
  /** While rows come in before those that the player looks at, these stay where they are. */
  keepsPlace?: boolean;
  /** Begins with the first row at the bottom, as a chat does. Such a list keeps its place. */
  inverted?: boolean;
  ref?: Ref<ListHandle>;
}

export type ListHandle = Pick<FlatList, 'scrollToOffset'>;

/** A virtualised list that fades in. */
export const List = <Item,>({
  data = [],
  keyExtractor = (_, index) => `${index}`,
  style,
  ccStyle,
  horizontal = false,
  horizontalBar = false,
  headerComponent,
  footerComponent,
  separatorComponent,
  emptyComponent,
  pullToLoad,
  refreshing = false,
  onEndReachedThreshold = 0.5,
  se = true,
  inverted = false,
  keepsPlace = inverted,
  ref,
  ...passed
}: ListProps<Item>) => {
  const opacity = useFadeIn(100);
  const Rows = keepsPlace ? SteadyList : FadingList;
  return (
    <Rows
      {...passed}
      ref={ref as Ref<FlatList<Item>>}
      inverted={inverted}
      data={data}
      keyExtractor={keyExtractor}
      style={[style, { opacity }]}
      contentContainerStyle={ccStyle}
      horizontal={horizontal}
      showsHorizontalScrollIndicator={horizontalBar}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={headerComponent}
      ListFooterComponent={footerComponent}
      ItemSeparatorComponent={separatorComponent}
      ListEmptyComponent={emptyComponent}
      refreshControl={pullToLoad}
      refreshing={refreshing}
      onEndReachedThreshold={onEndReachedThreshold}
      scrollEnabled={se}
    />
  );
};
