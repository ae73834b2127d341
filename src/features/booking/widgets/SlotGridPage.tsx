import { memo } from 'react';
import { Platform, StyleSheet } from 'react-native';
import type { Slot } from '@/domain/records';
import { india } from '@/domain/time';
import { useDeviceWidth } from '@/ui/Device';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { type Picked, useIsPicked } from '../picked';

interface SlotGridPageProps {
  /** Twelve half hours, and a last one that only labels the end. */
  item: Slot[];
  picked: Picked;
  /** It is the one in view. */
  isOpen: boolean;
}

/** A part of the day: two rows of three hours, each under its ruler. */
export const SlotGridPage = ({ item, ...cells }: SlotGridPageProps) => (
  <View animate style={styles.page}>
    {[item.slice(0, 7), item.slice(6, 13)].map((slots) => (
      <SlotRow key={slots[0].sId} slots={slots} {...cells} />
    ))}
  </View>
);

/** Stands for a page while it loads. */
export const SlotGridShimmer = () => (
  <View style={styles.page}>
    {[1, 2].map((row) => (
      <View key={row}>
        <ShimmerBlock h={12} w="100%" br={6} mb={14} style={{ opacity: 0.5 }} />
        <ShimmerBlock h={cellHeight} br={cellHeight / 2} />
      </View>
    ))}
  </View>
);

const SlotRow = ({ slots, picked, isOpen }: { slots: Slot[]; picked: Picked; isOpen: boolean }) => {
  const cells = slots.slice(0, 6);
  const width = useDeviceWidth() - 32;
  const minute = useAsOfNow((now) => minuteIn(cells, now));
  const x = minute === undefined ? undefined : ((minute - startOf(cells[0])) * width) / 180;
  const clockLeft = x === undefined ? undefined : Math.min(width - 44, Math.max(0, x - 22));

  const hour = (at: number) => {
    const left = Math.min((at * width) / 6, width - hourWidth);
    const isCovered = clockLeft !== undefined && clockLeft < left + hourWidth && left < clockLeft + 44;
    return isCovered ? null : <Text style={styles.hour}>{slots[at]?.time}</Text>;
  };
  return (
    <View>
      <View aria-hidden row mb={8}>
        {cells.map(({ sId }, at) => (
          <View key={sId} f={1} h={20} jc="center">
            {at % 2 ? <View w={4} h={4} br={2} bg="#4E5259" /> : hour(at)}
          </View>
        ))}
        <View style={styles.lastHour}>{hour(6)}</View>
      </View>
      <View row style={{ gap: 6 }}>
        {runsOf(cells).map((run) => (
          <View key={run[0].sId} row f={run.length}>
            {isBookable(run[0]) ? (
              run.map(({ sId, time }, at) => (
                <FreeCell
                  key={sId}
                  sId={sId}
                  time={time}
                  isFirst={at === 0}
                  isLast={at === run.length - 1}
                  picked={picked}
                  isOpen={isOpen}
                />
              ))
            ) : (
              <TakenRun run={run} until={slots[slots.indexOf(run[0]) + run.length]?.time} />
            )}
          </View>
        ))}
      </View>
      {minute !== undefined && (
        <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
          <View style={[styles.now, { left: x }]} />
          <View center style={[styles.clock, { left: clockLeft }]}>
            <Text style={styles.clockText}>{clockText(minute)}</Text>
          </View>
        </View>
      )}
    </View>
  );
};

const isBookable = ({ available, timeOut }: Slot) => available && !timeOut;

/** Half hours side by side that can be booked, or cannot. */
const runsOf = (cells: Slot[]): Slot[][] =>
  cells.reduce<Slot[][]>((runs, cell) => {
    const run = runs.at(-1);
    if (run && isBookable(run[0]) === isBookable(cell)) run.push(cell);
    else runs.push([cell]);
    return runs;
  }, []);

