import { bookingHost } from '@/domain/games';
import { inRs } from '@/domain/money';
import { useAppSelector } from '@/store/hooks';
import { ProTip } from '@/ui/NoteBox';
import { PageSection } from '@/ui/PageSection';
import { SheetCard } from '@/ui/SheetCard';
import { View } from '@/ui/UiKit';
import { collectedOffline, pendingRefund, type SettledGame, sentToHost } from '../rules';
import type { Explain } from '../sheets';

/** What whoever booked the slot gets back, and how much of it they have. */
export const RefundDue = ({ game, split, explain }: SettledGame & { explain: Explain }) => {
  const userId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  const total = split.to_refund_host_at_bill_split;
  if (total === 0) return null;
  const isOwn = bookingHost(game)?._id === userId;
  const collected = collectedOffline(split);
  const sent = sentToHost(split);
  const pending = pendingRefund(split);
  return (
    <PageSection heading={isOwn ? 'Refund due to you' : 'Refund due to the host'}>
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
          ]}
          total={{
            title: pending < 0 ? 'Excess amount held by you' : 'Pending',
            value: inRs(Math.abs(pending)),
          }}
        />
        {pending > 0 && (
          <ProTip
            title="Remember"
            subtitle="Once the venue bill is settled, online payments from players will accumulate in the game wallet and get transferred to you after everyone has paid."
          />
        )}
      </View>
    </PageSection>
  );
};
