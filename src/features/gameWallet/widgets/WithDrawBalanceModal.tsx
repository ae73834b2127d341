import { bookingHost } from '@/domain/games';
import { indianRupeeComma1 } from '@/domain/money';
import { MethodItem } from '@/features/refunds/widgets/MethodRows';
import { push } from '@/platform/navigation';
import { ModalComponent } from '@/ui/ModalComponent';
import { moneyText } from '@/ui/moneyText';
import { Text, View } from '@/ui/UiKit';
import type { SettledGame } from '../rules';
import { useHostMethod } from '../useHostMethod';

interface WithDrawBalanceModalProps extends SettledGame {
  show: boolean;
  close: () => void;
  onContinue: () => void;
  /** Rupees. */
  price: number;
}

/** Asks before a host's money leaves the game's wallet. Where it goes is up to whoever booked the slot. */
export const WithDrawBalanceModal = ({
  show,
  close,
  onContinue,
  price,
  ...settled
}: WithDrawBalanceModalProps) => {
  const { isOwn, hasSource, method } = useHostMethod(settled);
  const { game } = settled;
  const pick = () => {
    close();
    push('PickCreditMethod', { gameId: game._id, showSource: hasSource, withDraw: true });
  };
  const amount = `You're about to withdraw ₹ ${indianRupeeComma1(price.toFixed(2))}.`;
  const goal = !isOwn
    ? `The amount will be sent to ${bookingHost(game)?.handle ?? 'the host'}, who has booked the slot.`
    : method
      ? 'The amount will be sent to the selected credit method:'
      : 'Pick a credit method first.';
  const canSend = !isOwn || method !== undefined;
  return (
    <ModalComponent
      valid={show}
      heading="Withdraw balance?"
      body_1={`${amount} ${goal}`}
      body_2="Note: Payments made with Vesk Coins will be refunded as Vesk Coins."
      button_text_1="Cancel"
      cancel={close}
      button_text_2={canSend ? 'Withdraw' : 'Pick a method'}
      continue={canSend ? onContinue : pick}
      onBackPress={close}
    >
      {method && (
        <View mt={24} style={{ gap: 16 }}>
          <MethodItem method={method} selected disabled />
          <View as="flex-start" hitSlop={8} testID="Other methods" onPress={pick}>
            <Text style={moneyText.subTitleUnderlined}>Other methods</Text>
          </View>
        </View>
      )}
    </ModalComponent>
  );
};
