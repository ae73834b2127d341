import { use, useState } from 'react';
import { thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { useAppDispatch } from '@/store/hooks';
import { JuspayContext } from '@/ui/JuspayContext';
import { ModalComponent } from '@/ui/ModalComponent';
import { Colors, Text } from '@/ui/UiKit';
import { cartLoading } from './actions';
import { verifyVpa } from './requests';
import { upiCollect } from './sdk';
import { pay } from './session';
import { useOwnPurchase } from './useOwnPurchase';
import { PaymentFrame } from './widgets/PaymentFrame';
import { SaveChoice } from './widgets/SaveChoice';
import { UpiForm } from './widgets/UpiForm';

/** Pays by asking the owner of a UPI id for the money. */
const UPIScreen = () => {
  const dispatch = useAppDispatch();
  const { jusPayUser } = use(JuspayContext);
  const own = useOwnPurchase();
  const [isSaved, setSaved] = useState(true);
  const [isWrong, setWrong] = useState(false);

  const verifyAndPay = async (vpa: string) => {
    if (!jusPayUser) return;
    const isStillOpen = thisScreen();
    dispatch(cartLoading(true));
    const answer = await verifyVpa(vpa, jusPayUser);
    dispatch(cartLoading(false));
    if (!isStillOpen()) return;
    if (answer.ok && answer.data) return dispatch(pay(upiCollect(vpa), isSaved));
    if (answer.ok) setWrong(true);
    else say(answer.message);
  };

  return (
    <PaymentFrame heading="Add new UPI ID" price={own?.order.price}>
      <UpiForm button="Verify and Pay" onSubmit={verifyAndPay}>
        <SaveChoice isSaved={isSaved} onChange={setSaved} testID="save-upi">
          <Text ff="Nexa-TextRegular" fs={15} lh={22} c={Colors.WHITE_WHITE_2}>
            Securely save VPA for future use
          </Text>
        </SaveChoice>
      </UpiForm>
      <ModalComponent
        valid={isWrong}
        heading="Invalid Vpa"
        body_1="Please enter a valid Upi Id"
        button_text_2="Ok"
        continue={() => setWrong(false)}
        onBackPress={() => setWrong(false)}
      />
    </PaymentFrame>
  );
};

export default UPIScreen;
