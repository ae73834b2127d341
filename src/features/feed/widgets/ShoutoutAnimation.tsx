import { Animated, StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

interface ShoutoutAnimationProps {
  /** Which of the two stands ready: the one that gives a shoutout, or the one that takes it back. */
  isGiven: boolean;
  /** From 0, where it rests, to 1. */
  progress: Animated.Value;
}

/** A megaphone that lifts and calls out, or sinks and falls silent. */
export const ShoutoutAnimation = ({ isGiven, progress }: ShoutoutAnimationProps) => {
  const along = <Value extends number | string>(stops: number[], values: Value[]) =>
    progress.interpolate({ inputRange: stops, outputRange: values as string[] });

  const lit = along([0, 0.4, 0.7, 1], isGiven ? [1, 1, 0, 0] : [0, 0, 1, 1]);
  const unlit = along([0, 0.4, 0.7, 1], isGiven ? [0, 0, 1, 1] : [1, 1, 0, 0]);
  const turn = along(
    [0, 0.2, 0.4, 0.6, 0.8, 1],
    isGiven
      ? ['0deg', '12deg', '24deg', '24deg', '10deg', '0deg']
      : ['0deg', '14deg', '-20deg', '-8deg', '-20deg', '0deg'],
  );
  const size = along([0, 0.4, 1], isGiven ? [1, 0.8, 1] : [1, 1.18, 1]);
  const calls = along([0, 0.3, 0.45, 0.85, 1], isGiven ? [0, 0, 0, 0, 0] : [0, 0, 1, 1, 0]);
  const reach = along([0, 0.3, 1], [0.4, 0.4, 1.3]);

  return (
    <View w={34} h={34} center>
      <Animated.View style={{ transform: [{ rotate: turn }, { scale: size }] }}>
        <Animated.View style={{ opacity: unlit }}>
          <Picture name="shoutout_3" width={24} />
        </Animated.View>
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: lit }]}>
          <Picture name="Shoutout" width={24} />
        </Animated.View>
      </Animated.View>
      <Animated.View style={[styles.call, { opacity: calls, transform: [{ scale: reach }] }]}>
        <Picture name="shoutout_call" width={12} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({ call: { position: 'absolute', right: -7, top: 3 } });
