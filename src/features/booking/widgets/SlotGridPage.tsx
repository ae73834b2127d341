import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { Slot } from '@/domain/records';
import { india } from '@/domain/time';
import { Device } from '@/ui/Device';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Text, View } from '@/ui/UiKit';
import { type Picked, useIsPicked } from '../picked';

interface SlotGridPageProps {
  /** Twelve half hours, and a last one that only labels the end. */
  item: Slot[];
  picked: Picked;
}

/** A part of the day: two rows of three hours, each under its ruler. */
export const SlotGridPage = ({ item, picked }: SlotGridPageProps) => (
  <View animate style={styles.page}>
    {[item.slice(0, 7), item.slice(6, 13)].map((slots) => (
      <SlotRow key={slots[0].sId} slots={slots} picked={picked} />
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

const SlotRow = ({ slots, picked }: { slots: Slot[]; picked: Picked }) => {
  const cells = slots.slice(0, 6);
  const now = cells.findIndex(({ show_time, current_time }) => show_time && current_time);
  const isGone = cells.every((slot) => !isBookable(slot));
  return (
    <View>
      <View row mb={8}>
        {cells.map(({ sId, time }, at) => (
          <View key={sId} f={1} h={20} jc="center">
            {at % 2 ? <View w={4} h={4} br={2} bg="#4E5259" /> : <Text style={styles.hour}>{time}</Text>}
          </View>
        ))}
        <Text style={[styles.hour, styles.lastHour]}>{slots[6]?.time}</Text>
      </View>
      {isGone ? (
        <View row>
          <View style={[styles.cell, styles.taken, styles.start, styles.end]}>
            <Hatch parts={7} />
          </View>
        </View>
      ) : (
        <View row>
          {cells.map((slot, at) => (
            <Cell
              key={slot.sId}
              sId={slot.sId}
              name={`${slot.time}-slot`}
              isFree={isBookable(slot)}
              joinsLeft={at > 0 && isBookable(cells[at - 1]) === isBookable(slot)}
              joinsRight={at < 5 && isBookable(cells[at + 1]) === isBookable(slot)}
              isFirst={at === 0}
              picked={picked}
            />
          ))}
        </View>
      )}
      {now >= 0 && <NowMarker at={now} />}
    </View>
  );
};

const isBookable = ({ available, timeOut }: Slot) => available && !timeOut;

interface CellProps {
  sId: number;
  name: string;
  isFree: boolean;
  joinsLeft: boolean;
  joinsRight: boolean;
  isFirst: boolean;
  picked: Picked;
}

/** Remembered, since a new price draws the whole screen after each press. */
const Cell = memo(({ sId, name, isFree, joinsLeft, joinsRight, isFirst, picked }: CellProps) => {
  const isPicked = useIsPicked(picked, sId) && isFree;
  const shape = [
    styles.cell,
    !joinsLeft && styles.start,
    !joinsRight && styles.end,
    !joinsLeft && !isFirst && styles.apart,
  ];
  if (!isFree)
    return (
      <View testID={name} aria-label={name} aria-disabled style={[shape, styles.taken]}>
        <Hatch parts={2} />
      </View>
    );
  return (
    <View
      testID={name}
      aria-pressed={isPicked}
      ao={1}
      onPress={() => picked.press(sId)}
      style={[shape, styles.free, joinsLeft && styles.between, isPicked && styles.picked]}
    />
  );
});

/** So many pieces of the pattern fill the widest screen. */
const Hatch = ({ parts }: { parts: number }) => (
  <View row w={parts * 64} pointerEvents="none">
    {Array.from({ length: parts }, (_, part) => (
      <Picture key={part} name="slot_taken" width={64} height={cellHeight} />
    ))}
  </View>
);

/** Where the day is now; the picture of the half hours themselves is as old as the grid. */
const NowMarker = ({ at }: { at: number }) => {
  const now = india();
  const width = Device.width - 32;
  const x = ((at + (now.minute() % 30) / 30) * width) / 6;
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <View style={[styles.now, { left: x }]} />
      <View center style={[styles.clock, { left: Math.min(width - 44, Math.max(0, x - 22)) }]}>
        <Text style={styles.clockText}>{now.format('h:mm')}</Text>
      </View>
    </View>
  );
};

const cellHeight = 40;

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
  cell: { flex: 1, height: cellHeight, overflow: 'hidden', borderTopWidth: 1, borderBottomWidth: 1 },
  start: { borderLeftWidth: 1, borderTopLeftRadius: 20, borderBottomLeftRadius: 20 },
  end: { borderRightWidth: 1, borderTopRightRadius: 20, borderBottomRightRadius: 20 },
  apart: { marginLeft: 6 },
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
