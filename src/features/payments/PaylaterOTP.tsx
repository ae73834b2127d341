import { useState } from 'react';
import { LinkStep, ResendNote } from './widgets/LinkStep';

const PaylaterOTP = () => {
  const [code, setCode] = useState('');
  return (
    <LinkStep
      heading="LazyPay Wallet"
      question="Enter OTP sent to 9000000000"
      wallet="LazyPay"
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

export default PaylaterOTP;
