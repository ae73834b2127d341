import { type ReactNode, useState } from 'react';
import { PaymentField } from '@/ui/PaymentField';
import { PaymentFoot } from '@/ui/PaymentFoot';
import { Colors, Text, View } from '@/ui/UiKit';
import { PaymentFrame } from './PaymentFrame';
import { PaymentLogo } from './PaymentLogo';

interface LinkStepProps {
  heading: string;
  /** What is asked for. */
  question: string;
  wallet: string;
  placeholder: string;
  /** The placeholder stays above what is typed. */
  labelled?: boolean;
  /** Digits that make it whole. */
  length: number;
  value: string;
  onChange: (digits: string) => void;
  button: string;
  /** Nothing happens before the digits are whole. */
  onDone?: () => void;
  children?: ReactNode;
}

/** Waits for a use. A step of linking a wallet: some digits, and the way on. */
export const LinkStep = (props: LinkStepProps) => {
  const { heading, question, wallet, placeholder, length, value, onChange, button, onDone, children } = props;
  const isWhole = value.length === length;
  const hasLabel = props.labelled && value !== '';
  return (
    <PaymentFrame heading={heading}>
      <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 36, paddingBottom: 24, gap: 16 }}>
        <View row ai="center" style={{ gap: 16 }}>
          <Text f={1} ff="Nexa-Bold" fs={18} lh={26} c={Colors.WHITE_WHITE_1}>
            {question}
          </Text>
          <PaymentLogo name={wallet} otherwise="pay_wallet" size={44} />
        </View>
        <View row h={64} pt={hasLabel ? 8 : 4} br={14} bg={Colors.BLACK_CARD_BLACK}>
          {hasLabel && (
            <Text fs={12} lh={16} c={Colors.WHITE_WHITE_3} style={{ position: 'absolute', top: 8, left: 16 }}>
              {placeholder}
            </Text>
          )}
          <PaymentField
            value={value}
            onChangeText={(typed) => onChange(typed.replace(/\D/g, ''))}
            placeholder={placeholder}
            keyboardType="number-pad"
            maxLength={length}
            testID={placeholder}
          />
        </View>
        {children}
      </View>
      <PaymentFoot text={button} disabled={!isWhole} onPress={() => onDone?.()} />
    </PaymentFrame>
  );
};

interface CodeStepProps {
  heading: string;
  question: string;
  wallet: string;
}

/** The last step: the code that the wallet sends by text message. */
export const CodeStep = (props: CodeStepProps) => {
  const [code, setCode] = useState('');
  return (
    <LinkStep
      {...props}
      placeholder="Enter OTP"
      labelled
      length={4}
      value={code}
      onChange={setCode}
      button="Verify and Link Wallet"
    >
      <ResendNote />
    </LinkStep>
  );
};

const ResendNote = () => (
  <Text ta="center" fs={14} lh={21} c={Colors.WHITE_WHITE_3}>
    Didnt get it?
    <Text c={Colors.BLUE_BLUE_1}> Tap to resend in 0:16</Text>
  </Text>
);
