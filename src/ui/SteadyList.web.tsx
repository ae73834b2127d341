import {
  type ComponentType,
  isValidElement,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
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
import type { ListHandle } from './List';

/**
 * The library's list can't keep its place in the browser, and turns an inverted one upside down, with all that the
 * keyboard does there. This one holds all its rows.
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
  ...scrolling
}: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) => {
  const rows = Array.from(data ?? []);
  const endIsNear = useEffectEvent((distanceFromEnd: number) => {
    if (rows.length > 0) onEndReached?.({ distanceFromEnd });
  });
  const scroller = useSteadyScroller(Boolean(inverted), onEndReachedThreshold ?? 0.5, endIsNear);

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
      {rows.map((item, index) => (
        <View key={keyExtractor(item, index)} style={direction}>
          <Row item={item} index={index} renderItem={renderItem} />
          {index < rows.length - 1 && draw(ItemSeparatorComponent)}
        </View>
      ))}
      {draw(ListFooterComponent)}
    </Animated.ScrollView>
  );
};

/** A component of its own, so that a row which stays is not drawn again. */
const Row = <Item,>({ item, index, renderItem }: { item: Item; index: number } & Drawing<Item>) =>
  renderItem?.({ item, index, separators });

type Drawing<Item> = Pick<FlatListProps<Item>, 'renderItem'>;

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

/** Moves along with the first row in view whenever the rows before it have grown, and tells when the end is near. */
const useSteadyScroller = (inverted: boolean, threshold: number, onEndNear: (distance: number) => void) => {
  const ref = useRef<ScrollView>(null);

  useEffect(() => {
    const box = ref.current?.getScrollableNode() as HTMLElement;
    const content = box.firstElementChild as HTMLElement;
    box.style.overflowAnchor = 'none';
    let held: { row: Element; from: number } | undefined;
    let heightAtEnd = 0;

    const fromStart = (row: Element) => {
      const [own, around] = [row.getBoundingClientRect(), box.getBoundingClientRect()];
      return inverted ? around.bottom - own.bottom : own.top - around.top;
    };

    const follow = () => {
      // Under another screen nothing has a height.
      if (box.clientHeight === 0) return;
      const isAtStart = Math.abs(box.scrollTop) < nearStart;
      const row = isAtStart
        ? undefined
        : [...content.children].find((child) => fromStart(child) + child.clientHeight > 0);
      held = row && { row, from: fromStart(row) };

      const left = box.scrollHeight - box.clientHeight - Math.abs(box.scrollTop);
      if (left > threshold * box.clientHeight) heightAtEnd = 0;
      else if (heightAtEnd !== box.scrollHeight) {
        heightAtEnd = box.scrollHeight;
        onEndNear(left);
      }
    };

    const keep = () => {
      if (box.clientHeight > 0 && held?.row.isConnected)
        box.scrollTop += (fromStart(held.row) - held.from) * (inverted ? -1 : 1);
      follow();
    };

    const observer = new ResizeObserver(keep);
    observer.observe(content);
    box.addEventListener('scroll', follow, { passive: true });
    return () => {
      observer.disconnect();
      box.removeEventListener('scroll', follow);
    };
  }, [inverted, threshold]);

  return ref;
};

const styles = StyleSheet.create({ fromBelow: { flexDirection: 'column-reverse' } });
