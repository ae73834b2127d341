import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { fadingGround } from './gradient';
import { useInsets } from './useInsets';

interface FadingFootProps {
  children: ReactNode;
  /** Below the content, beside the room for the phone's own bar. */
  below?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Lies over the lower end of a screen, whose content fades out beneath it. */
export const FadingFoot = ({ children, below = 12, style, testID }: FadingFootProps) => {
  const { bottom } = useInsets();
  return (
    <LinearGradient
      colors={fadingGround}
      locations={[0.38, 0.68, 0.8, 0.98]}
      start={{ x: 0, y: 1 }}
      end={{ x: 0, y: 0 }}
      style={[styles.foot, { paddingBottom: Math.max(bottom, 16) + below }, style]}
      pointerEvents="box-none"
      testID={testID}
    >
      {children}
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  foot: { position: 'absolute', bottom: 0, left: 0, right: 0, paddingHorizontal: 12 },
});
