import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface ChoiceStripProps<Key extends string | number> {
  title: string;
  options: { key: Key; label: string; testID?: string }[];
  chosen: Key;
  onPress: (key: Key) => void;
  /** Stands in place of the options. */
  placeholder?: ReactNode;
  /** Capital letters for the title. */
  small?: boolean;
}

/** One of a few, side by side. The strip begins where the chosen one can be seen. */
export const ChoiceStrip = <Key extends string | number>({
  title,
  options,
  chosen,
  onPress,
  placeholder,
  small,
}: ChoiceStripProps<Key>) => {
  const strip = useRef<ScrollView>(null);
  const places = useRef<Partial<Record<Key, number>>>({});
  useEffect(() => {
    const frame = requestAnimationFrame(() =>
      strip.current?.scrollTo({ x: Math.max(0, (places.current[chosen] ?? 0) - 120), animated: false }),
    );
    return () => cancelAnimationFrame(frame);
  }, []);

  return (
    <View role="radiogroup" aria-label={title}>
      <Text
        role="heading"
        mh={16}
        mb={small ? 12 : 16}
        style={small ? Typo.CAPITALS_NEXA_BOLD_13 : styles.title}
      >
        {title}
      </Text>
      {placeholder || (
        <ScrollView
          ref={strip}
          horizontal
          bounces={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.strip}
        >
          {options.map(({ key, label, testID = label }) => (
            <View
              key={key}
              center
              role="radio"
              aria-checked={key === chosen}
              testID={testID}
              onPress={() => onPress(key)}
              onLayout={({ nativeEvent }) => {
                places.current[key] = nativeEvent.layout.x;
              }}
              style={styles.option}
            >
              {key === chosen && (
                <LinearGradient
                  colors={['#3A4048', '#23272C']}
                  style={[StyleSheet.absoluteFill, styles.chosen]}
                />
              )}
              <Text style={[styles.label, key === chosen && styles.chosenLabel]}>{label}</Text>
            </View>
          ))}
        </ScrollView>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  title: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  strip: { paddingHorizontal: 16, gap: 8 },
  option: { minWidth: 52, height: 38, paddingHorizontal: 16, borderRadius: 19, backgroundColor: '#151719' },
  chosen: { borderRadius: 19, borderWidth: 1, borderColor: '#4A515A' },
  label: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
  chosenLabel: { fontFamily: 'Nexa-TextBold', color: Colors.WHITE_WHITE_1 },
});
