import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';
import { PaymentField } from './PaymentField';
import { PaymentFoot } from './PaymentFoot';
import { Colors, View } from './UiKit';

/** Somewhere in the text; whether it is somebody's id the backend knows. */
const upiId = /[a-z0-9.-]+@[a-z]+/;

interface UpiFormProps {
  button: string;
  onSubmit: (address: string) => void;
  loader?: boolean;
  /** Below the field. */
  children?: ReactNode;
}

/** Asks for a UPI id. */
export const UpiForm = ({ button, onSubmit, loader, children }: UpiFormProps) => {
  const [address, setAddress] = useState('');
  const isWhole = upiId.test(address);
  const submit = () => {
    Keyboard.dismiss();
    onSubmit(address);
  };
  return (
    <>
      <View f={1} ph={16} pt={36}>
        <View row br={14} bg={Colors.BLACK_CARD_BLACK}>
          <PaymentField
            value={address}
            onChangeText={setAddress}
            placeholder="Enter your UPI ID"
            maxLength={100}
            keyboardType="email-address"
            returnKeyType="send"
            onSubmitEditing={() => isWhole && submit()}
            testID="upi-id"
          />
        </View>
        {children}
      </View>
      <PaymentFoot text={button} disabled={!isWhole} loader={loader} onPress={submit} />
    </>
  );
};
