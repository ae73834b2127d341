import { useState } from 'react';
import { isEmail } from '@/domain/email';
import { EmailField } from '@/features/profiles/widgets/EmailField';
import { replace, thisScreen } from '@/platform/navigation';
import { alterUserEmail, modifyUser1 } from '@/store/actions/account';
import { useAppDispatch, useUser } from '@/store/hooks';
import { EditFrame } from '@/ui/EditFrame';
import { useTask } from '@/ui/useTask';

/** Sets or changes the player's e-mail address. Codes for the sign-in go there once a first one was typed. */
const EmailUpdation = () => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const [email, setEmail] = useState(user.email ?? '');
  const { isBusy, failure, forgetFailure, run } = useTask();
  const ready = isEmail(email) && !(email === user.email && user.email_status);

  const saveEmail = () => {
    if (!ready) return;
    run(async () => {
      const isStillOpen = thisScreen();
      const saved = await dispatch(modifyUser1(user._id, { email, email_status: false }));
      if (!saved.ok || !isStillOpen()) return saved;
      const sent = await alterUserEmail(user._id, email);
      if (sent.ok && isStillOpen()) replace('EmailOTP', { email, isSaved: true });
      return sent;
    });
  };

  return (
    <EditFrame
      heading="Email"
      ready={ready}
      onSave={saveEmail}
      isBusy={isBusy}
      failure={failure}
      testID="emailButton"
    >
      <EmailField
        testID="emailTextBox"
        placeholder="Email ID"
        value={email}
        maxLength={40}
        onChangeText={(text) => {
          setEmail(text.toLowerCase());
          forgetFailure();
        }}
        onSubmitEditing={saveEmail}
      />
    </EditFrame>
  );
};

export default EmailUpdation;
