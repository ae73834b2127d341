import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { Picture } from './Picture';
import { SaidAloud } from './SaidAloud';
import { Text } from './Text';
import { Colors } from './theme';
import { useInsets } from './useInsets';

interface ShowErrorMessageProps {
  /** Slides the message in; false slides it out. */
  validity: boolean;
  error_text: string;
  /** The name of a picture. */
  icon?: string;
  /** A tap on the message, which lies over the screen's back button. */
  onPress?: () => void;
}

/** What is wrong with a form, over the top of the screen. */
export const ShowErrorMessage = ({ validity, error_text, icon, onPress }: ShowErrorMessageProps) => {
  const { top } = useInsets();
  const [shown] = useState(() => new Animated.Value(0));

  useEffect(() => {
    Animated.timing(shown, {
      toValue: validity ? 1 : 0,
      duration: 1000,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [shown, validity]);

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-160, 0] });
  return (
    <Animated.View
      testID="errorBox"
      role="alert"
      aria-hidden={!validity}
      onStartShouldSetResponder={() => true}
      onResponderRelease={onPress}
      style={[styles.banner, { transform: [{ translateY }] }]}
    >
      <SaidAloud words={validity ? error_text : ''} />
      <LinearGradient
        colors={['#B93B3B', '#A52A2A']}
        style={[styles.ground, { paddingTop: Math.max(36, top) }]}
      >
        {icon && <Picture name={icon} width={30} />}
        <Text style={styles.text}>{error_text}</Text>
      </LinearGradient>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  banner: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1001, elevation: 11 },
  ground: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingBottom: 16, paddingHorizontal: 20 },
  text: {
    flex: 1,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 23,
    color: Colors.WHITE_WHITE_1,
  },
});
