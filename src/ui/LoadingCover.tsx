import { ActivityIndicator, StyleSheet } from 'react-native';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

/** Lies over a screen while it waits, and takes all touches. */
export const LoadingCover = ({ text }: { text?: string }) => (
  <View center style={styles.cover} testID="loader">
    <ActivityIndicator accessibilityLabel="Loading" size="large" color={Colors.WHITE_WHITE_1} />
    {text && (
      <Text role="status" mt={20} style={styles.text}>
        {text}
      </Text>
    )}
  </View>
);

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
