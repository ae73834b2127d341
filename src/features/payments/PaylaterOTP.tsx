/*
 * Asks for the LazyPay code with fixed texts and no route params.
 */
import { CodeStep } from './widgets/LinkStep';

const PaylaterOTP = () => (
  <CodeStep heading="LazyPay Wallet" question="Enter OTP sent to 9000000000" wallet="LazyPay" />
);

export default PaylaterOTP;
