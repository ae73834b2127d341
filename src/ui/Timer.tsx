import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { holdCountdown } from '@/domain/holdCountdown';
import { announce } from '@/platform/announce';
import { useAppSelector } from '@/store/hooks';
import { DonutLoader } from './DonutLoader';
import { JuspayContext } from './JuspayContext';
import { Text } from './Text';

/** How long the held slots or spot are still kept for the player. */
export const Timer = ({ slotCart }: { slotCart?: boolean }) => {
  const { transactionType, game_data, startTime, actions } = useContext(JuspayContext);
  const held_at = useAppSelector((state) => state.bookingReducer.held_at);
  const block_time = useAppSelector((state) => state.bookingReducer.block_time);
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    const clock = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(clock);
  }, []);

  const hold = { slotCart, transactionType, game_data, startTime, held_at, block_time };
  const { text, progress, urgent, popup } = holdCountdown(hold, now);
  const screen = useContext(NavigationContext);
  useEffect(() => {
    // Its colour warns only those who see it.
    if (urgent && screen?.isFocused() !== false) announce(`${text} left`);
  }, [urgent]);
  const color = urgent ? '#B84242' : '#699C5A';

  return (
    <Pressable
      testID="hold-countdown"
      role="button"
      aria-label={`${text} left`}
      onPress={() => actions.setModalStatus(popup)}
      hitSlop={8}
      style={[styles.chip, urgent && styles.urgent]}
    >
      <Text style={[styles.text, { color }]}>{text}</Text>
      <DonutLoader color={color} progress={progress} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  chip: {
    width: 88,
    height: 28,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: '#32462C',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  urgent: { borderColor: '#462C2C' },
  text: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 20, fontVariant: ['tabular-nums'] },
});
