import type { Dayjs } from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { comingDays } from '@/domain/days';
import { dayKey, type Time } from '@/domain/time';
import { useDeviceWidth } from '@/ui/Device';
import { LineComponent } from '@/ui/LineComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import { useToday } from '@/ui/useToday';

interface DatePickerProps {
  /** Comes and goes softly. */
  show?: boolean;
  date: Time;
  onPressFunc: (day: Dayjs) => void;
}

/** Waits for a use. The coming days, with a highlight that slides to the chosen one. */
export const DatePicker = ({ show = true, date, onPressFunc }: DatePickerProps) => {
  const days = comingDays(undefined, useToday());
  const chosen = Math.max(
    0,
    days.findIndex((day) => dayKey(day) === dayKey(date)),
  );
  const width = useDeviceWidth() / 4;
  const [place] = useState(() => new Animated.Value(chosen));
  useEffect(() => {
    const slide = Animated.timing(place, {
      toValue: chosen,
      duration: 240,
      useNativeDriver: Platform.OS !== 'web',
    });
    slide.start();
    return () => slide.stop();
  }, [place, chosen]);

  if (!show) return null;
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, width] });
  return (
    <View animate>
      <LineComponent />
      <View scroll horizontal cStyle={styles.strip}>
        <Animated.View style={[styles.highlight, { width: width - 16, transform: [{ translateX }] }]}>
          <LinearGradient colors={['#3A4048', '#1B1E22']} style={StyleSheet.absoluteFill} />
        </Animated.View>
        {days.map((day, index) => (
          <AnimatedDateItem
            key={dayKey(day)}
            day={day}
            width={width}
            selected={index === chosen}
            // Its words light up while the highlight passes below them.
            light={place.interpolate({
              inputRange: [index - 1, index, index + 1],
              outputRange: [0.6, 1, 0.6],
              extrapolate: 'clamp',
            })}
            onPress={() => index !== chosen && onPressFunc(day)}
          />
        ))}
      </View>
      <LineComponent />
    </View>
  );
};

interface AnimatedDateItemProps {
  day: Dayjs;
  width: number;
  selected: boolean;
  light: Animated.AnimatedInterpolation<number>;
  onPress: () => void;
}

const AnimatedDateItem = ({ day, width, selected, light, onPress }: AnimatedDateItemProps) => (
  <View
    center
    w={width}
    h={itemHeight}
    ao={1}
    onPress={onPress}
    aria-pressed={selected}
    testID={day.format('D-MMM')}
  >
    <Animated.View style={{ alignItems: 'center', gap: 4, opacity: light }}>
      <Text style={[styles.text, styles.name]}>{day.format('ddd')}</Text>
      <Text style={styles.text}>{day.format('D MMM')}</Text>
    </Animated.View>
  </View>
);

const itemHeight = 72;

const styles = StyleSheet.create({
  strip: { paddingVertical: 20 },
  highlight: {
    position: 'absolute',
    left: 8,
    top: 20,
    height: itemHeight,
    borderRadius: 18,
    overflow: 'hidden',
  },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  name: { fontFamily: 'Nexa-TextExtraBold' },
});
