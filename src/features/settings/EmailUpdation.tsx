import { useState } from 'react';
import { isEmail } from '@/domain/email';
import { useSave } from '@/features/profiles/useSave';
import { EditFrame } from '@/features/profiles/widgets/EditFrame';
import { EmailField } from '@/features/profiles/widgets/EmailField';
import { useAppSelector } from '@/store/hooks';

/** Sets or changes the player's e-mail address. */
const EmailUpdation = () => {
  const stored = useAppSelector(({ loginReducer }) => loginReducer.user.email) ?? '';
  const [email, setEmail] = useState<string>();
  const { isBusy, failure, forgetFailure, save } = useSave();
  const ready = email !== undefined && isEmail(email);
  const saveEmail = () => ready && save({ email });

  return (
    <EditFrame heading="Email" ready={ready} onSave={saveEmail} isBusy={isBusy} failure={failure}>
      <EmailField
        testID="emailTextBox"
        placeholder="Email ID"
        value={email ?? stored}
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
