import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ToastRecord } from '@/domain/records';
import { Picture } from './Picture';
import { SaidAloud } from './SaidAloud';
import { SlideFromTop } from './SlideFromTop';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

type Point = { x: number; y: number };

interface ToastBannerProps extends ToastRecord {
  iconStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The message over the top of the screen after something was done. Whoever shows it also takes it away. */
export const ToastBanner = ({
  icon,
  iconStyle,
  text,
  textStyle,
  subtext,
  colors = ['#054338', '#031627'],
  start = { x: 0, y: 0 },
  end = { x: 0, y: 1 },
}: ToastBannerProps) => (
  <SlideFromTop testID="toast" role="alert" style={styles.banner}>
    <SaidAloud words={[text, subtext].filter(Boolean).join('. ')} />
    <LinearGradient
      colors={colors}
      start={between(start, end, -0.38)}
      end={between(start, end, 1.14)}
      style={styles.ground}
    >
      {icon && (
        <View style={[styles.icon, iconStyle]}>
          <Picture name={icon === 'none' ? '' : icon} width={38} />
        </View>
      )}
      <View f={1}>
        {text ? <Text style={[styles.text, textStyle]}>{text}</Text> : null}
        {subtext ? <Text style={styles.subtext}>{subtext}</Text> : null}
      </View>
    </LinearGradient>
  </SlideFromTop>
);

/** The colours begin a little before the banner and end a little behind it, which softens them. */
const between = (from: Point, to: Point, part: number): Point => ({
  x: from.x + part * (to.x - from.x),
  y: from.y + part * (to.y - from.y),
});

const styles = StyleSheet.create({
  banner: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1000, elevation: 10 },
  ground: {
    minHeight: 130,
    paddingTop: 42,
    paddingBottom: 12,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
  },
  icon: { width: 38, height: 38 },
  text: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: 'rgba(255, 190, 67, 1)' },
  subtext: { fontFamily: 'Nexa-Bold', fontSize: 17, lineHeight: 23, color: Colors.WHITE_WHITE_1 },
});
