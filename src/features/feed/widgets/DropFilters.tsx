import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { dayKey, type Time } from '@/domain/time';
import { Calendar2 } from '@/features/booking/widgets/Calendar2';
import { LineComponent } from '@/ui/LineComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import type { DropFilter } from '../useGameDrop';

interface DropFiltersProps {
  filter: DropFilter;
  change: (part: Partial<DropFilter>) => void;
  isPickingSports: boolean;
  pickSports: () => void;
}

/** Narrows a game drop by day and by sport. */
export const DropFilters = ({ filter, change, isPickingSports, pickSports }: DropFiltersProps) => {
  const { day, sports } = filter;
  const hasDay = day !== undefined;
  const pickDay = (picked: Time) => {
    if (hasDay && dayKey(picked) !== dayKey(day)) change({ day: picked });
  };
  return (
    <View>
      <View row style={styles.toggles}>
        <Toggle
          text="Date"
          isOn={hasDay}
          isOpen={hasDay}
          onPress={() => change({ day: hasDay ? undefined : new Date() })}
        />
        <Toggle
          text="Sports"
          isOn={sports.length > 0}
          isOpen={isPickingSports}
          count={sports.length}
          onPress={pickSports}
        />
      </View>
      {hasDay && (
        <View animate>
          <LineComponent />
          <View pv={20}>
            <Calendar2 guided date={day} getSelectedDate={pickDay} />
          </View>
          <LineComponent />
        </View>
      )}
    </View>
  );
};

interface ToggleProps {
  text: string;
  isOn: boolean;
  isOpen: boolean;
  count?: number;
  onPress: () => void;
}

const Toggle = ({ text, isOn, isOpen, count = 0, onPress }: ToggleProps) => (
  <View
    row
    center
    onPress={onPress}
    ao={1}
    aria-pressed={isOn}
    testID={text}
    style={[styles.toggle, isOn && styles.on]}
  >
    <Text ff="Nexa-TextBold" fs={15} lh={20} c={Colors.WHITE_WHITE_1}>
      {text}
    </Text>
    <Arrow isUp={isOpen} />
    {count > 0 && (
      <View center style={styles.badge}>
        <Text ff="Nexa-Bold" fs={12} lh={16} c="#fff">
          {count}
        </Text>
      </View>
    )}
  </View>
);

const Arrow = ({ isUp }: { isUp: boolean }) => {
  const [turned] = useState(() => new Animated.Value(Number(isUp)));
  useEffect(() => {
    Animated.timing(turned, {
      toValue: Number(isUp),
      duration: 100,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [turned, isUp]);
  const rotate = turned.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Picture name="chevron-down" width={18} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  toggles: { paddingHorizontal: 16, paddingVertical: 24, gap: 10 },
  toggle: {
    height: 38,
    paddingLeft: 18,
    paddingRight: 12,
    gap: 6,
    borderWidth: 1,
    borderColor: '#2F3235',
    borderRadius: 19,
  },
  on: { borderColor: '#376DC8', backgroundColor: '#121E35' },
  badge: { minWidth: 20, height: 20, paddingHorizontal: 6, borderRadius: 10, backgroundColor: '#C8515A' },
});
