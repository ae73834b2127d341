import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { callToAction } from './gradient';
import { Picture } from './Picture';
import { Colors, Text, View } from './UiKit';

interface NextButtonProps {
  /** Otherwise it is grey and does not respond. */
  ready: boolean;
  /** A tick in place of the arrow, where something is saved. */
  saves?: boolean;
  onPress: () => void;
  /** The face's. */
  testID?: string;
}

/** The round arrow that leads to the next step. */
export const NextButton = ({
  ready,
  saves,
  onPress,
  testID = ready ? 'nextButton' : undefined,
}: NextButtonProps) => (
  <View
    onPress={onPress}
    disabled={!ready}
    testID={ready ? 'submit' : 'disabled-submit'}
    aria-label={saves ? 'Save' : 'Next'}
    aria-disabled={!ready}
    style={[styles.button, ready && styles.shining]}
  >
    <LinearGradient
      testID={testID}
      colors={ready ? callToAction : [Colors.DARK_GREY, Colors.DARK_GREY]}
      style={styles.face}
    >
      <Picture
        name={saves ? 'tick' : ready ? 'next-button-white' : 'front-button-grey1'}
        width={24}
        tint={saves && !ready ? Colors.WHITE_WHITE_3 : undefined}
      />
    </LinearGradient>
  </View>
);

interface NextLineProps extends NextButtonProps {
  /** Text, which may hold links. */
  note?: ReactNode;
}

/** The bottom of a step: a short note at the left, the arrow at the right. */
export const NextLine = ({ note, ...button }: NextLineProps) => (
  <View row ai="center" style={styles.line}>
    <Text style={styles.note}>{note}</Text>
    <NextButton {...button} />
  </View>
);

const size = 50;

const styles = StyleSheet.create({
  line: { gap: 24 },
  note: { flex: 1, fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
  button: { width: size, height: size, borderRadius: size / 2 },
  shining: { boxShadow: '0 6px 20px rgba(43, 105, 214, 0.45)' },
  face: { flex: 1, borderRadius: size / 2, alignItems: 'center', justifyContent: 'center' },
});
