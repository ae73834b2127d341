import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { CapsuleButton } from './CapsuleButton';
import { fadingGround } from './gradient';
import { Colors } from './theme';
import { useInsets } from './useInsets';

interface GradientButtonProps {
  button_text: string;
  onPress?: () => void;
  /** Only a look: a press counts either way. */
  isActive?: boolean;
  testID?: string;
  /** Shows a spinner for the label; presses are ignored meanwhile. */
  loader?: boolean;
}

/** A call to action over the lower end of a screen, whose content fades out beneath it. */
export const GradientButton = ({ button_text, onPress, isActive, testID, loader }: GradientButtonProps) => {
  const { bottom } = useInsets();
  return (
    <LinearGradient
      colors={fadingGround}
      locations={[0.38, 0.68, 0.8, 0.98]}
      start={{ x: 0, y: 1 }}
      end={{ x: 0, y: 0 }}
      style={[styles.bar, { paddingBottom: Math.max(bottom, 16) + 12 }]}
      pointerEvents="box-none"
    >
      <CapsuleButton
        text={button_text}
        onPress={onPress}
        testID={testID}
        loader={loader}
        height={54}
        colors={isActive ? undefined : [Colors.BLACK_CARD_BLACK, Colors.BLACK_CARD_BLACK]}
        textstyles={[styles.text, { color: isActive ? Colors.WHITE_WHITE_1 : '#7b818c' }]}
      />
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    width: '100%',
    paddingTop: 32,
    paddingHorizontal: 12,
    zIndex: 1,
  },
  text: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24 },
});
