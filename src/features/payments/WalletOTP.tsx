/*
 * Asks for the code sent to the phone; wallet and number both come from the route's params.
 */
import { useParams } from '@/platform/navigation';
import { CodeStep } from './widgets/LinkStep';

const WalletOTP = () => {
  const { wallet_type, phone } = useParams('WalletOTP');
  return (
    <CodeStep
      heading={`Link ${wallet_type} Wallet`}
      question={`Enter OTP received on ${phone}`}
      wallet={wallet_type}
    />
  );
};

export default WalletOTP;
