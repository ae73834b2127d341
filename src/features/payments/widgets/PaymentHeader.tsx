import { inRupees } from '@/domain/money';
import { HeaderBand } from '@/ui/HeaderBand';
import { asWayBack } from '@/ui/lastPress';
import { Picture } from '@/ui/Picture';
import { Timer } from '@/ui/Timer';
import { Colors, Text, View } from '@/ui/UiKit';

interface PaymentHeaderProps {
  heading: string;
  backAction: () => void;
  /** Rupees to pay. */
  price?: number;
  /** Whether the hold is counted down. */
  timer?: boolean;
}

/** Over the screens on which one pays: what is due, and how long its hold lasts. */
export const PaymentHeader = ({ heading, backAction, price, timer = true }: PaymentHeaderProps) => (
  <HeaderBand>
    <View testID="back" aria-label="Back" onPress={asWayBack(backAction)} hitSlop={12}>
      <Picture name="back-button-new" width={24} />
    </View>
    <View f={1}>
      <Text role="heading" numberOfLines={1} ff="Nexa-Bold" fs={18} lh={24} c={Colors.WHITE_WHITE_1}>
        {heading}
      </Text>
      {price !== undefined && (
        <Text testID="payment-price" ff="Nexa-TextBold" fs={14} lh={18} c={Colors.WHITE_WHITE_2}>
          {inRupees(price)}
        </Text>
      )}
    </View>
    {timer && <Timer />}
  </HeaderBand>
);
