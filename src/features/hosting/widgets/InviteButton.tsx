import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { fadingGround } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';

interface InviteButtonProps {
  shareInvite: () => void;
  finish: () => void;
  /** In milliseconds, before it slides in and while it does. */
  delay?: number;
  duration?: number;
}

/** The ways on from a hosted game, over the lower end of the screen. */
export const InviteButton = ({ shareInvite, finish, delay = 0, duration = 200 }: InviteButtonProps) => {
  const { bottom } = useInsets();
  const [offset] = useState(() => new Animated.Value(height));
  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue: 0,
      delay,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    slide.start();
    return () => slide.stop();
  }, [offset]);

  return (
    <Animated.View
      testID="nextButton"
      pointerEvents="box-none"
      style={[styles.bar, { transform: [{ translateY: offset }] }]}
    >
      <LinearGradient
        colors={fadingGround}
        locations={[0.5, 0.7, 0.82, 0.98]}
        start={{ x: 0, y: 1 }}
        end={{ x: 0, y: 0 }}
        style={[styles.ground, { paddingBottom: Math.max(bottom, 8) }]}
        pointerEvents="box-none"
      >
        <CapsuleButton
          text="Invite players"
          testID="invitePlayersButton"
          height={54}
          leftIcon={<Picture name="WhiteSend" width={16} />}
          textstyles={[Typo.HEADLINEE_NEXA_BOLD_16, { color: Colors.WHITE_WHITE_1 }]}
          onPress={shareInvite}
        />
        <View center h={56} onPress={finish} testID="finishButton">
          <Text c={Colors.WHITE_WHITE_2} style={Typo.HEADLINEE_NEXA_BOLD_16}>
            Finish
          </Text>
        </View>
      </LinearGradient>
    </Animated.View>
  );
};

const height = 190;

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, height, zIndex: 1 },
  ground: { flex: 1, justifyContent: 'flex-end', paddingHorizontal: 12 },
});
