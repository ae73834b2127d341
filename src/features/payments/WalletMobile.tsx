/*
 * Asks for the phone number behind the wallet named in the params. LinkStep draws the step and
 * reports when it is done; the number is kept here, because it travels on with the wallet's name
 * to WalletOTP, which shows it in its question.
 */
import { useState } from 'react';
import { push, useParams } from '@/platform/navigation';
import { Colors, Text } from '@/ui/UiKit';
import { LinkStep } from './widgets/LinkStep';

const WalletMobile = () => {
  const { wallet_type } = useParams('WalletMobile');
  const [phone, setPhone] = useState('');
  return (
    <LinkStep
      heading={`Link ${wallet_type} Wallet`}
      question={`Enter mobile number linked to your ${wallet_type} wallet`}
      wallet={wallet_type}
      placeholder="Phone number"
      length={10}
      value={phone}
      onChange={setPhone}
      button="Confirm and Proceed"
      onDone={() => push('WalletOTP', { wallet_type, phone })}
    >
      <Text fs={14} lh={21} c={Colors.WHITE_WHITE_3}>
        If you dont have an account, we will create one for you.
      </Text>
    </LinkStep>
  );
};

export default WalletMobile;
