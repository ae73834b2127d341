import { useState } from 'react';
import { ActivityIndicator, StyleSheet, type TextInputProps } from 'react-native';
import type { UserRecord } from '@/domain/records';
import { handleFault, mayBeHandle, nameFault, takenHandle } from '@/features/onboarding/rules';
import { useHandleLookup } from '@/features/onboarding/useHandleLookup';
import { useParams } from '@/platform/navigation';
import { useAppSelector, useUser } from '@/store/hooks';
import { EditFrame } from '@/ui/EditFrame';
import { Picture } from '@/ui/Picture';
import { StepField } from '@/ui/StepField';
import { Colors, Text, View } from '@/ui/UiKit';
import { useSave } from './useSave';

interface Kind {
  heading: string;
  field: 'name' | 'handle' | 'bio';
  hint?: string;
  input: TextInputProps & { maxLength: number };
  current: (user: UserRecord) => string;
}

const kinds: Record<'name' | 'username' | 'bio', Kind> = {
  name: {
    heading: 'Full Name',
    field: 'name',
    hint: 'Help people discover your account by providing your full name.',
    input: { placeholder: 'Name', maxLength: 35, autoCapitalize: 'words' },
    current: ({ name }) => name,
  },
  username: {
    heading: 'Username',
    field: 'handle',
    input: {
      placeholder: 'Username',
      maxLength: 100,
      keyboardType: 'email-address',
      autoCapitalize: 'none',
    },
    current: ({ handle }) => handle,
  },
  bio: {
    heading: 'Bio',
    field: 'bio',
    hint: 'Add a short bio to tell people more about yourself.',
    input: { placeholder: 'Bio', maxLength: 100, multiline: true },
    current: ({ bio = [] }) => bio.join(','),
  },
};

/** Changes the player's name, user name or bio. */
const EditProfile = () => {
  const { heading, field, hint, input, current } = kinds[useParams('EditProfile').type];
  const user = useUser();
  const refusedWords = useAppSelector(({ loginReducer }) => loginReducer.profanity);
  const [text, setText] = useState(current(user));
  const { lookups, lookUp } = useHandleLookup(user._id);
  const { isBusy, failure, forgetFailure, save } = useSave();

  const lookup = field === 'handle' ? lookups[text] : undefined;
  const faults = {
    name: () => text && nameFault(text, refusedWords),
    handle: () => handleFault(text, refusedWords) || (lookup === 'taken' ? takenHandle : ''),
    bio: () => '',
  };
  const fault = faults[field]();
  const isChanged = text !== current(user);
  const isLongEnough = field !== 'handle' || mayBeHandle(text);
  const ready = isChanged && isLongEnough && !fault && text.trim() !== '';

  const change = (typed: string) => {
    forgetFailure();
    const next = field === 'handle' ? typed.toLowerCase() : typed;
    setText(next);
    const isNewHandle = field === 'handle' && next !== user.handle && mayBeHandle(next);
    if (isNewHandle && !handleFault(next, refusedWords)) lookUp(next);
  };
  const saveText = () => save({ [field]: text });

  return (
    <EditFrame heading={heading} ready={ready} onSave={saveText} isBusy={isBusy} failure={failure}>
      <StepField
        {...input}
        testID={input.placeholder}
        value={text}
        onChangeText={change}
        onSubmitEditing={input.multiline ? undefined : () => ready && saveText()}
        style={input.multiline && styles.text}
        right={
          <View center w={24} h={24}>
            {lookup === 'running' ? (
              <ActivityIndicator testID="loader" size="small" color={Colors.BLUE_BLUE_1} />
            ) : (
              text.length >= 3 && !fault && <Picture name="Booked" width={24} />
            )}
          </View>
        }
      />
      {fault ? (
        <Text role="alert" style={styles.fault}>
          {fault}
        </Text>
      ) : null}
      {hint && (
        <View row mt={14} style={styles.hints}>
          <Text style={[styles.hint, styles.wide]}>{hint}</Text>
          <Text style={styles.hint}>{`${text.length}/${input.maxLength}`}</Text>
        </View>
      )}
    </EditFrame>
  );
};

const styles = StyleSheet.create({
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 17, textAlignVertical: 'top' },
  fault: { marginTop: 12, fontSize: 15, lineHeight: 22, color: '#F0707A' },
  hints: { gap: 24 },
  wide: { flex: 1 },
  hint: { fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
});

export default EditProfile;
