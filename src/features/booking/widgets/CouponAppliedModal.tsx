import { useEffect, useState } from 'react';
import { Animated, Easing, Modal, Platform, StyleSheet } from 'react-native';
import { getRupeeSymbol, indianRupeeComma1, inRupees } from '@/domain/money';
import { Device } from '@/ui/Device';
import { Picture } from '@/ui/Picture';
import { TapCatcher } from '@/ui/TapCatcher';
import { Colors, Text, View } from '@/ui/UiKit';

interface CouponAppliedModalProps {
  valid: boolean;
  coupon_code: string;
  /** Rupees saved. */
  coupon_discount: number;
  handleClose: () => void;
}

/** Celebrates a coupon. */
export const CouponAppliedModal = ({
  valid,
  coupon_code,
  coupon_discount,
  handleClose,
}: CouponAppliedModalProps) => (
  <Modal
    transparent
    statusBarTranslucent
    visible={valid}
    animationType="fade"
    onRequestClose={handleClose}
    accessibilityLabel={`${coupon_code} applied. You have saved ${inRupees(coupon_discount)}`}
  >
    <View f={1} center style={styles.backdrop}>
      {/* No pressable, so that the focus starts at "Close". */}
      <View
        collapsable={false}
        testID="backdrop"
        onStartShouldSetResponder={() => true}
        onResponderRelease={handleClose}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.card}>
        <View as="flex-end" testID="closeCoupon" aria-label="Close" onPress={handleClose} hitSlop={12}>
          <Picture name="close-circle-small" width={26} />
        </View>
        <Picture name="coupon-discount-card" width={56} />
        <Text mt={18} style={styles.code}>{`\`${coupon_code}\` applied`}</Text>
        <Text mt={8} style={styles.saved}>
          {'You have saved '}
          <Text style={[styles.saved, styles.symbol]}>{getRupeeSymbol()}</Text>
          {indianRupeeComma1(coupon_discount)}
        </Text>
      </View>
      {valid && <Confetti />}
      <TapCatcher />
    </View>
  </Modal>
);

/** A handful of paper that is thrown once and falls. */
const Confetti = () => {
  const [fallen] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fall = Animated.timing(fallen, {
      toValue: 1,
      delay: 300,
      duration: 2200,
      easing: Easing.out(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
    });
    fall.start();
    return () => fall.stop();
  }, []);

  const { width, height } = Device;
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      {pieces.map(({ x, drift, turn, size, color, speed }, at) => {
        const move = (outputRange: number[] | string[]) =>
          fallen.interpolate({ inputRange: [0, 0.25, 1], outputRange: outputRange as number[] });
        return (
          <Animated.View
            key={at}
            style={{
              position: 'absolute',
              left: width / 2,
              top: height / 2,
              width: size,
              height: size * 0.6,
              borderRadius: 1.5,
              backgroundColor: color,
              opacity: fallen.interpolate({ inputRange: [0, 0.05, 0.75, 1], outputRange: [0, 1, 1, 0] }),
              transform: [
                { translateX: move([0, x * width * 0.8, (x + drift) * width]) },
                { translateY: move([40, -height * 0.28 * speed, height * 0.36 * speed]) },
                { rotate: move(['0deg', `${turn / 3}deg`, `${turn}deg`]) },
              ],
            }}
          />
        );
      })}
    </View>
  );
};

const paper = ['#518CF0', '#FFBE43', '#7DB36B', '#ED4A6B', '#9B7BEA', '#E8E9ED'];

/** Spread evenly, but in no visible order. */
const pieces = Array.from({ length: 36 }, (_, at) => {
  const part = (step: number) => (at * step) % 1;
  return {
    x: part(0.618) - 0.5,
    drift: (part(0.377) - 0.5) * 0.2,
    turn: 360 + 720 * part(0.731),
    size: 7 + 6 * part(0.453),
    speed: 0.6 + 0.6 * part(0.289),
    color: paper[at % paper.length],
  };
});

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(24,26,28,0.9)' },
  card: {
    width: '76%',
    paddingHorizontal: 16,
    paddingTop: 14,
    paddingBottom: 32,
    alignItems: 'center',
    borderRadius: 24,
    borderWidth: 1,
    borderColor: '#22355A',
    backgroundColor: '#111B2E',
  },
  code: {
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    color: Colors.WHITE_2_5,
  },
  saved: {
    fontFamily: 'Nexa-TextBold',
    fontSize: 19,
    lineHeight: 26,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_1,
  },
  symbol: { fontFamily: 'Nexa-TextRegular' },
});
