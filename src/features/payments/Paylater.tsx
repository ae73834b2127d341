/*
 * Offers a fixed pair of wallets and starts linking the one tapped. One string serves as key,
 * title, logo name and route parameter, so renaming a wallet here also changes what the next
 * screen receives. Nothing is paid from this screen.
 */
import { push } from '@/platform/navigation';
import { View } from '@/ui/UiKit';
import { OptionLink, OptionPanel } from './widgets/OptionPanel';
import { PaymentFrame } from './widgets/PaymentFrame';
import { PaymentLogo } from './widgets/PaymentLogo';

/** Accounts that pay now and are paid later. */
const Paylater = () => (
  <PaymentFrame heading="Wallet">
    <View f={1} ph={16} pt={32}>
      <OptionPanel heading="Pay later">
        {['LazyPay', 'Simpl'].map((wallet_type) => (
          <OptionLink
            key={wallet_type}
            title={wallet_type}
            subTitle="Link Account"
            logo={<PaymentLogo name={wallet_type} />}
            onPress={() => push('WalletMobile', { wallet_type })}
          />
        ))}
      </OptionPanel>
    </View>
  </PaymentFrame>
);

export default Paylater;
