import { useEffect, useRef } from 'react';
import { ActivityIndicator, type View as NativeView, Platform, StyleSheet } from 'react-native';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

/** Lies over a screen while it waits, and takes all touches. */
export const LoadingCover = ({ text }: { text?: string }) => {
  const cover = useRef<NativeView & HTMLElement>(null);
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    // The keyboard reaches what lies below, and must not press it either.
    const takeKey = (event: KeyboardEvent) => {
      const { key, target } = event;
      const isPress = (key === 'Enter' || key === ' ') && target instanceof Element;
      if (!isPress || target.matches('input, textarea')) return;
      const { x, y, width, height } = target.getBoundingClientRect();
      const top = document.elementFromPoint(x + width / 2, y + height / 2);
      if (!cover.current?.contains(top)) return;
      event.preventDefault();
      event.stopPropagation();
    };
    addEventListener('keydown', takeKey, true);
    return () => removeEventListener('keydown', takeKey, true);
  }, []);

  return (
    <View ref={cover} center style={styles.cover} testID="loader">
      <ActivityIndicator accessibilityLabel="Loading" size="large" color={Colors.WHITE_WHITE_1} />
      {text && (
        <Text role="status" mt={20} style={styles.text}>
          {text}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1000, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  // What lies below would shine through.
  text: {
    ...Typo.HEADLINEE_NEXA_BOLD_16,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderRadius: 24,
    overflow: 'hidden',
    color: Colors.WHITE_WHITE_1,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
});
