import type { ReactNode } from 'react';
import { PayingCover } from '@/features/checkout/widgets/PayingCover';
import { hyperSdk } from '@/platform/hyperSdk';
import { back } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { AboveKeyboard } from '@/ui/AboveKeyboard';
import { Colors, View } from '@/ui/UiKit';
import { useNoWayBack } from '@/ui/useNoWayBack';
import { PaymentHeader } from './PaymentHeader';

interface PaymentFrameProps {
  heading: string;
  price?: number;
  timer?: boolean;
  children: ReactNode;
}

/** A screen on which one pays. While a payment runs it stays, and back goes to the payment SDK. */
export const PaymentFrame = ({ children, ...header }: PaymentFrameProps) => {
  const isPaying = useAppSelector(({ bookingReducer }) => bookingReducer.cart_loading);
  useNoWayBack(isPaying, hyperSdk.onBackPressed);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <PaymentHeader {...header} backAction={() => back()} />
      <AboveKeyboard>{children}</AboveKeyboard>
      {isPaying && <PayingCover />}
    </View>
  );
};
