import { useEffect, useState } from 'react';
import { fetchProfanityCheck, modifyUserLogin } from '@/store/actions/account';
import { useAppSelector } from '@/store/hooks';
import { NextLine } from '@/ui/NextButton';
import { StepField } from '@/ui/StepField';
import { nameEntered } from './events';
import { mayBeName, nameFault } from './rules';
import { useStep } from './useStep';
import { StepFrame } from './widgets/StepFrame';

const most = 30;

const NameScreen = () => {
  const { dispatch, user, isBusy, failure, forgetFailure, run } = useStep();
  const refusedWords = useAppSelector((state) => state.loginReducer.profanity);
  const [name, setName] = useState('');
  const [fault, setFault] = useState('');

  useEffect(() => {
    dispatch(fetchProfanityCheck());
  }, [dispatch]);

  const ready = mayBeName(name) && !fault;

  const goNext = () => {
    if (!ready) return;
    const found = nameFault(name, refusedWords);
    if (found) return setFault(found);
    run(() => {
      nameEntered(user, name);
      return dispatch(modifyUserLogin(user._id, { name: name.trim(), name_status: true }, 'UserName'));
    });
  };

  return (
    <StepFrame
      first
      title="What’s your full name?"
      error={fault || failure}
      loading={isBusy}
      bottom={<NextLine note={`${name.length}/${most} Characters`} ready={ready} onPress={goNext} />}
    >
      <StepField
        testID="nameTextBox"
        placeholder="Full name"
        value={name}
        maxLength={most}
        autoCapitalize="words"
        autoComplete="name"
        keyboardType="name-phone-pad"
        onChangeText={(text) => {
          setName(text);
          setFault('');
          forgetFailure();
        }}
        onSubmitEditing={goNext}
      />
    </StepFrame>
  );
};

export default NameScreen;
