import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { Picture } from './Picture';

export const buttonType = Object.freeze({ default: 'default', outline: 'outline' });

interface AButtonProps extends Omit<PressableProps, 'children' | 'style'> {
  text?: string;
  type?: 'default' | 'outline';
  /** Names of pictures. */
  leftIcon?: string;
  rightIcon?: string;
  /** Takes the place of the button's own look. */
  style?: StyleProp<ViewStyle>;
}

/** A plain button as wide as its screen, filled or outlined. */
export const AButton = ({
  text = '',
  type = buttonType.default,
  leftIcon,
  rightIcon,
  testID = text || undefined,
  ...pressable
}: AButtonProps) => (
  <Pressable
    role="button"
    testID={testID}
    style={[styles.container, type === 'outline' ? styles.outline : styles.default]}
    {...pressable}
  >
    {leftIcon && (
      <View style={styles.image}>
        <Picture name={leftIcon} width={23} />
      </View>
    )}
    <Text style={styles.text}>{text}</Text>
    {rightIcon && (
      <View style={[styles.image, { marginTop: 1 }]}>
        <Picture name={rightIcon} width={18} />
      </View>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: 60,
    borderRadius: 10,
  },
  default: { backgroundColor: '#141A25' },
  outline: { borderWidth: 1, borderColor: '#272A2E' },
  text: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: 'white' },
  image: { marginHorizontal: 10 },
});
