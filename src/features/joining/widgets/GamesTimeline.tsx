import type { ReactNode } from 'react';
import { type ScrollViewProps, StyleSheet } from 'react-native';
import type { ListedGame } from '@/domain/records';
import { dayKey } from '@/domain/time';
import { EmptyComponent, type EmptyTexts } from '@/ui/EmptyComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { NextPage } from '@/ui/NextPage';
import { Picture } from '@/ui/Picture';
import { RowList } from '@/ui/RowList';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { type LoadPage, usePages } from '@/ui/usePages';
import { type TimelineRow, timelineRows } from '../timelineRows';
import { GameListCard, gameListCardHeight } from './GameListCard';
import { TimelineShimmer } from './TimelineShimmer';

interface GamesTimelineProps {
  /** Asks for the games after the `skip` that are held. */
  loadPage: LoadPage<ListedGame>;
  /** A shorter page is the last one. */
  pageSize?: number;
  empty: EmptyTexts;
  /** Of the marks on the line. */
  color?: string;
  /** Whoever opens a game here isn't counted as coming from their games. */
  silent?: boolean;
  /** Another card for each game than the usual one, just as high. */
  card?: (game: ListedGame) => ReactNode;
  /** A picture in the marks on the line. */
  icon?: string;
  /** Stands above the games, also where there are none, and scrolls with them. */
  head?: { height: number; content: ReactNode };
  /** The outline while they load. */
  shimmer?: ReactNode;
  onScroll?: ScrollViewProps['onScroll'];
}

type Row = TimelineRow | { kind: 'head'; height: number } | { kind: 'none' | 'more' | 'failed' };

/** A player's games along a line, by month and day. */
export const GamesTimeline = ({
  loadPage,
  pageSize,
  empty,
  color = '#376DC8',
  silent,
  card = (game) => <GameListCard item={game} silent={silent} />,
  icon,
  head,
  shimmer = <TimelineShimmer />,
  onScroll,
}: GamesTimelineProps) => {
  const today = useAsOfNow(dayKey);
  const { entries: games, hasMore, version, failure, load } = usePages(loadPage, pageSize);
  if (!games && failure) return <LoadFailed message={failure} onRetry={load} />;
  if (!games) return shimmer;
  if (games.length === 0 && !head) return <EmptyComponent {...empty} />;

  const draw = (row: Row) => {
    switch (row.kind) {
      case 'head':
        return head?.content;
      case 'none':
        return <EmptyComponent {...empty} />;
      case 'month':
        return <Month month={row.month} />;
      case 'game':
        return (
          <View row f={1} style={styles.row}>
            <View style={styles.line} />
            {row.day && <Mark color={color} icon={icon} />}
            <View f={1} pt={row.day ? 0 : gap}>
              {row.day && (
                <Text role="heading" style={styles.day}>
                  {row.day}
                </Text>
              )}
              {card(row.game)}
            </View>
          </View>
        );
      case 'monthEnd':
        return <View style={[styles.dot, styles.lastDot]} />;
      case 'more':
        return <NextPage load={load} />;
      case 'failed':
        return <LoadFailed message="The next games could not be loaded." onRetry={load} />;
    }
  };

  const rows: Row[] = [
    ...(head ? [{ kind: 'head' as const, height: head.height }] : []),
    ...(games.length === 0 ? [{ kind: 'none' as const }] : []),
    ...timelineRows(games, today),
    ...(hasMore ? [{ kind: failure ? ('failed' as const) : ('more' as const) }] : []),
  ];
  return (
    <RowList
      fadesIn
      rows={rows}
      heightOf={heightOf}
      keyOf={(row) => {
        if (row.kind === 'game') return row.game._id;
        // Each answer brings a row of its own, which asks for the next page.
        return row.kind === 'more' ? `more ${version}` : row.kind + ('month' in row ? row.month : '');
      }}
      renderRow={draw}
      onScroll={onScroll}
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

const Mark = ({ color, icon }: { color: string; icon?: string }) => (
  <View center style={[styles.mark, { borderColor: color }]}>
    {icon ? <Picture name={icon} width={13} tint={color} /> : <View w={10} h={10} br={5} bg={color} />}
  </View>
);

const gap = 16;
/** A day stands closer to its own games than to those before it. */
const dayHeight = 56;

const heightOf = (row: Row): number => {
  if (row.kind === 'game') return gameListCardHeight + (row.day ? dayHeight : gap);
  if (row.kind === 'head') return row.height;
  return { none: 360, month: 96, monthEnd: 44, more: 100, failed: 220 }[row.kind];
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
    marginTop: 26,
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
  firstDot: { top: 76 },
  firstLine: { top: 80 },
  lastDot: { top: 0 },
});
