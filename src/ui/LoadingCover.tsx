import { ActivityIndicator, StyleSheet } from 'react-native';
import { Colors } from './theme';
import { View } from './View';

/** Lies over a screen while it waits, and takes all touches. */
export const LoadingCover = () => (
  <View center style={styles.cover} testID="loader" accessibilityLabel="loader">
    <ActivityIndicator size="large" color={Colors.WHITE_WHITE_1} />
  </View>
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1000, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
