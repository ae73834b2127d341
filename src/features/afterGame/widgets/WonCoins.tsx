import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { Confetti } from '@/ui/Confetti';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** So many coins, with confetti for them. */
export const WonCoins = ({ amount }: { amount: number }) => {
  // The confetti flies at once.
  const [time] = useState(() => new Animated.Value(0.2));
  useEffect(() => {
    const play = Animated.timing(time, {
      toValue: 1,
      duration: 2200,
      easing: Easing.out(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
    });
    play.start();
    return () => play.stop();
  }, [time]);

  const scale = time.interpolate({
    inputRange: [0.2, 0.35, 0.42],
    outputRange: [0.4, 1.12, 1],
    extrapolate: 'clamp',
  });
  // It flies over the words around, and leaves them legible.
  const opacity = time.interpolate({ inputRange: [0.55, 0.95], outputRange: [1, 0], extrapolate: 'clamp' });
  return (
    <View center h={190}>
      <Animated.View style={[styles.confetti, { opacity }]}>
        <Confetti time={time} size={320} />
      </Animated.View>
      <Animated.View style={[styles.row, { transform: [{ scale }] }]}>
        <Text testID="won-coins" says={`${amount} Vesk coins`} style={styles.amount}>
          {amount}
        </Text>
        <Picture name="vesk_coin_blue" width={72} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  confetti: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  amount: { fontFamily: 'Nexa-TextHeavy', fontSize: 80, lineHeight: 96, color: Colors.WHITE_WHITE_1 },
});
