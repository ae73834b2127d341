import type { Ref } from 'react';
import { ScrollView, StyleSheet, Text, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { getMessageView } from '@/ui/messageView';

/** A browser's field holds no coloured words: they lie under it and give it its height, and its own ink is clear. */
export const MentionInput = ({ value = '', style, ...field }: TextInputProps & { ref?: Ref<TextInput> }) => {
  const { maxHeight, ...text } = StyleSheet.flatten(style) as TextStyle;
  return (
    <ScrollView style={{ flexGrow: 0, maxHeight }} showsVerticalScrollIndicator={false}>
      <Text aria-hidden style={text}>
        {getMessageView(value)}
        {/* Else an empty last line had no height. */}{' '}
      </Text>
      <TextInput {...field} value={value} style={[text, StyleSheet.absoluteFill, clearInk(text)]} />
    </ScrollView>
  );
};

const clearInk = ({ color }: TextStyle) =>
  ({ color: 'transparent', caretColor: color, overflow: 'hidden' }) as object;
