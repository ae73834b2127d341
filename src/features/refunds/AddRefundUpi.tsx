/*
 * Lets a player add a UPI id and then returns them to the choice of a credit method. The id is
 * sent as an action; success leads on, while a known refusal opens a dialog and any other is shown
 * as a short message. The parameters this screen was opened with are passed on, so the choice goes
 * on where it was left.
 */
import { useState } from 'react';
import { back, go, thisScreen, useParams } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { useAppDispatch } from '@/store/hooks';
import { AboveKeyboard } from '@/ui/AboveKeyboard';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { ModalComponent } from '@/ui/ModalComponent';
import { Colors, View } from '@/ui/UiKit';
import { UpiForm } from '@/ui/UpiForm';
import { useTask } from '@/ui/useTask';
import { addUpi, alreadyAdded } from './actions';

interface Problem {
  heading: string;
  text: string;
}

/** A UPI id of the player for refunds. Whoever opened this finds it chosen. */
const AddRefundUpi = () => {
  const opener = useParams('AddRefundUpi');
  const dispatch = useAppDispatch();
  const [problem, setProblem] = useState<Problem>();
  const { isBusy, run } = useTask();

  const add = (address: string) =>
    run(async () => {
      // Taken before the wait, to remember this very screen. If the player has gone elsewhere by
      // the time the answer comes, it is dropped, and they are neither moved nor shown a dialog.
      const isStillOpen = thisScreen();
      const answer = await dispatch(addUpi(address));
      if (!isStillOpen()) return undefined;
      if (answer.ok) go('PickCreditMethod', { ...opener, newUpiAdded: true });
      else if (answer.message === alreadyAdded)
        setProblem({ heading: 'Upi exists', text: `${address} this upi is already added` });
      else if (answer.message === 'Details invalid')
        setProblem({ heading: 'Invalid VPA', text: 'Please enter a valid UPI ID' });
      else say(answer.message);
      return undefined;
    });
  // Clearing the problem is what hides the dialog, for its button and for the back key.
  const close = () => setProblem(undefined);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Add new UPI ID" onPress={() => back()} />
      <AboveKeyboard>
        <UpiForm button="Add" onSubmit={add} loader={isBusy} />
      </AboveKeyboard>
      <ModalComponent
        valid={problem !== undefined}
        heading={problem?.heading}
        body_1={problem?.text}
        button_text_2="Ok"
        continue={close}
        onBackPress={close}
      />
    </View>
  );
};

export default AddRefundUpi;
