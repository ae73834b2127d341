import { createContext, type ReactNode, startTransition, use, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  View,
} from 'react-native';
import { Device } from './Device';

type RowListProps<Row> = {
  rows: readonly Row[];
  /** Must hold exactly: nothing is measured. */
  heightOf: (row: Row) => number;
  keyOf: (row: Row, index: number) => string;
  renderRow: (row: Row) => ReactNode;
} & Pick<
  ScrollViewProps,
  'onScroll' | 'refreshControl' | 'keyboardShouldPersistTaps' | 'keyboardDismissMode' | 'testID'
>;

/**
 * A long list that holds only the rows in and near the window, in the browser too. A row that should load the next
 * page does so when it is drawn: that is one window ahead of being seen.
 */
export const RowList = <Row,>({
  rows,
  heightOf,
  keyOf,
  renderRow,
  onScroll,
  ...scrolling
}: RowListProps<Row>) => {
  const [offset, setOffset] = useState(0);
  const [isFlying, setFlying] = useState(false);
  const last = useRef({ reached: 0, at: 0 });
  const landing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(landing.current), []);
  const [height, setHeight] = useState(() => Device.height);

  const tops = [0];
  for (const row of rows) tops.push(tops[tops.length - 1] + heightOf(row));
  const first = Math.max(0, tops.findIndex((top) => top > offset - height) - 1);
  const end = tops.findIndex((top) => top > offset + 2 * height + step);
  const until = end < 0 ? rows.length : end;

  const follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    onScroll?.(event);
    clearTimeout(landing.current);
    landing.current = setTimeout(() => startTransition(() => setFlying(false)), 150);
    const reached = Math.floor(event.nativeEvent.contentOffset.y / step) * step;
    if (reached === last.current.reached) return;
    const at = Date.now();
    const isFast = at - last.current.at < 1000 * (step / readable);
    last.current = { reached, at };
    startTransition(() => {
      setOffset(reached);
      setFlying(isFast);
    });
  };

  return (
    <ScrollView
      {...scrolling}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onScroll={follow}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      // What the player looks at stays in place when a row appears above it.
      maintainVisibleContentPosition={{ minIndexForVisible: 1 }}
    >
      <View style={{ height: tops[first] }} />
      <Flying value={isFlying}>
        {rows.slice(first, until).map((row, index) => (
          <Slot key={keyOf(row, first + index)} row={row} height={heightOf(row)} renderRow={renderRow} />
        ))}
      </Flying>
      <View style={{ height: tops[rows.length] - tops[until] }} />
    </ScrollView>
  );
};

const Flying = createContext(false);

/** False for a row that has only flown past so far: what nobody can read or press then may wait. */
export const useWasReadable = () => {
  const isFlying = use(Flying);
  const [wasReadable, setReadable] = useState(!isFlying);
  if (!isFlying && !wasReadable) setReadable(true);
  return wasReadable;
};

type SlotProps<Row> = Pick<RowListProps<Row>, 'renderRow'> & { row: Row; height: number };

/** A component of its own, so that a row which stays is not drawn again with each step. */
const Slot = <Row,>({ row, height, renderRow }: SlotProps<Row>) => (
  <View style={{ height }}>{renderRow(row)}</View>
);

/** How far the list moves before it looks again which rows it needs. */
const step = 400;

/** Points a second at which a player can still follow. */
const readable = 1200;
