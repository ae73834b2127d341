import { useState } from 'react';
import type { TextInputProps } from 'react-native';
import { back } from '@/platform/navigation';
import { AboveKeyboard } from '@/ui/AboveKeyboard';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { NextButton } from '@/ui/NextButton';
import { StepField } from '@/ui/StepField';
import { Colors, View } from '@/ui/UiKit';

interface FieldsPageProps extends Pick<TextInputProps, 'keyboardType' | 'maxLength'> {
  heading: string;
  /** The placeholder of each field. */
  fields: string[];
}

/** Waits for a use. Asks where a host's money should go. What is typed is kept nowhere. */
export const FieldsPage = ({ heading, fields, ...input }: FieldsPageProps) => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading={heading} onPress={() => back()} />
    <AboveKeyboard>
      <View f={1} ph={16}>
        {fields.map((placeholder, at) => (
          <Field key={placeholder} placeholder={placeholder} autoFocus={at === 0} {...input} />
        ))}
      </View>
      <View as="flex-end" mr={16} mb={28}>
        <NextButton ready onPress={() => {}} />
      </View>
    </AboveKeyboard>
  </View>
);

const Field = (input: TextInputProps) => {
  const [value, setValue] = useState('');
  return (
    <StepField
      {...input}
      testID="phone-number-input"
      autoCapitalize="none"
      value={value}
      onChangeText={setValue}
    />
  );
};
