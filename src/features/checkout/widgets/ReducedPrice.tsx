import { StyleSheet } from 'react-native';
import { inRupees } from '@/domain/money';
import { Colors, Text, View } from '@/ui/UiKit';

interface ReducedPriceProps {
  price: number;
  /** Struck through; left out where nothing has lowered it. */
  before?: number;
  size?: number;
  testID?: string;
}

export const ReducedPrice = ({ price, before, size = 22, testID }: ReducedPriceProps) => (
  <View row ai="center" style={{ gap: 8 }}>
    <Text testID={testID} ff="Nexa-TextExtraBold" fs={size} lh={size + 6} c={Colors.WHITE_WHITE_1}>
      {inRupees(price)}
    </Text>
    {before !== undefined && (
      <Text says={`was ${inRupees(before)}`} style={styles.before}>
        {inRupees(before)}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  before: {
    fontFamily: 'Nexa-TextRegular',
    fontSize: 15,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_3,
    textDecorationLine: 'line-through',
  },
});
