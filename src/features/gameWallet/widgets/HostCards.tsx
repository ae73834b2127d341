import { bookingHost } from '@/domain/games';
import type { Game } from '@/domain/records';
import { useAppSelector } from '@/store/hooks';
import type { OwnGame } from '@/store/slices/game';
import { isPendingFor, showsSummary } from '../rules';
import { GameWallet } from './GameWallet';
import { PendingPaymentSummary } from './PendingPaymentSummary';
import { WalletActions } from './WalletActions';

interface HostCardsProps extends Pick<OwnGame, 'split' | 'receipt'> {
  game: Game;
}

/** The money of a game, for its hosts. */
export const HostCards = ({ game, split, receipt }: HostCardsProps) => {
  const userId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  return (
    <>
      {showsSummary(game, split) && (
        <PendingPaymentSummary gameId={game._id} split={split} isOwn={bookingHost(game)?._id === userId} />
      )}
      <GameWallet game={game} split={split} receipt={receipt} />
      <WalletActions gameId={game._id} showPending={isPendingFor(userId, game, split)} />
    </>
  );
};
