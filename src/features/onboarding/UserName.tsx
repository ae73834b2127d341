import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { fetchProfanityCheck, getPresetName, modifyUser } from '@/store/actions/account';
import { useAppSelector } from '@/store/hooks';
import { NextLine } from '@/ui/NextButton';
import { Picture } from '@/ui/Picture';
import { StepField } from '@/ui/StepField';
import { Colors, Text, View } from '@/ui/UiKit';
import { handleEntered } from './events';
import { handleFault, mayBeHandle, takenHandle } from './rules';
import { useHandleLookup } from './useHandleLookup';
import { useStep } from './useStep';
import { StepFrame } from './widgets/StepFrame';

const most = 20;

const UserName = () => {
  const { dispatch, user, failure, run } = useStep();
  const refusedWords = useAppSelector((state) => state.loginReducer.profanity);
  const [typed, setTyped] = useState<string>();
  const { lookups, note, lookUp } = useHandleLookup(user._id);

  useEffect(() => {
    dispatch(fetchProfanityCheck());
    getPresetName(user.name).then((answer) => {
      const suggestion = answer.ok && answer.data?.handle;
      if (!suggestion) return;
      note(suggestion, 'free');
      setTyped((already) => already ?? suggestion);
    });
  }, []);

  const handle = typed ?? '';
  const lookup = lookups[handle];
  const fault = handleFault(handle, refusedWords) || (lookup === 'taken' ? takenHandle : '');
  const ready = mayBeHandle(handle) && !fault;

  const change = (text: string) => {
    const next = text.toLowerCase();
    setTyped(next);
    if (mayBeHandle(next) && !handleFault(next, refusedWords)) lookUp(next);
  };

  const goNext = () => {
    if (!ready) return;
    run(async () => {
      if (lookup !== 'free') {
        const answer = await lookUp(handle);
        if (!answer.ok) return answer;
        if (answer.data.length > 0) return;
      }
      handleEntered(user, handle);
      return dispatch(modifyUser(user._id, { handle }, 'EmailScreen'));
    });
  };

  return (
    <StepFrame
      title="Pick a handle"
      text={'How are you known on court?\nThis will be your identity on Zendaro.'}
      error={failure}
      bottom={<NextLine note={`${handle.length}/${most} Characters`} ready={ready} onPress={goNext} />}
    >
      <StepField
        testID="unTextBox"
        aria-label="Handle"
        placeholder="@"
        value={handle}
        maxLength={most}
        autoCapitalize="none"
        autoComplete="off"
        keyboardType="name-phone-pad"
        onChangeText={change}
        onSubmitEditing={goNext}
        right={
          <View center w={24} h={24}>
            {ready && lookup === 'free' && <Picture name="Booked" width={24} label="Available" />}
            {ready && lookup === 'running' && (
              <ActivityIndicator testID="loader" size="small" color={Colors.BLUE_BLUE_1} />
            )}
          </View>
        }
      />
      {fault ? (
        <Text role="alert" testID="username_error" style={styles.fault}>
          {fault}
        </Text>
      ) : null}
    </StepFrame>
  );
};

const styles = StyleSheet.create({
  fault: { marginTop: 12, fontSize: 15, lineHeight: 22, color: '#F0707A' },
});

export default UserName;
