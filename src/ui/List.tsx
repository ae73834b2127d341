import type { Ref } from 'react';
import { Animated, type FlatList, type FlatListProps, type StyleProp, type ViewStyle } from 'react-native';
import { useFadeIn } from './useFadeIn';

type Passed<Item> = Pick<
  FlatListProps<Item>,
  | 'numColumns'
  | 'initialNumToRender'
  | 'inverted'
  | 'onRefresh'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'keyboardShouldPersistTaps'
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
  ref?: Ref<FlatList<Item>>;
}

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
  ...passed
}: ListProps<Item>) => {
  const opacity = useFadeIn(100);
  return (
    <FadingList
      {...passed}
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

// The animated list's own type forgets what its items are.
const FadingList = Animated.FlatList as unknown as typeof FlatList;
