import { useLayoutEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import type { SportFormatOption } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Text, View } from '@/ui/UiKit';

type FormatChipsProps = {
  formats: SportFormatOption[];
  picked: SportFormatOption['key'][];
  onChange: (picked: SportFormatOption['key'][]) => void;
};

/** The filters of a sport's venues, those that are picked first. */
export const FormatChips = ({ formats, picked, onChange }: FormatChipsProps) => {
  const isPicked = ({ key }: SportFormatOption) => picked.includes(key);
  const row = useRef<ScrollView>(null);
  useLayoutEffect(() => row.current?.scrollTo({ x: 0, animated: false }), [picked]);
  const inOrder = [...formats.filter(isPicked), ...formats.filter((format) => !isPicked(format))];
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {inOrder.map(({ key, label }) => {
        const isOn = picked.includes(key);
        const color = isOn ? amber : Colors.WHITE_WHITE_1;
        return (
          <View
            key={key}
            row
            testID={`format ${label}`}
            aria-pressed={isOn}
            onPress={() => onChange(isOn ? picked.filter((other) => other !== key) : [...picked, key])}
            style={[styles.chip, isOn && styles.pickedChip]}
          >
            <Text style={[styles.label, { color }]}>{label}</Text>
            {key === 'price' && <Picture name="filter" width={16} tint={color} />}
            {isOn && key !== 'price' && key !== 'courts' && <Picture name="close" width={14} tint={color} />}
          </View>
        );
      })}
    </ScrollView>
  );
};

export const FormatChipsShimmer = () => (
  <View row style={styles.row}>
    {[1, 2, 3, 4, 5, 6].map((chip) => (
      <ShimmerBlock key={chip} w={67} h={chipHeight} br={chipHeight / 2} />
    ))}
  </View>
);

export const chipHeight = 38;
const amber = 'rgba(255, 190, 67, 0.85)';

const styles = {
  row: { paddingHorizontal: 16, gap: 12 },
  chip: {
    height: chipHeight,
    paddingHorizontal: 16,
    borderRadius: chipHeight / 2,
    borderWidth: 1,
    borderColor: Colors.SEPERATOR_SEPERATOR,
    alignItems: 'center',
    gap: 8,
  },
  pickedChip: { backgroundColor: '#262622', borderColor: '#765921' },
  label: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20 },
} as const;
