import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { fadingGround, type Gradient } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Colors } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';

interface BottomButtonProps {
  text: string;
  /** Outlined; what takes a player out is red. */
  look?: 'inactive' | 'red';
  loader?: boolean;
  onPress: () => void;
}

const flat: Gradient = [Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK];

/** The one thing to do on a page, over its lower end, whose content fades out beneath it. */
export const BottomButton = ({ text, look, loader, onPress }: BottomButtonProps) => {
  const { bottom } = useInsets();
  return (
    <LinearGradient
      colors={fadingGround}
      locations={[0.38, 0.68, 0.8, 0.98]}
      start={{ x: 0, y: 1 }}
      end={{ x: 0, y: 0 }}
      style={[styles.band, { paddingBottom: Math.max(bottom, 16) + 12 }]}
      pointerEvents="box-none"
    >
      <CapsuleButton
        text={text}
        onPress={onPress}
        loader={loader}
        height={54}
        colors={look && flat}
        borderColor={look && '#2F3235'}
        leftIcon={look === 'red' ? <Picture name="LeaveGame" width={20} /> : undefined}
        textstyles={[styles.text, look === 'red' && styles.red]}
      />
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    minHeight: 138,
    justifyContent: 'flex-end',
    paddingHorizontal: 12,
  },
  text: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  red: { color: '#E5737C' },
});
