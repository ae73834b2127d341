/*
 * Turns the links and buttons of a game's page into navigation, together with the analytics event
 * for each where there is one. The functions return deferred actions, so nothing happens until the
 * result is dispatched. Choices that need a question first are excluded by type, which makes the
 * caller ask before it gets here; the split and the no-shows have openers of their own for use
 * after the answer.
 */
import { isOfOlderKind } from '@/domain/games';
import { receiptRoute } from '@/domain/receipts';
import type { Game } from '@/domain/records';
import { openChat } from '@/doors/chat';
import { gameEvent } from '@/features/games/events';
import { openSplitCart } from '@/features/games/openSplitCart';
import { claimOf } from '@/features/games/pageActions';
import type { BottomAction, GameLink } from '@/features/games/rules';
import { push } from '@/platform/navigation';
import type { Deferred } from '@/store/store';

/** Where a link of the page leads. Cancelling and leaving ask first, and lead nowhere. */
export const followLink =
  (link: Exclude<GameLink, 'cancel' | 'leave'>, game: Game): Deferred =>
  (dispatch, getState) => {
    const gameId = game._id;
    // Puts the common prefix before the name: 'Support' is sent as 'Game - Support'. The waiting
    // list and editing send no event.
    const report = (name: string) => dispatch(gameEvent(`Game - ${name}`, game));
    switch (link) {
      case 'waitlist':
        return push('OnWaitList', { gameId });
      case 'invites':
        push('SentInvites', { gameId });
        return report('View Sent Invites');
      case 'requests':
        push('JoinRequest', { gameId });
        return report('JoinRequest');
      case 'edit':
        return push('CustomiseScreen', { gameId, channel: game.channel });
      case 'rate':
        push('PlayerRating', { gameId });
        return report('Give Player Ratings');
      // Opens the same cart and sends the same event as the 'pay' button does.
      case 'payForAnother':
        dispatch(openSplitCart(game));
        return report('Pay your share');
      case 'receipt':
        // Which receipt screen opens depends on the viewer, whose id is read from the store when
        // the link is followed.
        push(receiptRoute(game, getState().loginReducer.user._id), { gameId });
        return report('View Receipt');
      case 'support':
        openChat({ support: 'game', id: gameId });
        return report('Support');
    }
  };

/** Does what the button at the bottom says. The split of a bill has questions first. */
export const takeAction =
  (action: Exclude<BottomAction, 'split'>, game: Game): Deferred =>
  (dispatch) => {
    switch (action) {
      case 'pay':
        dispatch(openSplitCart(game));
        dispatch(gameEvent('Game - Pay your share', game));
        return;
      case 'reward':
        dispatch(claimOf(game));
        dispatch(gameEvent('Game - Claim your reward', game));
        return;
      // The one button here that sends no event of its own.
      case 'invite':
        return push('ShareNew', { share_page: false, gameId: game._id });
      case 'vote':
        push('PickMvp', { gameId: game._id });
        dispatch(gameEvent('Game - Pick MVP', game));
    }
  };

/** `asked`: whether everybody has come. */
export const openSplit =
  (game: Game, { asked = false } = {}): Deferred =>
  (dispatch) => {
    // Games of the older kind are split on a screen of their own. The event is the same for both
    // and differs only by whether the no-show question came first.
    push(isOfOlderKind(game) ? 'OldInitiatePayment' : 'InitiatePayment', { gameId: game._id });
    dispatch(gameEvent(`Game - ${asked ? 'Initiate Payment Split' : 'InitiatePayment'}`, game));
  };

export const openNoShows =
  (game: Game): Deferred =>
  (dispatch) => {
    push('PlayerNoShow', { gameId: game._id });
    dispatch(gameEvent('Game - Mark No Show', game));
  };
