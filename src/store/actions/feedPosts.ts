import { isAmong } from '@/domain/games';
import type { BookingStatus, Game, ToastRecord } from '@/domain/records';
import {
  postedOnLumoToast,
  removedFromLumoToast,
  shoutoutGivenToast,
  shoutoutRemovedToast,
} from '@/domain/toasts';
import { thisScreen } from '@/platform/navigation';
import { ask } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { wholeGame } from '@/server/needs';
import { commonConstants } from '../actionTypes';
import { type Asking, batch, type StoreAction } from '../store';
import { saveInGame } from './games';
import { latestAbout } from './latest';
import { keepOfGame } from './ownGame';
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
  changePost(true, 'v2/feed/post_on_lumo', post, [
    showToast(postedOnLumoToast()),
    { type: commonConstants.LOADING_TOAST, payload: true },
  ]);

/** Takes a game off the Lumo feed. */
export const removePostonLumo = (post: { game: string; feed: false }) =>
  changePost(false, 'v2/feed/remove_post_on_lumo', post, [showToast(removedFromLumoToast())]);

const changePost =
  (isPosted: boolean, path: string, body: { game: string }, thanks: StoreAction[]): Change =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    dispatch(postLoading(true));
    const save = () => ask('post', path, body, { needs: wholeGame });
    const answer = await dispatch(saveInGame(body.game, save, ({ feed }) => feed === isPosted));
    dispatch(postLoading(false));
    if (answer.ok && isStillOpen()) dispatch(batch(...thanks));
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
  async (dispatch, getState) => {
    const isStillOpen = thisScreen();
    const isLatest = newPress(gameId);
    const show = (isShoutoutGiven: boolean) => keepOfGame(gameId, { isShoutoutGiven });
    dispatch(show(given));
    const path = given ? 'v2/game/shoutout' : 'v2/game/remove_shoutout';
    const userId = getState().loginReducer.user._id;
    const answer = await dispatch(
      saveInGame(
        gameId,
        () => askInTurn('shoutouts', 'post', path, body, { needs: wholeGame }),
        ({ feed_data }) => isAmong(feed_data?.shoutouts, userId) === given,
      ),
    );
    if (answer.ok) {
      if (isStillOpen()) dispatch(batch(...shoutoutThanks(given)));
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
