import { push } from '@/platform/navigation';
import { IconTextButton } from '@/ui/IconTextButton';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

/** The ways on from a game's wallet. */
export const WalletActions = ({ gameId, showPending }: { gameId: string; showPending: boolean }) => (
  <PageSection>
    <View style={{ gap: 28 }}>
      <IconTextButton
        leftIcon={<Picture name="TransactionsIcon" width={24} />}
        text="Game Wallet Transactions"
        verticalPadding={0}
        onClick={() => push('Transactions', { gameId })}
      />
      {showPending && (
        <IconTextButton
          leftIcon={<Picture name="CautionIcon" width={24} />}
          text="Pending Payments"
          verticalPadding={0}
          onClick={() => push('PendingPayments', { gameId, from: 'gameInfo' })}
        />
      )}
    </View>
  </PageSection>
);
