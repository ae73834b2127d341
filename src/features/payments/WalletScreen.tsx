/*
 * Lists the wallets from the route's params and pays with the one tapped, by way of
 * walletRedirectPayment and the session's pay.
 */
import { useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { View } from '@/ui/UiKit';
import { walletRedirectPayment } from './sdk';
import { pay } from './session';
import { useOwnPurchase } from './useOwnPurchase';
import { OptionLink, OptionPanel } from './widgets/OptionPanel';
import { PaymentFrame } from './widgets/PaymentFrame';
import { PaymentLogo } from './widgets/PaymentLogo';

const WalletScreen = () => {
  const dispatch = useAppDispatch();
  const own = useOwnPurchase();
  // Each entry plays three parts: its key is the title, its description picks the logo, and its
  // juspayBankCode is what the payment is made with. Changing a title therefore leaves the payment
  // as it is.
  const { wallets } = useParams('WalletScreen');
  return (
    <PaymentFrame heading="Wallet" price={own?.order.price}>
      <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 32, paddingBottom: 48 }}>
        <OptionPanel heading="Select a Wallet">
          {Object.entries(wallets).map(([name, { description, juspayBankCode = '' }]) => (
            <OptionLink
              key={name}
              title={name}
              logo={<PaymentLogo name={description} otherwise="pay_wallet" />}
              onPress={() => dispatch(pay(walletRedirectPayment(juspayBankCode)))}
            />
          ))}
        </OptionPanel>
      </View>
    </PaymentFrame>
  );
};

export default WalletScreen;
