import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { CapsuleButton } from './CapsuleButton';
import type { Gradient } from './gradient';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

interface ModalComponentProps {
  valid?: boolean;
  /** The same as `valid`. */
  isVisible?: boolean;
  /** A drawing above the heading. */
  icon?: ReactNode;
  heading?: string;
  body_1?: ReactNode;
  onTrack?: () => void;
  body_2?: ReactNode;
  /** Draws the second paragraph in blue. */
  color?: boolean;
  /** Below the texts. */
  children?: ReactNode;
  /** The cancel button; there is none without a text. */
  button_text_1?: string;
  cancel?: () => void;
  testID_1?: string;
  button_text_2?: string;
  continue?: () => void;
  testID_2?: string;
  /** For what cannot be undone. */
  isRed?: boolean;
  colors?: Gradient;
  /** Shows a spinner on the continue button; presses are ignored meanwhile. */
  loader?: boolean;
  /** The buttons stand one above the other, the main one first: their texts are long. */
  stacked?: boolean;
  onBackPress?: () => void;
}

/** The app's dialog: asks, tells or warns. Its handlers hide it by clearing `valid`. */
export const ModalComponent = ({
  valid = false,
  isVisible = false,
  icon,
  heading,
  body_1,
  onTrack,
  body_2,
  color = false,
  children,
  button_text_1,
  cancel,
  testID_1 = button_text_1,
  button_text_2,
  continue: proceed,
  testID_2 = button_text_2,
  isRed = false,
  colors,
  loader = false,
  stacked = false,
  onBackPress,
}: ModalComponentProps) => (
  <BottomSheet
    visible={valid || isVisible}
    onBack={onBackPress}
    // The focus comes to a button: without the texts nobody would hear what it answers.
    label={[heading, body_1, body_2].filter((words) => typeof words === 'string').join(' ')}
  >
    <View ph={16} pt={28} pb={28} style={styles.content}>
      {/* Only a long text on a small phone scrolls. */}
      <View scroll style={styles.text} cStyle={styles.whole}>
        {icon && (
          <View mb={16} as="flex-start">
            {icon}
          </View>
        )}
        {heading ? (
          <Text role="heading" c={Colors.WHITE_WHITE_1} lh={29} style={styles.heading}>
            {heading}
          </Text>
        ) : null}
        {body_1 ? (
          <Text style={styles.body} role={onTrack && 'button'} onPress={onTrack}>
            {body_1}
          </Text>
        ) : null}
        {body_2 ? <Text style={[styles.body, styles.second, color && styles.blue]}>{body_2}</Text> : null}
        {children}
      </View>
      <View row={!stacked} mt={46} style={[styles.buttons, stacked && styles.stacked]}>
        {button_text_1 ? (
          <View f={stacked ? undefined : 1}>
            <View
              center
              h={52}
              ao={1}
              onPress={() => cancel?.()}
              testID={testID_1}
              style={[styles.plain, !stacked && styles.cancel]}
            >
              <Text numberOfLines={1} style={styles.label}>
                {button_text_1}
              </Text>
            </View>
          </View>
        ) : null}
        <View f={stacked ? undefined : 1}>
          <CapsuleButton
            text={button_text_2}
            onPress={() => proceed?.()}
            testID={testID_2}
            height={52}
            colors={isRed ? ['#C8515A', '#9E363E'] : colors}
            type={button_text_1 === undefined ? '' : 'popup'}
            loader={loader}
            textstyles={styles.label}
          />
        </View>
      </View>
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  content: { flexShrink: 1 },
  text: { flexGrow: 0 },
  // For the thumb around a link at the end; without this room a short text would scroll.
  whole: { paddingBottom: 8 },
  heading: Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1,
  body: {
    marginTop: 12,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 26,
    color: Colors.WHITE_WHITE_2,
  },
  second: { marginTop: 26 },
  blue: { color: 'rgba(81, 140, 240, 1)' },
  // A capsule keeps 4 free at its sides.
  buttons: { marginHorizontal: -4, gap: 4 },
  stacked: { flexDirection: 'column-reverse', gap: 12 },
  plain: { paddingHorizontal: 8 },
  cancel: {
    marginHorizontal: 4,
    borderWidth: 1,
    borderColor: '#2F3235',
    borderRadius: 32,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
  label: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});