const startOf = ({ timeRepresentation }: Slot) =>
  60 * Number(timeRepresentation.slice(0, 2)) + Number(timeRepresentation.slice(2, 4));

/** The minute of the day, if it is today's and lies in this row. */
const minuteIn = (cells: Slot[], now: Date) => {
  const time = india(now);
  const minute = 60 * time.hour() + time.minute();
  const passed = minute - startOf(cells[0]);
  return cells.some(({ show_time }) => show_time) && passed >= 0 && passed < 180 ? minute : undefined;
};

const clockText = (minute: number) =>
  `${Math.floor(minute / 60) % 12 || 12}:${String(minute % 60).padStart(2, '0')}`;

/** One bar, whose stripes run on from half hour to half hour. */
const TakenRun = ({ run, until }: { run: Slot[]; until?: string }) => (
  <View row f={1} style={[styles.cell, styles.start, styles.end, styles.taken]}>
    {/* Not around the half hours: tests on an iPhone would find none of them. */}
    <View
      row
      accessible
      role="img"
      aria-label={`${run[0].time} to ${until}: not available`}
      style={StyleSheet.absoluteFill}
    >
      {/* So many pieces of the pattern fill the widest screen. */}
      {[...run, undefined].map((_, part) => (
        <Picture key={part} name="slot_taken" width={64} height={cellHeight} />
      ))}
    </View>
    {run.map(({ sId, time }) => (
      <View key={sId} f={1} testID={`${time}-slot`} aria-disabled />
    ))}
  </View>
);

interface FreeCellProps {
  sId: number;
  time: string;
  isFirst: boolean;
  isLast: boolean;
  picked: Picked;
  isOpen: boolean;
}

/** Remembered, since a new price draws the whole screen after each press. */
const FreeCell = memo(({ sId, time, isFirst, isLast, picked, isOpen }: FreeCellProps) => {
  const isPicked = useIsPicked(picked, sId);
  return (
    <View
      f={1}
      testID={`${time}-slot`}
      aria-label={time}
      aria-pressed={isPicked}
      ao={1}
      onPress={() => picked.press(sId)}
      // The Tab key would lead through the whole day, and turn the pages on its way.
      {...(Platform.OS === 'web' && !isOpen && { tabIndex: -1 })}
      style={[
        styles.cell,
        styles.free,
        isFirst ? styles.start : styles.between,
        isLast && styles.end,
        isPicked && styles.picked,
      ]}
    />
  );
});

const cellHeight = 40;
/** Of the longest, such as "10 am". */
const hourWidth = 39;

/** So high is each page. */
const gridHeight = 2 * (28 + cellHeight) + 22;

const styles = StyleSheet.create({
  page: { height: gridHeight, gap: 22 },
  hour: {
    fontFamily: 'Nexa-TextRegular',
    fontSize: 13,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_1,
    textTransform: 'lowercase',
  },
  lastHour: { position: 'absolute', right: 0, top: 0 },
  cell: { height: cellHeight, overflow: 'hidden', borderTopWidth: 1, borderBottomWidth: 1 },
  start: { borderLeftWidth: 1, borderTopLeftRadius: 20, borderBottomLeftRadius: 20 },
  end: { borderRightWidth: 1, borderTopRightRadius: 20, borderBottomRightRadius: 20 },
  taken: { borderColor: '#1E2023', backgroundColor: '#131416' },
  free: { borderColor: '#2B69D6', backgroundColor: '#0F1A30' },
  between: { borderLeftWidth: 1, borderLeftColor: '#20468A' },
  picked: { backgroundColor: '#2B69D6' },
  now: { position: 'absolute', top: 18, width: 1.5, height: cellHeight + 14, backgroundColor: '#DB5368' },
  clock: {
    position: 'absolute',
    top: 0,
    width: 44,
    height: 20,
    borderRadius: 10,
    backgroundColor: '#DB5368',
  },
  clockText: { fontFamily: 'Nexa-TextBold', fontSize: 12, lineHeight: 16, color: '#0C0C0D' },
});
