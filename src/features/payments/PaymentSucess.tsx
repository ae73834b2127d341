/*
 * Celebrates under the game's name and goes to its page when the celebration ends.
 */
import { useEffect } from 'react';
import { returnToGamePage } from '@/doors/game';
import { useParams } from '@/platform/navigation';
import { loadGame } from '@/store/actions/games';
import { useAppDispatch } from '@/store/hooks';
import { Celebration } from '@/ui/Celebration';

/** Celebrates a payment in a game, and then shows the game. */
const PaymentSucess = () => {
  const dispatch = useAppDispatch();
  const { game, channel } = useParams('PaymentSucess');
  useEffect(() => {
    // Asked for at once and not waited for, so the game can load while the celebration is still
    // up.
    dispatch(loadGame({ gameId: game._id }));
  }, []);
  // Hands on only the ids of the game and its channel.
  const showGame = () => returnToGamePage({ _id: game._id, channel: channel._id }, { from: 'pay_to_join' });
  return <Celebration heading="Payment successful!" text={game.name} stays={3500} onEnd={showGame} />;
};

export default PaymentSucess;
