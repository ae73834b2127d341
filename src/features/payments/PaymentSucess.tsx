import { useEffect } from 'react';
import { loadGame } from '@/features/games/actions';
import { replace, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { Celebration } from './widgets/Celebration';

/** Celebrates a payment for a place in a game, and then shows the game. */
const PaymentSucess = () => {
  const dispatch = useAppDispatch();
  const { game, channel } = useParams('PaymentSucess');
  useEffect(() => {
    dispatch(loadGame({ gameId: game._id }));
  }, []);
  const showGame = () =>
    replace('GameInfoScreen', {
      screen: 'GameInfo',
      params: { channel: { _id: channel._id, game }, from: 'pay_to_join' },
    });
  return <Celebration heading="Payment successful!" text={game.name} stays={3500} onEnd={showGame} />;
};

export default PaymentSucess;
