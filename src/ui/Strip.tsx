import type { ReactElement, Ref } from 'react';
import { FlatList } from 'react-native';

type StripProps<Item> = {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  renderItem: (item: Item, index: number) => ReactElement;
  itemWidth: number;
  ref?: Ref<StripHandle>;
};

export type StripHandle = Pick<FlatList, 'scrollToIndex'>;

/** A row that scrolls sideways and comes to rest at the start of an item. */
export const Strip = <Item,>({ items, keyOf, renderItem, itemWidth, ref }: StripProps<Item>) => (
  <FlatList
    ref={ref as Ref<FlatList<Item>>}
    horizontal
    data={items}
    keyExtractor={keyOf}
    renderItem={({ item, index }) => renderItem(item, index)}
    getItemLayout={(_, index) => ({
      length: itemWidth + gap,
      offset: margin + index * (itemWidth + gap),
      index,
    })}
    initialNumToRender={3}
    windowSize={5}
    snapToInterval={itemWidth + gap}
    decelerationRate={0.91}
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={styles.content}
  />
);

const gap = 16;
const margin = 16;

const styles = { content: { paddingHorizontal: margin, gap } } as const;
