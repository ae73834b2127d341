import type { ReactNode } from 'react';
import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Toasts } from '@/ui/Toasts';
import { Colors, View } from '@/ui/UiKit';
import type { SplitBill } from '../bill';
import { useSplitBill } from '../useSplitBill';

interface SplitFrameProps {
  gameId: string;
  heading: string;
  /** Shares are paid here. */
  isToPay?: boolean;
  /** Draws the bill once it is there. */
  children: (bill: SplitBill, load: () => void) => ReactNode;
}

/** A screen on which a game's bill is split, or shares of it are paid. */
export const SplitFrame = ({ gameId, heading, isToPay, children }: SplitFrameProps) => {
  const { bill, failure, load } = useSplitBill(gameId, isToPay);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={heading} onPress={() => back()} />
      {bill && children(bill, load)}
      {!bill && (failure ? <LoadFailed message={failure} onRetry={load} /> : <ShimmerReceipt />)}
      <Toasts />
    </View>
  );
};
