import type { BookingStatus, Game, ToastRecord } from '@/domain/records';
import {
  postedOnLumoToast,
  removedFromLumoToast,
  shoutoutGivenToast,
  shoutoutRemovedToast,
} from '@/domain/toasts';
import { ask } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { wholeGame } from '@/server/needs';
import { commonConstants } from '../actionTypes';
import { type Asking, batch, type StoreAction } from '../store';
import { latestAbout } from './latest';
import { keepGame, keepOfGame } from './ownGame';
import { showToast } from './toasts';

type Change = Asking<Game>;

interface NewPost {
  game: string;
  posted_by: string;
  booking_date: string;
  game_status: BookingStatus;
}

/** Puts a game on the Lumo feed. */
export const createPostonLumo = (post: NewPost) =>
  changePost('v2/feed/post_on_lumo', post, [
    showToast(postedOnLumoToast()),
    { type: commonConstants.LOADING_TOAST, payload: true },
  ]);

/** Takes a game off the Lumo feed. */
export const removePostonLumo = (post: { game: string; feed: false }) =>
  changePost('v2/feed/remove_post_on_lumo', post, [showToast(removedFromLumoToast())]);

const changePost =
  (path: string, body: object, thanks: StoreAction[]): Change =>
  async (dispatch) => {
    dispatch(postLoading(true));
    const answer = await ask('post', path, body, { needs: wholeGame });
    dispatch(postLoading(false));
    if (answer.ok) dispatch(batch(keepGame(answer.data), ...thanks));
    return answer;
  };

const postLoading = (payload: boolean) => ({ type: commonConstants.POSTON_LUMO_LOADING, payload });

export const shoutOutToInvite = (postId: string, channelId: string, gameId: string) =>
  changeShoutout(true, gameId, { feed: postId, channelId, gameId });

export const removeshoutOutToInvite = (postId: string, channelId: string, gameId: string) =>
  changeShoutout(false, gameId, { feed: postId, channelId, gameId });

const newPress = latestAbout();

/** The switch moves at once, and back when the shoutout is refused. */
const changeShoutout =
  (given: boolean, gameId: string, body: object): Change =>
  async (dispatch) => {
    const isLatest = newPress(gameId);
    const show = (isShoutoutGiven: boolean) => keepOfGame(gameId, { isShoutoutGiven });
    dispatch(show(given));
    const path = given ? 'v2/game/shoutout' : 'v2/game/remove_shoutout';
    const answer = await askInTurn('shoutouts', 'post', path, body, { needs: wholeGame });
    if (answer.ok) {
      dispatch(batch(keepGame(answer.data), ...shoutoutThanks(given)));
      // The game may have been read before the shoutout was there.
      if (isLatest()) dispatch(show(given));
    } else {
      dispatch(show(!given));
    }
    return answer;
  };

const shoutoutThanks = (given: boolean): StoreAction[] => {
  const toast: ToastRecord = given ? shoutoutGivenToast() : shoutoutRemovedToast();
  return [
    { type: commonConstants.SHOUT_OUT_TOAST, payload: toast.subtext ?? '' },
    { type: commonConstants.SHOUTOUT_TOGGLE, payload: true },
    showToast(toast),
  ];
};
