import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StatusBar, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Device } from './Device';
import { HeaderFade } from './HeaderFade';
import { useInsets } from './useInsets';
import { View } from './View';

interface HeaderBandProps {
  /** In one row. */
  children?: ReactNode;
  /** Dims the status bar while a sheet covers the screen. */
  dimmed?: boolean;
  colors?: readonly [string, string, string];
  style?: StyleProp<ViewStyle>;
}

/** The coloured ground of the headers. What scrolls below it fades out. */
export const HeaderBand = ({ children, dimmed, colors = blueToGround, style }: HeaderBandProps) => {
  const top = Math.max(44, useInsets().top);
  return (
    <View h={Math.max(headerHeight(), top + rowHeight)} style={[styles.header, style]}>
      <StatusBar
        translucent
        barStyle="light-content"
        backgroundColor={dimmed ? 'rgba(24,26,28,0.75)' : 'transparent'}
      />
      <LinearGradient
        colors={colors}
        locations={[0, 0.6, 1]}
        start={{ x: 0, y: -0.1 }}
        end={{ x: 0, y: 0.95 }}
        style={StyleSheet.absoluteFill}
      />
      <View row style={[styles.row, { marginTop: top }]}>
        {children}
      </View>
      <HeaderFade />
    </View>
  );
};

const blueToGround = ['rgba(7, 69, 186, 0.9)', 'rgba(11, 27, 57, 1)', 'rgba(12, 12, 13, 1)'] as const;

const rowHeight = 36;

const headerHeight = () => Device.height * 0.12 + (Device.width <= 360 ? 20 : 5);

const styles = StyleSheet.create({
  header: { width: '100%', zIndex: 1 },
  row: {
    height: rowHeight,
    // The arrow has some room of its own: its tip lines up with the page below.
    paddingLeft: 13,
    paddingRight: 16,
    alignItems: 'center',
    gap: 12,
  },
});
