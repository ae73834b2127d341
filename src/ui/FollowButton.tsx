import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  Easing,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { Text } from './Text';
import { Colors } from './theme';

interface FollowButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  text?: string;
  /** Whom it follows or invites. Else all buttons of a list would sound alike. */
  of: string;
  /** In place of the text. */
  children?: ReactNode;
  /** An outline in place of the filled pill. Without it "Following" and "Requested" have one. */
  outlined?: boolean;
  colors: readonly [string, string];
  loading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Its filling is two halves that slide apart once the player is followed. The screen decides on the text. */
export const FollowButton = ({
  text = 'Follow',
  of,
  children = <Text style={styles.text}>{text}</Text>,
  outlined = text === 'Following' || text === 'Requested',
  colors,
  loading = false,
  containerStyle,
  ...pressable
}: FollowButtonProps) => {
  const [apart] = useState(() => new Animated.Value(outlined ? 1 : 0));
  const touched = useRef(false);

  useEffect(() => {
    Animated.timing(apart, {
      toValue: outlined ? 1 : 0,
      // A row that a list fills with another player changes at once.
      duration: touched.current ? 200 : 0,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [apart, outlined]);

  const half = (side: -1 | 1) => ({
    transform: [{ translateX: apart.interpolate({ inputRange: [0, 1], outputRange: [0, side * 100] }) }],
  });
  return (
    <Pressable
      role="button"
      aria-label={`${text} ${of}`}
      disabled={loading}
      {...pressable}
      onPressIn={(event) => {
        touched.current = true;
        pressable.onPressIn?.(event);
      }}
      style={({ pressed }) => [
        styles.pill,
        outlined && styles.outlined,
        containerStyle,
        pressed && styles.pressed,
      ]}
    >
      <Animated.View style={[styles.half, styles.left, half(-1)]}>
        <LinearGradient colors={colors} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View style={[styles.half, styles.right, half(1)]}>
        <LinearGradient colors={colors} style={StyleSheet.absoluteFill} />
      </Animated.View>
      {loading ? <ActivityIndicator size={20} color={Colors.WHITE_WHITE_1} /> : children}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  pill: {
    width: 100,
    height: 36,
    borderRadius: 18,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  outlined: { borderWidth: 1, borderColor: Colors.BUTTON_BUTTON_GREY },
  pressed: { opacity: 0.9, transform: [{ translateY: 3 }] },
  // They overlap a little: on some screens the middle lies between two dots.
  half: { position: 'absolute', top: 0, bottom: 0, width: '52%' },
  left: { left: 0 },
  right: { right: 0 },
  text: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 18, color: Colors.WHITE_WHITE_1 },
});
