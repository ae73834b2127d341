import { type ReactNode, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from './Text';
import { Colors } from './theme';

interface TextShowMoreProps {
  /** May hold nested texts. */
  children?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  /** How many show before "more" is pressed. */
  lines?: number;
}

/** A text that shows its first lines, and the rest after a press. */
export const TextShowMore = ({ children, textStyle, lines = 2 }: TextShowMoreProps) => {
  const lineHeight = StyleSheet.flatten(textStyle)?.lineHeight ?? 18;
  const folded = lines * lineHeight;
  const [isOpen, setOpen] = useState(false);
  const [full, setFull] = useState(0);
  const [height] = useState(() => new Animated.Value(0));

  const measure = (measured: number) => {
    setFull(measured);
    height.setValue(isOpen ? measured : Math.min(measured, folded));
  };
  const open = () => {
    setOpen(true);
    Animated.timing(height, { toValue: full, duration: 150, useNativeDriver: false }).start();
  };

  return (
    <View style={styles.box}>
      <Animated.View style={[styles.window, { height }]}>
        {/* Out of the flow, so that it is always measured whole. */}
        <View style={styles.text} onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}>
          <Text style={textStyle}>{children}</Text>
        </View>
        {!isOpen && full > folded + lineHeight / 2 && (
          <Text testID="more" role="button" onPress={open} style={styles.more}>
            {'...   more'}
          </Text>
        )}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 1 },
  window: { overflow: 'hidden' },
  text: { position: 'absolute', top: 0, left: 0, right: 0 },
  more: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingLeft: 4,
    paddingRight: 8,
    color: Colors.WHITE_WHITE_3,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
});
