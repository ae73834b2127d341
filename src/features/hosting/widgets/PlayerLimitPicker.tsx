import { useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet } from 'react-native';
import { useDeviceWidth } from '@/ui/Device';
import { turnedByArrows } from '@/ui/turnedByArrows';
import { Colors, Text, View } from '@/ui/UiKit';

interface PlayerLimitPickerProps {
  players: number;
  setLimit: (limit: number) => void;
  /** So many are in the game already. */
  lower_limit: number;
}

/** The numbers of players side by side, the picked one in the middle. */
export const PlayerLimitPicker = ({ players, setLimit, lower_limit }: PlayerLimitPickerProps) => {
  const strip = useRef<ScrollView>(null);
  const [refused, setRefused] = useState(0);
  const cell = Math.floor((useDeviceWidth() - 32) / 5);

  const centre = (number: number, animated: boolean) =>
    strip.current?.scrollTo({ x: (number - 1) * cell, animated });
  const isShown = useRef(false);
  useEffect(() => {
    centre(players, isShown.current);
    isShown.current = true;
  }, [players]);

  useEffect(() => {
    if (refused === 0) return;
    const timer = setTimeout(() => setRefused(0), 5000);
    return () => clearTimeout(timer);
  }, [refused]);

  const pick = (number: number) => {
    if (number < lower_limit) return setRefused((times) => times + 1);
    setRefused(0);
    setLimit(number);
  };

  return (
    <View>
      <ScrollView
        ref={strip}
        role="radiogroup"
        aria-label="Number of players"
        {...turnedByArrows}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ paddingHorizontal: 2 * cell }}
        onLayout={() => centre(players, false)}
      >
        {numbers.map((number) => (
          <View
            key={number}
            center
            w={cell}
            h={56}
            testID={`players ${number}`}
            role="radio"
            aria-checked={number === players}
            // The Tab key would else stop at every number.
            {...(Platform.OS === 'web' && { tabIndex: number === players ? 0 : -1 })}
            onPress={() => pick(number)}
          >
            <View center style={[styles.disc, number === players && styles.picked]}>
              <Text style={[styles.number, number === players && styles.pickedNumber]}>{number}</Text>
            </View>
          </View>
        ))}
      </ScrollView>
      <View h={44} jc="center">
        {refused > 0 && (
          <Text role="alert" ta="center" fs={14} lh={19} c="#E5606B">
            {`There are ${lower_limit} players in the game. You cannot reduce this number further.`}
          </Text>
        )}
      </View>
    </View>
  );
};

const numbers = Array.from({ length: 38 }, (_, index) => index + 1);

const styles = StyleSheet.create({
  disc: { width: 45, height: 45, borderRadius: 22.5 },
  picked: { backgroundColor: Colors.BLUE_BLUE_2 },
  number: { fontSize: 17, lineHeight: 24, color: Colors.WHITE_WHITE_3 },
  pickedNumber: { fontFamily: 'Nexa-Bold', color: Colors.WHITE_WHITE_1 },
});
