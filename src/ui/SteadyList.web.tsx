import {
  type ComponentType,
  isValidElement,
  memo,
  type Ref,
  type RefObject,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { Device } from './Device';
import { Flying, step, useSteps } from './flight';
import type { ListHandle } from './List';

/**
 * The library's list can't keep its place in the browser, and turns an inverted one upside down, with all that the
 * keyboard does there. In this one, a gap of the same height stands for rows further away than `windowSize` says.
 */
export const SteadyList = <Item,>({
  data,
  renderItem,
  keyExtractor = (_, index) => `${index}`,
  inverted,
  ref,
  style,
  contentContainerStyle,
  ListHeaderComponent,
  ListFooterComponent,
  ItemSeparatorComponent,
  ListEmptyComponent,
  onScroll,
  onEndReached,
  onEndReachedThreshold,
  windowSize = 21,
  ...scrolling
}: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) => {
  const rows = Array.from(data ?? []);
  const scroller = useRef<ScrollView>(null);

  useImperativeHandle(ref as Ref<ListHandle>, () => ({
    scrollToOffset: ({ offset, animated }) =>
      scroller.current?.scrollTo({ y: inverted ? -offset : offset, animated: animated ?? true }),
  }));

  const reportScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    const nativeEvent = {
      contentSize,
      layoutMeasurement,
      contentOffset: { x: 0, y: Math.abs(contentOffset.y) },
    };
    onScroll?.({ ...event, nativeEvent: { ...event.nativeEvent, ...nativeEvent } });
  };

  const direction = inverted ? styles.fromBelow : undefined;
  return (
    <Animated.ScrollView
      {...scrolling}
      ref={scroller}
      onScroll={onScroll && reportScroll}
      scrollEventThrottle={16}
      style={[direction, style]}
      contentContainerStyle={[direction, contentContainerStyle, inverted && turned(contentContainerStyle)]}
    >
      {draw(ListHeaderComponent)}
      {rows.length === 0 && draw(ListEmptyComponent)}
      <Rows
        scroller={scroller}
        rows={rows}
        keys={rows.map(keyExtractor)}
        renderItem={renderItem}
        separator={ItemSeparatorComponent}
        inverted={Boolean(inverted)}
        endIsNear={(distanceFromEnd) => {
          if (rows.length > 0) onEndReached?.({ distanceFromEnd });
        }}
        threshold={onEndReachedThreshold ?? 0.5}
        windowSize={windowSize}
      />
      {draw(ListFooterComponent)}
    </Animated.ScrollView>
  );
};

interface RowsProps<Item> extends Pick<FlatListProps<Item>, 'renderItem'> {
  scroller: RefObject<ScrollView | null>;
  rows: Item[];
  keys: string[];
  separator: FlatListProps<Item>['ItemSeparatorComponent'];
  inverted: boolean;
  endIsNear: (distance: number) => void;
  threshold: number;
  windowSize: number;
}

/** By themselves, so that a step draws nothing else anew. */
const Rows = <Item,>({
  scroller,
  rows,
  keys,
  renderItem,
  separator,
  inverted,
  endIsNear,
  threshold,
  windowSize,
}: RowsProps<Item>) => {
  const { offset, isFlying, follow } = useSteps();
  const [heights] = useState<Heights>(() => ({ of: new Map(), between: 0 }));
  const cells = useRef(new Map<string, View>());
  useSteadyScroller(scroller, inverted, {
    isNearEnd: useEffectEvent((distance, height) => distance <= threshold * height),
    endIsNear: useEffectEvent(endIsNear),
    moved: useEffectEvent(follow),
    measure: useEffectEvent((content) => {
      heights.between = Number.parseFloat(getComputedStyle(content).rowGap) || 0;
      for (const [key, cell] of cells.current)
        heights.of.set(key, (cell as unknown as HTMLElement).offsetHeight + heights.between);
    }),
  });
  return (
    <Flying value={isFlying}>
      {partsOf(keys, heights, offset, windowSize).map(({ key, index, gap }) =>
        gap ? (
          <View key={`gap ${key}`} style={{ height: gap }} {...isGap} />
        ) : (
          <Cell
            key={key}
            name={key}
            cells={cells.current}
            item={rows[index]}
            index={index}
            renderItem={renderItem}
            separator={index < rows.length - 1 ? separator : undefined}
            inverted={inverted}
          />
        ),
      )}
    </Flying>
  );
};

interface Heights {
  /** With the space behind it. */
  of: Map<string, number>;
  between: number;
}

interface Part {
  key: string;
  index: number;
  /** The height of the rows that this one stands for. */
  gap?: number;
}

/** The rows to draw, and the gaps between them. */
const partsOf = (keys: string[], heights: Heights, offset: number, windowSize: number) => {
  // A third of the library's: the browser has rows ready sooner, and each one that it holds makes it slower.
  const margin = (Device.height * (windowSize - 1)) / 6;
  const [from, to] = [offset - margin, offset + step + Device.height + margin];
  const parts: Part[] = [];
  let top = 0;
  for (const [index, key] of keys.entries()) {
    const height = heights.of.get(key) ?? usualHeight;
    const last = parts.at(-1);
    // The first row is always there: from above, Tab would else lead past all that come before those in view.
    if (index === 0 || (top + height > from && top < to)) parts.push({ key, index });
    else if (last?.gap) last.gap += height;
    else parts.push({ key, index, gap: height - heights.between });
    top += height;
  }
  return parts;
};

