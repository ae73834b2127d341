import { useState } from 'react';
import { isEmail } from '@/domain/email';
import { StepField } from '@/features/onboarding/widgets/StepField';
import { useSave } from '@/features/profiles/useSave';
import { EditFrame } from '@/features/profiles/widgets/EditFrame';
import { useAppSelector } from '@/store/hooks';
import { Colors, Text } from '@/ui/UiKit';

/** Sets or changes the player's e-mail address. */
const EmailUpdation = () => {
  const stored = useAppSelector(({ loginReducer }) => loginReducer.user.email) ?? '';
  const [email, setEmail] = useState<string>();
  const { isBusy, failure, forgetFailure, save } = useSave();
  const ready = email !== undefined && isEmail(email);
  const saveEmail = () => ready && save({ email });

  return (
    <EditFrame heading="Email" ready={ready} onSave={saveEmail} isBusy={isBusy} failure={failure}>
      <StepField
        testID="emailTextBox"
        placeholder="Email ID"
        value={email ?? stored}
        maxLength={40}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        onChangeText={(text) => {
          setEmail(text.toLowerCase());
          forgetFailure();
        }}
        onSubmitEditing={saveEmail}
      />
      <Text mt={14} lh={20} c={Colors.WHITE_WHITE_3}>
        Your email ID helps us recover your account when you can’t login.
      </Text>
    </EditFrame>
  );
};

export default EmailUpdation;
