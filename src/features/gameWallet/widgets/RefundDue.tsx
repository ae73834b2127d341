import { inRs } from '@/domain/money';
import type { SplitBillData } from '@/domain/records';
import { ProTip } from '@/ui/NoteBox';
import { PageSection } from '@/ui/PageSection';
import { SheetCard } from '@/ui/SheetCard';
import { View } from '@/ui/UiKit';
import { hostRefund, type Payee } from '../rules';
import type { Explain } from '../sheets';

interface RefundDueProps {
  split: SplitBillData;
  payee: Payee;
  explain: Explain;
}

/** What whoever booked the slot gets back, and how much of it they have. */
export const RefundDue = ({ split, payee, explain }: RefundDueProps) => {
  const { total, collected, sent, outside, left } = hostRefund(split);
  if (total === 0) return null;
  return (
    <PageSection heading={`Refund due to ${payee.who}`}>
      <View style={{ gap: 24 }}>
        <SheetCard
          bottom
          totalBlue
          data={[
            {
              title: 'Total to be refunded',
              value: inRs(total),
              handleClick: explain('Total to be refunded'),
            },
            ...(collected > 0 ? [{ title: 'Amount collected offline', value: `- ${inRs(collected)}` }] : []),
            {
              title: 'Amount sent',
              value: `- ${inRs(sent)}`,
              handleClick: sent > 0 ? explain('Amount sent') : undefined,
            },
            ...(outside > 0 ? [{ title: 'Refunded offline', value: `- ${inRs(outside)}` }] : []),
            ...(outside < 0 ? [{ title: 'Paid offline to venue', value: inRs(-outside) }] : []),
          ]}
          total={{
            title: left < 0 ? `Excess amount held by ${payee.isOwn ? 'you' : 'the hosts'}` : 'Pending',
            value: inRs(Math.abs(left)),
          }}
        />
        {left > 0 && (
          <ProTip
            title="Remember"
            subtitle={`Once the venue bill is settled, online payments from players will accumulate in the game wallet and get transferred to ${payee.who} after everyone has paid.`}
          />
        )}
      </View>
    </PageSection>
  );
};
