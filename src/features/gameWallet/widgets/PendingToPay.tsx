import { addAmounts, inRs } from '@/domain/money';
import { useUserId } from '@/store/hooks';
import { PageSection } from '@/ui/PageSection';
import { SheetCard } from '@/ui/SheetCard';
import { accountOf, type SettledGame } from '../rules';

/** The host's own share, as long as they owe it. */
export const PendingToPay = (settled: SettledGame) => {
  const userId = useUserId();
  const { due, share, paid, joined, expenses } = accountOf(settled, userId);
  if (due?.status !== 'pending') return null;
  const left = Number(due.amount);
  const booked = addAmounts(paid, -joined);
  // Whoever completed the game was paid at the counter.
  const isPaid = Boolean(settled.split.game_completed_by);
  return (
    <PageSection heading="Pending to pay">
      <SheetCard
        bottom
        data={[
          { title: 'Your Share', value: inRs(share) },
          ...(joined > 0 ? [{ title: 'Joining Advance Paid', value: `- ${inRs(joined)}` }] : []),
          ...(booked > 0 || joined === 0
            ? [{ title: 'Booking Advance Paid', value: `- ${inRs(booked)}` }]
            : []),
          ...(expenses > 0 ? [{ title: 'Added Expense', value: `- ${inRs(expenses)}` }] : []),
          ...(isPaid ? [{ title: 'Paid offline to venue', value: `- ${inRs(left)}` }] : []),
        ]}
        total={{ title: 'Amount to pay', value: inRs(isPaid ? 0 : left) }}
      />
    </PageSection>
  );
};
