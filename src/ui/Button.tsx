import { LinearGradient } from 'expo-linear-gradient';
import { type ColorValue, StyleSheet } from 'react-native';
import type { Gradient } from './gradient';
import { Picture } from './Picture';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View, type ViewProps } from './View';

interface ButtonProps
  extends Pick<
    ViewProps,
    'onPress' | 'mt' | 'mb' | 'mr' | 'style' | 'bg' | 'animate' | 'disabled' | 'testID' | 'aria-label'
  > {
  text?: string | null;
  h?: number;
  w?: ViewProps['w'];
  /** The outlined look, without a gradient. */
  actionActive?: boolean;
  gc?: Gradient | null | false;
  /** Colour of the label and of what follows it. */
  tc?: ColorValue;
  showArrow?: boolean;
  /** Name of a picture after the label, in place of the arrow. */
  icon?: string | null;
  btnSize?: number;
  /** Name of a larger picture between the label and that, in its own colours. */
  lottiePath?: string | null;
}

/** The kit's small pill. */
export const Button = ({
  text,
  h = 35,
  w = 89,
  style,
  actionActive = false,
  gc = ['rgb(65, 71, 77)', 'rgb(25, 28, 31)'],
  bg = 'transparent',
  tc = Colors.WHITE_WHITE_1,
  showArrow = false,
  icon,
  btnSize = 14,
  lottiePath,
  testID = text || undefined,
  ...box
}: ButtonProps) => (
  <View
    row
    center
    h={h}
    w={w}
    ph={8}
    br={h / 2}
    bg={bg}
    bw={actionActive && 1}
    bc={Colors.BUTTON_BUTTON_GREY}
    style={[{ overflow: 'hidden' }, style]}
    testID={testID}
    {...box}
  >
    {!actionActive && (
      <LinearGradient
        colors={gc || ['#191C1F', '#191C1F']}
        start={{ x: 0, y: -0.38 }}
        end={{ x: 0, y: 1.14 }}
        style={StyleSheet.absoluteFill}
      />
    )}
    {text != null && (
      <Text
        pl={2}
        numberOfLines={1}
        style={[
          { flexShrink: 1 },
          showArrow ? Typo.SUB_NEXA_REGULAR_16 : Typo.BUTTON_NEXA_BOLD_15,
          { color: tc },
        ]}
      >
        {text}
      </Text>
    )}
    {lottiePath && (
      <View ml={2} mr={-2}>
        <Picture name={lottiePath} width={34} />
      </View>
    )}
    {(icon || showArrow) && (
      <View ml={text != null && 8}>
        <Picture name={icon || 'front-button-white'} width={btnSize} tint={String(tc)} />
      </View>
    )}
  </View>
);
