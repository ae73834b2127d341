import { useState } from 'react';
import { useParams } from '@/platform/navigation';
import { LinkStep, ResendNote } from './widgets/LinkStep';

const WalletOTP = () => {
  const { wallet_type, phone } = useParams('WalletOTP');
  const [code, setCode] = useState('');
  return (
    <LinkStep
      heading={`Link ${wallet_type} Wallet`}
      question={`Enter OTP received on ${phone}`}
      wallet={wallet_type}
      placeholder="Enter OTP"
      length={4}
      value={code}
      onChange={setCode}
      button="Verify and Link Wallet"
    >
      <ResendNote />
    </LinkStep>
  );
};

export default WalletOTP;
