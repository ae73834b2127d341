import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type ColorValue,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { callToAction, type Gradient } from './gradient';
import { IconText } from './IconText';
import { Colors } from './theme';

export interface ButtonProps extends Omit<PressableProps, 'children' | 'style'> {
  text?: string;
  /** Top to bottom; the lip has the last one's colour. */
  colors?: Gradient;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  textstyles?: StyleProp<TextStyle>;
  height?: number;
  /** Outline of the face. */
  borderColor?: ColorValue;
  /** "popup" stands in a sheet, on a narrower lip. */
  type?: 'popup' | '';
  style?: StyleProp<ViewStyle>;
}

interface PressDownButtonProps extends ButtonProps {
  loading?: boolean;
  spinnerColor?: ColorValue;
  faceStyle?: ViewStyle;
}

/** The face lies on a coloured lip and sinks onto it while it is pressed. */
export const PressDownButton = ({
  text,
  leftIcon,
  rightIcon,
  textstyles,
  height = 33,
  borderColor,
  type,
  colors = callToAction,
  loading = false,
  spinnerColor = Colors.WHITE_WHITE_1,
  faceStyle,
  disabled,
  testID = text || undefined,
  style,
  ...pressable
}: PressDownButtonProps) => (
  <Pressable
    role="button"
    testID={testID}
    // The spinner has no words.
    aria-label={text || undefined}
    aria-busy={loading}
    {...pressable}
    disabled={disabled || loading}
    style={[styles.area, style]}
  >
    {({ pressed }) => (
      <>
        <View
          style={[
            styles.lip,
            { height, width: type === 'popup' ? '94%' : '97%', backgroundColor: colors.at(-1) },
          ]}
        />
        <LinearGradient
          colors={colors}
          style={[
            styles.face,
            { height, borderColor: borderColor || 'transparent' },
            faceStyle,
            pressed && styles.pressed,
          ]}
        >
          {loading ? (
            <ActivityIndicator size="small" color={spinnerColor} />
          ) : (
            <IconText text={text} leftIcon={leftIcon} rightIcon={rightIcon} textstyles={textstyles} />
          )}
        </LinearGradient>
      </>
    )}
  </Pressable>
);

const sink = 2.2;

const styles = StyleSheet.create({
  // Gives the keyboard's focus its shape.
  area: { borderRadius: 30 },
  lip: { position: 'absolute', top: sink, alignSelf: 'center', borderRadius: 30, opacity: 0.7 },
  face: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 30,
  },
  pressed: { opacity: 0.9, transform: [{ translateY: sink }] },
});
