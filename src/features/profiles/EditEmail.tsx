import { useState } from 'react';
import { isEmail } from '@/domain/email';
import { go, thisScreen } from '@/platform/navigation';
import { alterUserEmail } from '@/store/actions/account';
import { useUser } from '@/store/hooks';
import { EditFrame } from '@/ui/EditFrame';
import { useTask } from '@/ui/useTask';
import { EmailField } from './widgets/EmailField';

/** Has a code sent to a new address, which is saved once the player has typed it. */
const EditEmail = () => {
  const user = useUser();
  const [email, setEmail] = useState((user.email_status && user.email) || '');
  const { isBusy, failure, forgetFailure, run } = useTask();
  const ready = isEmail(email) && email !== user.email;

  const sendCode = () =>
    run(async () => {
      const isStillOpen = thisScreen();
      const answer = await alterUserEmail(user._id, email.toLowerCase());
      if (answer.ok && isStillOpen()) go('EmailOTP', { email });
      return answer;
    });

  return (
    <EditFrame heading="Email" ready={ready} onSave={sendCode} isBusy={isBusy} failure={failure}>
      <EmailField
        testID="Email"
        placeholder="Email"
        value={email}
        maxLength={70}
        onChangeText={(text) => {
          setEmail(text);
          forgetFailure();
        }}
        onSubmitEditing={() => ready && sendCode()}
      />
    </EditFrame>
  );
};

export default EditEmail;
