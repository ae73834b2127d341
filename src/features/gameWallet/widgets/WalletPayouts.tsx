import { indianRupeeComma1 } from '@/domain/money';
import type { SplitBillData } from '@/domain/records';
import { PageSection } from '@/ui/PageSection';
import { View } from '@/ui/UiKit';
import { sentToHost, venueBill } from '../rules';
import type { Explain } from '../sheets';
import { BreakupItem } from './BreakupItem';

/** What has left a game's wallet with the split of its bill. */
export const WalletPayouts = ({ split, explain }: { split: SplitBillData; explain: Explain }) => {
  const payouts = [
    {
      title: 'Player Refunds',
      subTitle: 'To players who paid excess when joining',
      amount: split.refundAmt,
      imgUrl: 'breakupIcon',
      onClick: explain('player_refunds'),
    },
    {
      title: 'Host Refund',
      subTitle: 'To you for paying excess advance',
      amount: sentToHost(split),
      imgUrl: 'breakupIcon',
    },
    {
      title: 'To Venue',
      subTitle: 'Towards settling the bill',
      amount: venueBill(split).transferred,
      imgUrl: 'Check',
    },
  ].filter(({ amount }) => amount > 0);
  if (payouts.length === 0) return null;
  return (
    <PageSection heading="These transactions were executed from the Game Wallet" isFirst>
      <View style={{ gap: 28 }}>
        {payouts.map(({ amount, ...payout }) => (
          <BreakupItem key={payout.title} {...payout} price={indianRupeeComma1(amount)} />
        ))}
      </View>
    </PageSection>
  );
};
