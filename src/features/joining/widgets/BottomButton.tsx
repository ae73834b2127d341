/*
 * Draws a page's main button in a fading band at the lower end. Without a `look` the fill and
 * border are left to `CapsuleButton`; with one, the button gets a flat fill and a grey outline.
 */
import { StyleSheet } from 'react-native';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { FadingFoot } from '@/ui/FadingFoot';
import type { Gradient } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Colors } from '@/ui/UiKit';

interface BottomButtonProps {
  text: string;
  /** Outlined; what takes a player out is red. */
  look?: 'inactive' | 'red';
  loader?: boolean;
  onPress: () => void;
}

/**
 * Both ends are the same colour, so the gradient shows as a plain fill.
 */
const flat: Gradient = [Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK];

/** The one thing to do on a page, over its lower end. */
export const BottomButton = ({ text, look, loader, onPress }: BottomButtonProps) => (
  <FadingFoot style={styles.band}>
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
  </FadingFoot>
);

/**
 * In the button's style list `red` comes after `text`, so that its colour replaces the white.
 */
const styles = StyleSheet.create({
  band: { minHeight: 138, justifyContent: 'flex-end' },
  text: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  red: { color: '#E5737C' },
});
