/*
 * Draws the refund ways it is given, in their order, and reports presses to its parent without
 * keeping a selection of its own. The link to further methods, with its hint, appears only while
 * the choice is open.
 */
import type { CreditMethodId } from '@/domain/refunds';
import { MethodItem } from '@/features/refunds/widgets/MethodRows';
import { Divider } from '@/ui/Divider';
import { moneyText } from '@/ui/moneyText';
import { Text, View } from '@/ui/UiKit';
import type { RefundChoice } from '../rules';

interface RefundMethodProps {
  choice: RefundChoice;
  /**
   * Compared with each way in turn, so when it is undefined, or a way that isn't on offer, no row
   * is marked.
   */
  selected?: CreditMethodId;
  onChoose: (method: CreditMethodId) => void;
  onOthers: () => void;
}

/** Asks the host where their refund goes. */
export const RefundMethod = ({ choice, selected, onChoose, onOthers }: RefundMethodProps) => (
  <View style={{ gap: 16 }}>
    <Divider />
    <Text role="heading" mt={12} style={moneyText.heading}>
      Pick a Refund Method
    </Text>
    <Text style={moneyText.itemSubtitle}>{choice.text}</Text>
    {choice.ways.map((way) => (
      <MethodItem key={way} method={way} selected={way === selected} onClick={() => onChoose(way)} />
    ))}
    {choice.isOpen && (
      <View style={{ gap: 6 }}>
        <View as="flex-start" hitSlop={8} testID="Other credit methods" onPress={onOthers}>
          <Text style={moneyText.subTitleUnderlined}>Other credit methods</Text>
        </View>
        <Text style={moneyText.itemSubtitle}>
          Select a different credit method for faster in-account refunds.
        </Text>
      </View>
    )}
  </View>
);
