import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { Colors } from './UiKit';

interface PaymentFieldProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInput>;
}

/** A line of a form to pay with. Nothing typed here is remembered by the keyboard. */
export const PaymentField = (field: PaymentFieldProps) => (
  <TextInput
    // An iPhone tells the placeholder only until something is typed.
    aria-label={field.placeholder}
    placeholderTextColor={Colors.WHITE_WHITE_3}
    selectionColor={Colors.BLUE_BLUE_1}
    keyboardAppearance="dark"
    underlineColorAndroid="transparent"
    autoCorrect={false}
    autoCapitalize="none"
    allowFontScaling={false}
    submitBehavior="submit"
    // The same for the browser.
    blurOnSubmit={false}
    {...field}
    style={styles.field}
  />
);

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minWidth: 0,
    height: 56,
    paddingHorizontal: 16,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    color: Colors.WHITE_WHITE_1,
  },
});
