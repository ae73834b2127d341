import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { getMessageView } from '@/ui/messageView';

/** A field in which mentions stand out while they are written. */
export const MentionInput = ({ value = '', ...field }: TextInputProps & { ref?: Ref<TextInput> }) => (
  <TextInput {...field}>{getMessageView(value)}</TextInput>
);
