import { StyleSheet } from 'react-native';
import { SlideInDown } from 'react-native-reanimated';
import { inRupees } from '@/domain/money';
import { AnimatedView } from '@/ui/AnimatedView';
import { Device } from '@/ui/Device';
import { Picture } from '@/ui/Picture';
import { Colors, Text } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';
import { selectionBarHeight } from './SlotSelectionBar';

interface OfferSavingsBarProps {
  saving: number;
  isSpecial: boolean;
}

/** Lies on the bar with the price. */
export const OfferSavingsBar = ({ saving, isSpecial }: OfferSavingsBarProps) => {
  const { bottom } = useInsets();
  // The sum stands at the end, and must not be cut off.
  const text = [styles.text, Device.width < 340 && styles.small];
  return (
    <AnimatedView
      entering={SlideInDown.duration(250)}
      testID="offerApplied"
      style={[styles.bar, { bottom: selectionBarHeight + bottom }]}
    >
      <Picture name={isSpecial ? 'special-offer' : 'Offer1'} width={20} />
      <Text numberOfLines={1} style={text}>
        {isSpecial ? 'Special offer applied!' : 'Offer applied!'} You are saving{' '}
        <Text style={[text, styles.saving]}>{inRupees(Math.round(saving))}</Text>
      </Text>
    </AnimatedView>
  );
};

export const savingsBarHeight = 40;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: savingsBarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    gap: 10,
    backgroundColor: '#12213D',
  },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
  small: { fontSize: 12 },
  saving: { fontFamily: 'Nexa-TextExtraBold', color: Colors.WHITE_WHITE_1 },
});
