import { compareAmounts } from '@/domain/money';
import { MethodItem } from '@/features/refunds/widgets/MethodRows';
import { push } from '@/platform/navigation';
import { moneyText } from '@/ui/moneyText';
import { PageSection } from '@/ui/PageSection';
import { Text, View } from '@/ui/UiKit';
import { collectedOffline, pendingRefund, type SettledGame } from '../rules';
import { useHostMethod } from '../useHostMethod';

/** Where the refund will go that is still to come. */
export const PendingRefundMethod = (settled: SettledGame) => {
  const { game, split } = settled;
  const { isOwn, hasSource, method } = useHostMethod(settled);
  if (!isOwn || collectedOffline(split) > 0 || compareAmounts(pendingRefund(split), 0) === 0) return null;
  return (
    <PageSection heading="Refund Method">
      <Text mt={-12} style={moneyText.itemSubtitle}>
        Upcoming refunds for this game will be sent to this refund method
      </Text>
      <View mt={24} style={{ gap: 16 }}>
        {method && <MethodItem method={method} selected disabled />}
        <View
          as="flex-start"
          hitSlop={8}
          testID="Change your credit method"
          onPress={() => push('PickCreditMethod', { gameId: game._id, showSource: hasSource })}
        >
          <Text style={moneyText.subTitleUnderlined}>Change your credit method</Text>
        </View>
      </View>
    </PageSection>
  );
};
