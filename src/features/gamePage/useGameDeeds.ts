/*
 * Holds the state behind a game's page: which question is open, and whose options are. Presses
 * come in through openLink, act, doWithPlayer and doWithGuest, which either act at once or open a
 * dialog through ask. Only proceed carries out what was asked, and it goes by the kind and player
 * stored with the question. The texts are made elsewhere from the viewed state, which is why its
 * clock is refreshed whenever a question opens.
 */
import { useState } from 'react';
import { isSafePeriodOver } from '@/domain/games';
import type { GamePlayer, GuestPlayer } from '@/domain/records';
import { openChat } from '@/doors/chat';
import { gameEvent } from '@/features/games/events';
import * as actions from '@/features/games/pageActions';
import {
  asksAboutNoShows,
  type BottomAction,
  type Chosen,
  type GameLink,
  type GuestOption,
  mustAssignHost,
  type PlayerOption,
  type Viewed,
} from '@/features/games/rules';
import { push } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { useAppDispatch } from '@/store/hooks';
import { useTask } from '@/ui/useTask';
import type { DialogKind } from './dialogs';
import * as pageLinks from './pageLinks';

interface Deeds {
  /** Has the page look at the clock anew. */
  check: () => void;
  /** Whoever leaves from here finds the list that they came from loaded anew. */
  reloadsFeed: boolean;
}

/** What the viewer does on a game's page, and what is asked before. */
export const useGameDeeds = (viewed: Viewed, { check, reloadsFeed }: Deeds) => {
  const { game, userId, split } = viewed;
  const dispatch = useAppDispatch();
  const posting = useTask();
  // The player is kept with the question, so that the answer acts on the one who was asked about.
  const [dialog, setDialog] = useState<{ kind: DialogKind; player?: GamePlayer }>();
  const [chosen, setChosen] = useState<Chosen>();

  const ask = (kind: DialogKind, player?: GamePlayer) => {
    // What leaving costs may have changed since the page was drawn.
    check();
    setDialog({ kind, player });
  };
  const close = () => setDialog(undefined);

  const proceed = () => {
    // Read from the clock at the moment of the answer, as the dialog may have stood open past the
    // end of the safe period. It only goes into the events.
    const timeLeft = isSafePeriodOver(game, userId, new Date()) ? 'Expired' : 'Available';
    // Taken out before closing. With no dialog open the kind is undefined and no case applies;
    // 'assign' has no case either, so its button merely closes it.
    const { kind, player } = dialog ?? {};
    close();
    switch (kind) {
      case 'post':
      case 'unpost':
        // One action serves both ways: true puts the game up, false takes it down.
        return posting.run(() => dispatch(actions.changePosting(game, kind === 'post')));
      case 'cancel':
        dispatch(actions.cancelGameAPI(game));
        return dispatch(gameEvent('Game - Cancel Booking', game, { 'Safe Cancellation Time': timeLeft }));
      case 'leave':
        dispatch(actions.LeaveGameApi(game._id, reloadsFeed));
        return dispatch(gameEvent('Game - Leave Game', game, { 'Safe Cancellation Time': timeLeft }));
      case 'kick':
        // The player is optional in the dialog's state, and without one there is nobody to remove.
        if (!player) return;
        dispatch(actions.kickPlayer(game, player));
        return dispatch(gameEvent('Game - Kicked', game, { kicked_out_player: player.handle }));
      case 'noShows':
        return dispatch(pageLinks.openNoShows(game));
    }
  };

  const openLink = (link: GameLink) => {
    if (link === 'cancel') ask('cancel');
    else if (link === 'leave') ask(mustAssignHost(viewed) ? 'assign' : 'leave');
    else dispatch(pageLinks.followLink(link, game));
  };

  // Splitting goes straight to its screen unless the game calls for the no-show question; the
  // other actions need no question.
  const act = (action: BottomAction) => {
    if (action !== 'split') dispatch(pageLinks.takeAction(action, game));
    else if (asksAboutNoShows(game)) ask('noShows');
    else dispatch(pageLinks.openSplit(game));
  };

  const doWithPlayer = async (option: PlayerOption, player: GamePlayer) => {
    // The options close before anything else, so they don't stay open over a dialog or a new
    // screen.
    setChosen(undefined);
    switch (option) {
      case 'message':
        // The sheet goes first.
        await wait(200);
        return openChat({ selectedUser: player, newChat: true });
      case 'profile':
        return push('UserProfile', { user_id: player._id });
      case 'kick':
        // Only asks; the removal itself waits for proceed.
        return ask('kick', player);
      // The remaining options change the player's standing in the game and need the split as it is
      // now known.
      default:
        return dispatch(actions.changePlayer(option, game, player, split));
    }
  };

  // A guest without an id is passed on with an empty one. Any option other than editing or marking
  // as paid marks the guest as unpaid.
  const doWithGuest = (option: GuestOption, { _id = '' }: GuestPlayer) => {
    setChosen(undefined);
    if (option === 'edit') push('CustomiseScreen', { gameId: game._id, channel: game.channel });
    else if (option === 'markPaid') dispatch(actions.markUserAsPaid(game, _id, true));
    else dispatch(actions.markUserAsUnPaid(game, _id, true));
  };
  // The answer that everybody came: it goes on to the split, where proceed would open the no-show
  // list instead.
  const skipNoShows = () => {
    close();
    dispatch(pageLinks.openSplit(game, { asked: true }));
  };

  return {
    dialog,
    ask,
    close,
    proceed,
    /** Only of one question. */
    skip: dialog?.kind === 'noShows' ? skipNoShows : undefined,
    openLink,
    act,
    /** Whose options are open. */
    chosen,
    choose: setChosen,
    doWithPlayer,
    doWithGuest,
  };
};
