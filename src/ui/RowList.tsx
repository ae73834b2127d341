import { type ReactNode, useState } from 'react';
import { Animated, Platform, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { Device } from './Device';
import { Flying, step, useSteps } from './flight';
import { useFadeIn } from './useFadeIn';
import { useHeldRows } from './useHeldRows';
import { useInsets } from './useInsets';

type RowListProps<Row> = {
  rows: readonly Row[];
  /** Must hold exactly: nothing is measured. */
  heightOf: (row: Row) => number;
  keyOf: (row: Row, index: number) => string;
  renderRow: (row: Row) => ReactNode;
  /** Takes the place of an outline that fades out. */
  fadesIn?: boolean;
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
  fadesIn,
  onScroll,
  ...scrolling
}: RowListProps<Row>) => {
  const { offset, isFlying, follow, place } = useSteps();
  const [height, setHeight] = useState(() => Device.height);
  const opacity = useFadeIn(100);
  const { bottom } = useInsets();

  const tops = [0];
  for (const row of rows) tops.push(tops[tops.length - 1] + heightOf(row));
  const scroller = useHeldRows(rows.map(keyOf), tops, { place, follow });
  const first = Math.max(0, tops.findIndex((top) => top > offset - height) - 1);
  const end = tops.findIndex((top) => top > offset + 2 * height + step);
  const until = end < 0 ? rows.length : end;
  // In a browser the first row is always there: from above, Tab would else lead past all that come before those in view.
  const hasGap = Platform.OS === 'web' && first > 0;
  const drawn = hasGap ? [0] : [];
  for (let index = first; index < until; index++) drawn.push(index);

  return (
    <Animated.ScrollView
      {...scrolling}
      ref={scroller}
      style={fadesIn && { opacity }}
      // Under another screen it has no height in the browser, and is to be whole once that goes.
      onLayout={({ nativeEvent }) => setHeight((last) => nativeEvent.layout.height || last)}
      onScroll={(event) => {
        // The browser tells of the end of a scroll late: a page covered by then seems to be at its top.
        if (event.nativeEvent.layoutMeasurement.height === 0) return;
        onScroll?.(event);
        follow(event.nativeEvent.contentOffset.y);
      }}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      // What the player looks at stays in place when a row appears above it. Where a fling has outrun the rows, a phone
      // holds on to the space above them or to the last child: these never move, and so nothing pushes the player on.
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      contentContainerStyle={{ height: tops[rows.length] + bottom }}
    >
      {!hasGap && <View style={{ height: tops[first] }} />}
      <Flying value={isFlying}>
        {drawn.map((index) => (
          <Slot
            key={keyOf(rows[index], index)}
            row={rows[index]}
            height={heightOf(rows[index])}
            gap={index < first ? tops[first] - tops[1] : 0}
            renderRow={renderRow}
          />
        ))}
      </Flying>
      <View style={styles.still} />
    </Animated.ScrollView>
  );
};

type SlotProps<Row> = Pick<RowListProps<Row>, 'renderRow'> & { row: Row; height: number; gap: number };

/** A component of its own, so that a row which stays is not drawn again with each step. */
const Slot = <Row,>({ row, height, gap, renderRow }: SlotProps<Row>) => (
  <View style={{ height, marginBottom: gap }}>{renderRow(row)}</View>
);

const styles = StyleSheet.create({ still: { position: 'absolute', top: 0 } });