/** Of rows that were not drawn yet. Where it is wrong, the rows in view stay in their place nevertheless. */
const usualHeight = 60;

const isGap = { dataSet: { gap: true } } as object;

interface CellProps<Item> extends Pick<FlatListProps<Item>, 'renderItem' | 'inverted'> {
  name: string;
  /** Where it can be measured, by its name. */
  cells: Map<string, View>;
  item: Item;
  index: number;
  separator: FlatListProps<Item>['ItemSeparatorComponent'];
}

const DrawnCell = <Item,>({ name, cells, item, index, renderItem, separator, inverted }: CellProps<Item>) => (
  <View
    ref={(cell) => {
      if (cell) cells.set(name, cell);
      else cells.delete(name);
    }}
    style={inverted && styles.fromBelow}
  >
    {renderItem?.({ item, index, separators })}
    {draw(separator)}
  </View>
);

/** The compiler leaves a list that measures itself alone, and each step would draw the rows that stay anew. */
const Cell = memo(DrawnCell) as typeof DrawnCell;

/** Nobody highlights the lines between rows. */
const separators = { highlight: () => {}, unhighlight: () => {}, updateProps: () => {} };

const draw = (part: FlatListProps<unknown>['ListHeaderComponent']) => {
  if (!part || isValidElement(part)) return part;
  const Part = part as ComponentType;
  return <Part />;
};

/** The phone turns an inverted list over together with the space around its rows. */
const turned = (style: FlatListProps<unknown>['contentContainerStyle']) => {
  const { paddingTop, paddingBottom } = StyleSheet.flatten(style) ?? {};
  return { paddingTop: paddingBottom, paddingBottom: paddingTop };
};

const nearStart = 40;

interface Listener {
  isNearEnd: (distance: number, height: number) => boolean;
  endIsNear: (distance: number) => void;
  moved: (offset: number) => void;
  /** The rows have their places, so that looking at them costs nothing. */
  measure: (content: Element) => void;
}

/** Moves along with the first row in view whenever the rows before it have grown, and tells when the end is near. */
const useSteadyScroller = (
  ref: RefObject<ScrollView | null>,
  inverted: boolean,
  { isNearEnd, endIsNear, moved, measure }: Listener,
) =>
  useEffect(() => {
    const box = ref.current?.getScrollableNode() as HTMLElement;
    const content = box.firstElementChild as HTMLElement;
    box.style.overflowAnchor = 'none';
    let held: { row: Element; from: number; scrollTop: number } | undefined;
    let heightAtEnd = 0;
    const way = inverted ? 1 : -1;

    const fromStart = (row: Element, around = box.getBoundingClientRect()) => {
      const own = row.getBoundingClientRect();
      return inverted ? around.bottom - own.bottom : own.top - around.top;
    };

    /** Undoes what the rows before the held one have moved it, but not what the player has scrolled meanwhile. */
    const keepPlace = () => {
      if (!held?.row.isConnected) return;
      const scrolled = way * (box.scrollTop - held.scrollTop);
      const shift = fromStart(held.row) - held.from - scrolled;
      // Written anew, even the same value would end a movement under way.
      if (Math.abs(shift) > 0.5) box.scrollTop -= way * shift;
    };

    /** From the last one on: to look at all rows takes longer than to scroll them. */
    const firstInView = () => {
      const around = box.getBoundingClientRect();
      const reachesIn = (row: Element) => fromStart(row, around) + row.clientHeight > 0;
      let row = held?.row.isConnected ? held.row : content.firstElementChild;
      for (
        let last = row?.previousElementSibling;
        last && reachesIn(last);
        last = last.previousElementSibling
      )
        row = last;
      while (row && (row.hasAttribute('data-gap') || !reachesIn(row))) row = row.nextElementSibling;
      return row ?? undefined;
    };

    const follow = () => {
      // Under another screen nothing has a height.
      if (box.clientHeight === 0) return;
      keepPlace();
      const { scrollTop } = box;
      moved(Math.abs(scrollTop));
      const isAtStart = Math.abs(scrollTop) < nearStart;
      const row = isAtStart ? undefined : firstInView();
      held = row && { row, from: fromStart(row), scrollTop };

      const left = box.scrollHeight - box.clientHeight - Math.abs(scrollTop);
      if (!isNearEnd(left, box.clientHeight)) heightAtEnd = 0;
      else if (heightAtEnd !== box.scrollHeight) {
        heightAtEnd = box.scrollHeight;
        endIsNear(left);
      }
    };

    const observer = new ResizeObserver(() => {
      if (box.clientHeight > 0) measure(content);
      follow();
    });
    observer.observe(content);
    box.addEventListener('scroll', follow, { passive: true });
    return () => {
      observer.disconnect();
      box.removeEventListener('scroll', follow);
    };
  }, [inverted]);

const styles = StyleSheet.create({
  fromBelow: {
    flexDirection: 'column-reverse',
    // Tab and screen readers go from above to below, too, in the browsers that can.
    ...({ readingFlow: 'flex-visual' } as object),
  },
});
