import { inRs } from '@/domain/money';
import { useAppSelector } from '@/store/hooks';
import { PageSection } from '@/ui/PageSection';
import { SheetCard } from '@/ui/SheetCard';
import { ownShare, type SettledGame } from '../rules';

/** The host's own share, as long as they owe it. */
export const PendingToPay = (settled: SettledGame) => {
  const userId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  const own = ownShare(settled, userId);
  if (!own) return null;
  const { share, paid, expenses, toPay } = own;
  return (
    <PageSection heading="Pending to pay">
      <SheetCard
        bottom
        data={[
          { title: 'Your Share', value: inRs(share) },
          { title: 'Booking Advance Paid', value: `- ${inRs(paid)}` },
          ...(expenses > 0 ? [{ title: 'Added Expense', value: `- ${inRs(expenses)}` }] : []),
        ]}
        total={{ title: 'Amount to pay', value: inRs(toPay) }}
      />
    </PageSection>
  );
};
