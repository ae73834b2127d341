import type { AnyGame } from '@/domain/records';
import { push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { getGameInfoNew } from '@/store/actions/games';
import { isAtCheckout, leaveCheckout } from './checkoutScreens';

/** The player has paid for something in a game. */
export const showPaidGame = (game: AnyGame) => {
  if (isAtCheckout(game._id)) push('PaymentSucess', { game, channel: { _id: game.channel } });
  else say(`Your payment for ${game.name} went through.`);
  leaveCheckout(game._id);
};

/** Who owes what: others may have paid, too. */
export const reloadShares = ({ channel, _id }: AnyGame) => getGameInfoNew(channel, _id);
