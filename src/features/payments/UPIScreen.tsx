/*
 * Checks a UPI id first and pays only if it turns out to exist. The form hands the id to
 * verifyAndPay, which runs as a task; while that is busy a cover lies over the screen. A wrong id
 * opens a popup, and a check that failed is told in a short message, so the two don't look alike.
 */
import { use, useState } from 'react';
import { thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { useAppDispatch } from '@/store/hooks';
import { JuspayContext } from '@/ui/JuspayContext';
import { LoadingCover } from '@/ui/LoadingCover';
import { ModalComponent } from '@/ui/ModalComponent';
import { SaveChoice } from '@/ui/SaveChoice';
import { Colors, Text } from '@/ui/UiKit';
import { UpiForm } from '@/ui/UpiForm';
import { useTask } from '@/ui/useTask';
import { verifyVpa } from './requests';
import { upiCollect } from './sdk';
import { pay } from './session';
import { useOwnPurchase } from './useOwnPurchase';
import { PaymentFrame } from './widgets/PaymentFrame';

/** Pays by asking the owner of a UPI id for the money. */
const UPIScreen = () => {
  const dispatch = useAppDispatch();
  const { jusPayUser } = use(JuspayContext);
  const own = useOwnPurchase();
  const [isSaved, setSaved] = useState(true);
  const [isWrong, setWrong] = useState(false);
  const checking = useTask();

  const verifyAndPay = (vpa: string) =>
    checking.run(async () => {
      // The check is made in the name of the session's payment user, so without one nothing is
      // sent.
      if (!jusPayUser) return;
      // Must be taken before the wait, while this screen is surely the one meant.
      const isStillOpen = thisScreen();
      const answer = await verifyVpa(vpa, jusPayUser);
      // Whoever has left during the check must not be charged or shown a message on another
      // screen.
      if (!isStillOpen()) return;
      // An ok answer only says that the check worked; its data says whether the id is valid. Both
      // are needed to pay.
      if (answer.ok && answer.data) dispatch(pay(upiCollect(vpa), isSaved));
      else if (answer.ok) setWrong(true);
      else say(answer.message);
    });

  return (
    <PaymentFrame heading="Add new UPI ID" price={own?.order.price}>
      <UpiForm button="Verify and Pay" onSubmit={verifyAndPay}>
        <SaveChoice isSaved={isSaved} onChange={setSaved} testID="save-upi">
          <Text ff="Nexa-TextRegular" fs={15} lh={22} c={Colors.WHITE_WHITE_2}>
            Securely save VPA for future use
          </Text>
        </SaveChoice>
      </UpiForm>
      {/* Nothing is paid yet: the header stays free to go back. */}
      {checking.isBusy && <LoadingCover />}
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
