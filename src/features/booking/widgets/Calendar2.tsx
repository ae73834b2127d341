import type { Dayjs } from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { comingDays } from '@/domain/days';
import { dayKey, type Time } from '@/domain/time';
import { callToAction } from '@/ui/gradient';
import { Colors, Text, View } from '@/ui/UiKit';
import { useToday } from '@/ui/useToday';

interface Calendar2Props {
  /** The chosen day. */
  date: Time;
  getSelectedDate: (day: Dayjs) => void;
  /** Days after today; 15 when missing. */
  booking_window?: number;
  /** Calls today by that name, and moves along with the choice. */
  guided?: boolean;
}

/** The days that can be booked, in India. */
export const Calendar2 = ({ date, getSelectedDate, booking_window, guided = false }: Calendar2Props) => {
  const today = useToday();
  const days = comingDays(booking_window, today);
  const list = useRef<FlatList>(null);

  useEffect(() => {
    // Chosen yesterday, and the app was left open.
    if (dayKey(date) < today) getSelectedDate(days[0]);
  }, [today]);

  const choose = (day: Dayjs, index: number) => {
    // Two days before it stay in sight.
    if (guided)
      list.current?.scrollToOffset({ offset: Math.max(0, index - 2) * (width + gap), animated: true });
    getSelectedDate(day);
  };
  return (
    <FlatList
      ref={list}
      horizontal
      data={days}
      keyExtractor={(day) => dayKey(day)}
      extraData={dayKey(date)}
      initialNumToRender={8}
      getItemLayout={(_, index) => ({ length: width + gap, offset: margin + index * (width + gap), index })}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: margin, gap }}
      testID="calendar1"
      renderItem={({ item, index }) => (
        <Day
          day={item}
          name={guided && index === 0 ? 'Today' : item.format('ddd')}
          isChosen={dayKey(item) === dayKey(date)}
          onPress={() => choose(item, index)}
        />
      )}
    />
  );
};

interface DayProps {
  day: Dayjs;
  name: string;
  isChosen: boolean;
  onPress: () => void;
}

const Day = ({ day, name, isChosen, onPress }: DayProps) => {
  const color = isChosen ? Colors.WHITE_WHITE_1 : Colors.WHITE_WHITE_3;
  return (
    <View
      center
      w={width}
      h={62}
      testID={day.format('D-MMM')}
      aria-pressed={isChosen}
      ao={1}
      onPress={onPress}
      style={styles.day}
    >
      {isChosen && <LinearGradient colors={callToAction} style={StyleSheet.absoluteFill} />}
      <Text fs={13} lh={18} c={color} ff={isChosen ? 'Nexa-TextBold' : 'Nexa-TextRegular'}>
        {name}
      </Text>
      <Text fs={14} lh={20} c={color} ff={isChosen ? 'Nexa-TextBold' : 'Nexa-TextRegular'}>
        {day.format('D MMM')}
      </Text>
    </View>
  );
};

const width = 66;
const gap = 6;
const margin = 16;

const styles = StyleSheet.create({
  day: { borderRadius: 18, overflow: 'hidden', backgroundColor: '#151719' },
});
