import { ForwardButton } from '@/ui/ForwardButton';
import type { Gradient } from '@/ui/gradient';
import { Colors, Text, View } from '@/ui/UiKit';
import { ReducedPrice } from './ReducedPrice';

interface PayBarProps {
  /** What is paid. */
  label: string;
  cart: { price: number; total: number };
  coinApplied: boolean;
  colors?: Gradient;
  loading: boolean;
  onPay: () => void;
}

/** The end of a cart: what is to pay after coins, and the way there. */
export const PayBar = ({ label, cart, coinApplied, colors, loading, onPay }: PayBarProps) => (
  <View row ai="center" style={{ gap: 12 }}>
    <View f={1}>
      <Text ff="Nexa-TextRegular" fs={13} lh={18} c={Colors.WHITE_WHITE_3}>
        {label}
      </Text>
      <View mt={6}>
        <ReducedPrice testID="toPayValue" price={cart.price} before={coinApplied ? cart.total : undefined} />
      </View>
    </View>
    <ForwardButton text="Pay" onPress={onPay} colors={colors} loader={loading} testID="payButton" />
  </View>
);
