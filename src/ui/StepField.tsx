import { type ReactNode, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { plainField } from './plainField';
import { Colors, View } from './UiKit';

interface StepFieldProps extends TextInputProps {
  /** Inside the box, before and after the text. */
  left?: ReactNode;
  right?: ReactNode;
}

/** The one text that a step asks for. The keyboard is up when the screen opens. */
export const StepField = ({ left, right, style, ...input }: StepFieldProps) => {
  const [focused, setFocused] = useState(false);
  return (
    <View row ai="center" style={[styles.box, input.multiline && styles.tall, focused && styles.focused]}>
      {left}
      <TextInput
        autoFocus
        autoCorrect={false}
        submitBehavior="submit"
        // The same for the browser.
        blurOnSubmit={false}
        returnKeyType="next"
        allowFontScaling={false}
        keyboardAppearance="dark"
        placeholderTextColor="#6D7380"
        selectionColor={Colors.BLUE_BLUE_1}
        // An iPhone tells the placeholder only until something is typed.
        aria-label={input.placeholder}
        {...input}
        onFocus={(event) => {
          setFocused(true);
          input.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          input.onBlur?.(event);
        }}
        style={[styles.input, style]}
      />
      {right}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    height: 60,
    marginTop: 28,
    paddingHorizontal: 18,
    gap: 12,
    borderWidth: 1.5,
    borderColor: Colors.SEPERATOR_SEPERATOR,
    borderRadius: 16,
    backgroundColor: '#141619',
  },
  tall: { height: 132, paddingVertical: 14 },
  focused: { borderColor: Colors.BLUE_BLUE_1 },
  input: {
    ...plainField,
    flex: 1,
    height: '100%',
    // Older browsers give a text box the height of its text.
    minHeight: '100%',
    maxHeight: '100%',
    padding: 0,
    fontFamily: 'Nexa-Bold',
    fontSize: 19,
    color: Colors.WHITE_WHITE_1,
  },
});
