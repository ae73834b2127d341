import { Animated, StyleSheet } from 'react-native';

interface ConfettiProps {
  /** Runs from 0 to 1. The scraps burst out of the middle at a fifth of it. */
  time: Animated.Value;
  /** Of the square that they fill. */
  size: number;
}

/** For their parent to centre. */
export const Confetti = ({ time, size }: ConfettiProps) => {
  const between = (from: number, to: number, outputRange: number[]) =>
    time.interpolate({ inputRange: [from, to], outputRange, extrapolate: 'clamp' });
  return scraps.map(({ angle, reach, color, turn }) => (
    <Animated.View
      key={angle}
      style={[
        styles.scrap,
        {
          backgroundColor: color,
          opacity: between(0.2, 0.26, [0, 1]),
          transform: [
            { translateX: between(0.2, 0.6, [0, Math.cos(angle) * reach * size]) },
            { translateY: between(0.2, 0.6, [0, Math.sin(angle) * reach * size]) },
            { translateY: between(0.5, 1, [0, 34]) },
            { rotate: time.interpolate({ inputRange: [0, 1], outputRange: ['0deg', `${turn}deg`] }) },
          ],
        },
      ]}
    />
  ));
};

const colors = ['#FFBE43', '#518CF0', '#7CC95F', '#F27C86', '#9B7BEA'];

const scraps = Array.from({ length: 20 }, (_, index) => ({
  angle: (index * 2 * Math.PI) / 20,
  reach: [0.3, 0.42, 0.36, 0.46][index % 4],
  color: colors[index % colors.length],
  turn: 160 + 90 * (index % 5),
}));

const styles = StyleSheet.create({
  scrap: { position: 'absolute', width: 9, height: 15, borderRadius: 2 },
});
