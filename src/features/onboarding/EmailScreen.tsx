import { useState } from 'react';
import { modifyUserLogin } from '@/store/actions/account';
import { NextLine } from '@/ui/NextButton';
import { StepField } from '@/ui/StepField';
import { emailEntered } from './events';
import { emailFault, mayBeEmail } from './rules';
import { useStep } from './useStep';
import { StepFrame } from './widgets/StepFrame';

const EmailScreen = () => {
  const { dispatch, user, isBusy, failure, forgetFailure, run } = useStep();
  const [email, setEmail] = useState('');
  const [fault, setFault] = useState('');
  const ready = mayBeEmail(email) && !fault;

  const goNext = () => {
    if (!ready) return;
    const found = emailFault(email);
    if (found) return setFault(found);
    const next = user.profile_picture ? 'SportsInterst' : 'ProfilePhoto';
    run(() => {
      emailEntered(user, email);
      return dispatch(modifyUserLogin(user._id, { email, email_status: true }, next));
    });
  };

  return (
    <StepFrame
      title="What’s your email?"
      text="This will help us recover your account when you can’t login. "
      error={fault || failure}
      loading={isBusy}
      bottom={
        <NextLine
          note="Don’t sweat. We won’t send you anything unless it’s absolutely necessary."
          ready={ready}
          onPress={goNext}
        />
      }
    >
      <StepField
        testID="emailTextBox"
        placeholder="Email ID"
        value={email}
        maxLength={40}
        autoCapitalize="none"
        autoComplete="email"
        keyboardType="email-address"
        onChangeText={(text) => {
          setEmail(text.trim());
          setFault('');
          forgetFailure();
        }}
        onSubmitEditing={goNext}
      />
    </StepFrame>
  );
};

export default EmailScreen;
