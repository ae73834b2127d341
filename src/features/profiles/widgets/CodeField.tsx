import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { codeFrom } from '@/features/onboarding/codes';
import { plainField } from '@/ui/plainField';
import { Colors, Text, View } from '@/ui/UiKit';

interface CodeFieldProps {
  code: string;
  onChange: (code: string) => void;
}

/** A box for each of the four digits, under one field that takes them all. */
export const CodeField = ({ code, onChange }: CodeFieldProps) => {
  const [isFocused, setFocused] = useState(false);
  return (
    <View row style={styles.boxes}>
      {[0, 1, 2, 3].map((at) => (
        <View
          key={at}
          aria-hidden
          center
          style={[styles.box, isFocused && at === code.length && styles.next]}
        >
          <Text style={styles.digit}>{code[at] ?? ''}</Text>
        </View>
      ))}
      <TextInput
        autoFocus
        caretHidden
        testID="otp-input"
        aria-label="Code"
        value={code}
        onChangeText={(text) => onChange(codeFrom(text))}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        keyboardAppearance="dark"
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.field}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  boxes: { gap: 14 },
  box: {
    width: 60,
    height: 64,
    borderWidth: 1.5,
    borderColor: '#272A2E',
    borderRadius: 14,
    backgroundColor: '#141619',
  },
  next: { borderColor: Colors.BLUE_BLUE_1 },
  digit: { fontFamily: 'Nexa-Bold', fontSize: 24, lineHeight: 30, color: Colors.WHITE_WHITE_1 },
  // Takes the digits, but the boxes show them.
  field: {
    ...plainField,
    ...StyleSheet.absoluteFill,
    // An iPhone's browser zooms in on smaller ones.
    fontSize: 16,
    color: 'transparent',
  },
});
