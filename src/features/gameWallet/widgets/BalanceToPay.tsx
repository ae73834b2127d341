/*
 * Shows the venue's bill, what the wallet has transferred and what is left, all as `venueBill`
 * works them out. The balance also picks the wording: above 0 the host is told to clear the bill,
 * otherwise that the venue is settled.
 */
import { inRs } from '@/domain/money';
import type { SplitBillData } from '@/domain/records';
import { Hint } from '@/ui/NoteBox';
import { PageSection } from '@/ui/PageSection';
import { SheetCard } from '@/ui/SheetCard';
import { View } from '@/ui/UiKit';
import { venueBill } from '../rules';
import type { Explain } from '../sheets';

interface BalanceToPayProps {
  split: SplitBillData;
  isFirst: boolean;
  /**
   * Called while rendering; what it returns becomes the row's click handler, so undefined leaves
   * that row without one.
   */
  explain: Explain;
}

/** What the venue still waits for. */
export const BalanceToPay = ({ split, isFirst, explain }: BalanceToPayProps) => {
  // `outside` is what neither the transfers nor the balance account for: a bill of 1296 with 960
  // transferred and 0 left gives 336.
  const { total, transferred, outside, left } = venueBill(split);
  const isOpen = left > 0;
  return (
    <PageSection heading="Balance to pay the venue" isFirst={isFirst}>
      <View style={{ gap: 24 }}>
        <SheetCard
          bottom
          data={[
            { title: 'Venue Bill', value: inRs(total), handleClick: explain('Venue Bill') },
            { title: 'Amount Paid', value: inRs(transferred), handleClick: explain('Amount Paid') },
            ...(outside > 0 ? [{ title: 'Paid Offline to venue', value: inRs(outside) }] : []),
          ]}
          total={{ title: isOpen ? 'Balance' : 'Balance to be paid', value: inRs(left) }}
        />
        {isOpen ? (
          <Hint
            title="Heads Up"
            subtitle="As the host, you are responsible to clear the bill before leaving the premises."
          />
        ) : (
          <Hint
            title="Please be aware"
            subtitle="The venue has been fully settled. You don’t need to pay anything further."
          />
        )}
      </View>
    </PageSection>
  );
};
