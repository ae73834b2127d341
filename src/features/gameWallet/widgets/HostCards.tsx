import type { Game } from '@/domain/records';
import { useUserId } from '@/store/hooks';
import type { OwnGame } from '@/store/slices/game';
import { isPendingFor, payeeOf, showsSummary } from '../rules';
import { GameWallet } from './GameWallet';
import { PendingPaymentSummary } from './PendingPaymentSummary';
import { WalletActions } from './WalletActions';

interface HostCardsProps extends Pick<OwnGame, 'split' | 'receipt'> {
  game: Game;
}

/** The money of a game, for its hosts. */
export const HostCards = ({ game, split, receipt }: HostCardsProps) => {
  const userId = useUserId();
  const payee = payeeOf(game, userId);
  return (
    <>
      {showsSummary(game, split) && <PendingPaymentSummary gameId={game._id} split={split} payee={payee} />}
      <GameWallet game={game} split={split} receipt={receipt} payee={payee} />
      <WalletActions gameId={game._id} showPending={isPendingFor(userId, game, split)} />
    </>
  );
};
