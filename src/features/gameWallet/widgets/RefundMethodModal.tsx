import { type ComponentProps, useState } from 'react';
import type { CreditMethodId } from '@/domain/refunds';
import { VeskCoinCard } from '@/features/refunds/widgets/MethodCards';
import { SourceMethodItem } from '@/features/refunds/widgets/MethodRows';
import { push } from '@/platform/navigation';
import { ModalComponent } from '@/ui/ModalComponent';
import { moneyText } from '@/ui/moneyText';
import { Text, View } from '@/ui/UiKit';

type RefundMethodModalProps = Omit<ComponentProps<typeof ModalComponent>, 'children'>;

/** Waits for a use. Asks whether money goes back to its source or comes as coins. */
export const RefundMethodModal = (sheet: RefundMethodModalProps) => {
  const [method, setMethod] = useState<CreditMethodId>('source');
  return (
    <ModalComponent {...sheet}>
      <View mt={24} style={{ gap: 16 }}>
        <SourceMethodItem selected={method === 'source'} onClick={() => setMethod('source')} />
        <VeskCoinCard selected={method === 'veskcoins'} onClick={() => setMethod('veskcoins')} />
        <View
          as="flex-start"
          hitSlop={8}
          testID="Other credit methods"
          onPress={() => push('PickCreditMethod', { from: 'settings' })}
        >
          <Text style={moneyText.subTitleUnderlined}>Other credit methods</Text>
        </View>
      </View>
    </ModalComponent>
  );
};
