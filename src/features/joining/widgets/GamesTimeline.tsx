import { StyleSheet } from 'react-native';
import { EmptyComponent, type EmptyTexts } from '@/ui/EmptyComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { RowList } from '@/ui/RowList';
import { Colors, Text, View } from '@/ui/UiKit';
import { type TimelineRow, timelineRows } from '../timelineRows';
import { type LoadPage, useGamePages } from '../useGamePages';
import { GameListCard, gameListCardHeight } from './GameListCard';
import { NextGames } from './NextGames';
import { TimelineShimmer } from './TimelineShimmer';

interface GamesTimelineProps {
  /** Asks for the games after the `skip` that are held. */
  loadPage: LoadPage;
  /** A shorter page is the last one. */
  pageSize?: number;
  empty: EmptyTexts;
  /** Of the marks on the line. */
  color?: string;
  /** Whoever opens a game here isn't counted as coming from their games. */
  silent?: boolean;
}

type Row = TimelineRow | { kind: 'more' | 'failed' };

/** A player's games along a line, by month and day. */
export const GamesTimeline = ({
  loadPage,
  pageSize,
  empty,
  color = '#376DC8',
  silent,
}: GamesTimelineProps) => {
  const { games, hasMore, version, failure, load } = useGamePages(loadPage, pageSize);
  if (!games && failure)
    return (
      <View f={1} jc="center" pb={80}>
        <LoadFailed message={failure} onRetry={load} />
      </View>
    );
  if (!games) return <TimelineShimmer />;
  if (games.length === 0) return <EmptyComponent {...empty} />;

  const draw = (row: Row) => {
    switch (row.kind) {
      case 'month':
        return <Month month={row.month} />;
      case 'game':
        return (
          <View row f={1} style={styles.row}>
            <View style={styles.line} />
            {row.day && <Mark color={color} />}
            <View f={1} pt={row.day ? 0 : gap}>
              {row.day && <Text style={styles.day}>{row.day}</Text>}
              <GameListCard item={row.game} silent={silent} />
            </View>
          </View>
        );
      case 'monthEnd':
        return <View style={[styles.dot, styles.lastDot]} />;
      case 'more':
        return <NextGames load={load} />;
      case 'failed':
        return <LoadFailed message="The next games could not be loaded." onRetry={load} />;
    }
  };

  const rows: Row[] = [
    ...timelineRows(games, new Date()),
    ...(hasMore ? [{ kind: failure ? ('failed' as const) : ('more' as const) }] : []),
  ];
  return (
    <RowList
      rows={rows}
      heightOf={heightOf}
      keyOf={(row) => {
        if (row.kind === 'game') return row.game._id;
        // Each answer brings a row of its own, which asks for the next page.
        return row.kind === 'more' ? `more ${version}` : row.kind + ('month' in row ? row.month : '');
      }}
      renderRow={draw}
      testID="games-timeline"
    />
  );
};

const Month = ({ month }: { month: string }) => (
  <View f={1}>
    <View center as="center" style={styles.month}>
      <Text style={styles.monthName}>{month}</Text>
    </View>
    <View style={[styles.dot, styles.firstDot]} />
    <View style={[styles.line, styles.firstLine]} />
  </View>
);

const Mark = ({ color }: { color: string }) => (
  <View center style={[styles.mark, { borderColor: color }]}>
    <View w={10} h={10} br={5} bg={color} />
  </View>
);

const gap = 16;
/** A day stands closer to its own games than to those before it. */
const dayHeight = 56;

const heightOf = (row: Row): number => {
  if (row.kind === 'game') return gameListCardHeight + (row.day ? dayHeight : gap);
  return { month: 82, monthEnd: 44, more: 100, failed: 220 }[row.kind];
};

/** Where the line runs, from the left edge. */
const axis = 27;

const styles = StyleSheet.create({
  row: { paddingLeft: 50, paddingRight: 16 },
  line: { position: 'absolute', left: axis, top: 0, bottom: 0, width: 1, backgroundColor: '#2F3235' },
  mark: {
    position: 'absolute',
    left: axis - 11,
    top: dayHeight - 34,
    width: 22,
    height: 22,
    borderWidth: 1,
    borderRadius: 11,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
  day: {
    height: dayHeight,
    paddingTop: dayHeight - 34,
    fontFamily: 'Nexa-Bold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
  month: {
    height: 41,
    marginTop: 12,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: '#2F3235',
    borderRadius: 21,
  },
  monthName: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 21, color: Colors.WHITE_WHITE_1 },
  dot: {
    position: 'absolute',
    left: axis - 3,
    width: 7,
    height: 7,
    borderRadius: 4,
    backgroundColor: '#2F3235',
  },
  firstDot: { top: 62 },
  firstLine: { top: 66 },
  lastDot: { top: 0 },
});
