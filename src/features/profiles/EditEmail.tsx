import { useState } from 'react';
import { isEmail } from '@/domain/email';
import { StepField } from '@/features/onboarding/widgets/StepField';
import { go, thisScreen } from '@/platform/navigation';
import { alterUserEmail } from '@/store/actions/account';
import { useAppSelector } from '@/store/hooks';
import { Colors, Text } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { EditFrame } from './widgets/EditFrame';

/** Has a code sent to a new address, which is saved once the player has typed it. */
const EditEmail = () => {
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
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
      <StepField
        testID="Email"
        placeholder="Email"
        value={email}
        maxLength={70}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        onChangeText={(text) => {
          setEmail(text);
          forgetFailure();
        }}
        onSubmitEditing={() => ready && sendCode()}
      />
      <Text numberOfLines={3} mt={14} lh={20} c={Colors.WHITE_WHITE_3}>
        Your email ID helps us recover your account when you can’t login.
      </Text>
    </EditFrame>
  );
};

export default EditEmail;
