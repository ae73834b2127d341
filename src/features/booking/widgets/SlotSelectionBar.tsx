import { StyleSheet } from 'react-native';
import { SlideInDown, SlideOutDown } from 'react-native-reanimated';
import { india, type Time } from '@/domain/time';
import { ReducedPrice } from '@/features/checkout/widgets/ReducedPrice';
import { AnimatedView } from '@/ui/AnimatedView';
import { ForwardButton } from '@/ui/ForwardButton';
import { Colors, Text, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';

interface SlotSelectionBarProps {
  /** "6 PM - 7 PM". */
  timeSelected: string;
  price?: number;
  discountedPrice?: number;
  /** In place of the price. */
  date?: Time;
  handleBooking: () => void;
  loader?: boolean;
}

/** What is picked, and the way on. */
export const SlotSelectionBar = ({
  timeSelected,
  price = 0,
  discountedPrice = price,
  date,
  handleBooking,
  loader,
}: SlotSelectionBarProps) => {
  const { bottom } = useInsets();
  return (
    <AnimatedView
      entering={SlideInDown.duration(250)}
      exiting={SlideOutDown.duration(250)}
      style={[styles.bar, { paddingBottom: bottom, height: selectionBarHeight + bottom }]}
    >
      <View accessible aria-live="polite" f={1} mr={12}>
        {date ? (
          <Text style={styles.date}>{india(date).format('Do, MMM')}</Text>
        ) : (
          <ReducedPrice
            size={20}
            price={discountedPrice}
            before={discountedPrice === price ? undefined : price}
          />
        )}
        <Text numberOfLines={1} style={[styles.time, Boolean(date) && styles.alone]}>
          {timeSelected.toLowerCase()}
        </Text>
      </View>
      <ForwardButton
        text="Next"
        height={44}
        onPress={handleBooking}
        loader={loader}
        testID="bookoing-next-button"
      />
    </AnimatedView>
  );
};

export const selectionBarHeight = 84;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Colors.SEPERATOR_SEPERATOR,
    backgroundColor: '#131416',
  },
  date: { fontFamily: 'Nexa-TextExtraBold', fontSize: 20, lineHeight: 26, color: Colors.WHITE_WHITE_1 },
  time: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
  alone: { fontFamily: 'Nexa-TextBold', color: Colors.WHITE_WHITE_1 },
});
