import type { TextInputProps } from 'react-native';
import { StepField } from '@/ui/StepField';
import { Colors, Text } from '@/ui/UiKit';

/** For another address, with what it is good for. */
export const EmailField = (input: TextInputProps) => (
  <>
    <StepField keyboardType="email-address" autoCapitalize="none" autoComplete="email" {...input} />
    <Text mt={14} lh={20} c={Colors.WHITE_WHITE_3}>
      Your email ID helps us recover your account when you can’t login.
    </Text>
  </>
);
