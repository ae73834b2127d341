import { useDeviceWidth } from '@/ui/Device';
import { Colors, Device, Image, View } from '@/ui/UiKit';
import { Watermark } from './Watermark';

interface VenueImageGridProps {
  pictures: string[];
  onPress: (index: number) => void;
}

/** Up to ten pictures, in rows that depend on how many there are. */
export const VenueImageGrid = ({ pictures, onPress }: VenueImageGridProps) => {
  const width = useDeviceWidth();
  const { height } = Device;
  const half = width / 2 - gap / 2;
  const low = height * 0.2;
  const tall = 2 * low + gap;

  const tile = (index: number, w: number, h: number, isMarked = false) => (
    <View
      key={index}
      w={w}
      h={h}
      bg={Colors.BLACK_CARD_BLACK}
      ao={1}
      onPress={() => onPress(index)}
      testID={`picture ${index + 1}`}
      aria-label={`Picture ${index + 1}`}
    >
      <Image uri={pictures[index]} resizeMode="cover" style={{ width: w, height: h }} />
      {isMarked && pictures[index] ? <Watermark /> : null}
    </View>
  );
  const column = (at: number, w: number) => (
    <View key={at} style={{ gap }}>
      {tile(at, w, low)}
      {tile(at + 1, w, low)}
    </View>
  );
  const draw = {
    large: (at: number) => tile(at, width, height * 0.34, true),
    wide: (at: number) => tile(at, width, height * 0.25, true),
    pair: (at: number) => [tile(at, half, low), tile(at + 1, half, low)],
    columnAndTall: (at: number) => [column(at, half), tile(at + 2, half, tall)],
    tallAndColumn: (at: number) => [tile(at, width * 0.58, tall), column(at + 1, width * 0.42 - gap)],
  };

  return (
    <View mb={gap} style={{ gap }}>
      {gridRows(pictures.length).map(({ kind, at }) => (
        <View key={at} row style={{ gap }}>
          {draw[kind](at)}
        </View>
      ))}
    </View>
  );
};

const gap = 16;

/** How many pictures each kind of row takes. */
const sizes = { large: 1, wide: 1, pair: 2, columnAndTall: 3, tallAndColumn: 3 };

type Row = keyof typeof sizes;

const arrangements: Row[][] = [
  [],
  ['large'],
  ['large', 'wide'],
  ['large', 'pair'],
  ['large', 'columnAndTall'],
  ['large', 'columnAndTall', 'wide'],
  ['large', 'columnAndTall', 'pair'],
  ['large', 'columnAndTall', 'wide', 'pair'],
  ['large', 'columnAndTall', 'tallAndColumn', 'wide'],
  ['large', 'columnAndTall', 'tallAndColumn', 'pair'],
  ['large', 'columnAndTall', 'tallAndColumn', 'wide', 'pair'],
];

/** The rows, each with the index of its first picture. */
const gridRows = (pictures: number) => {
  let next = 0;
  return arrangements[Math.min(pictures, 10)].map((kind) => {
    const at = next;
    next += sizes[kind];
    return { kind, at };
  });
};
