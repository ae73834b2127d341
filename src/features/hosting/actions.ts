import type { Game, GameReceipt, GameSkillLevel } from '@/domain/records';
import { gameEditedToast } from '@/domain/toasts';
import { orAsItStands } from '@/server/asItStands';
import type { Answer } from '@/server/ask';
import { getReceipt, loadGame } from '@/store/actions/games';
import { keepGame, keepOfGame } from '@/store/actions/ownGame';
import { showToast } from '@/store/actions/toasts';
import { gameConstants } from '@/store/actionTypes';
import type { Asking } from '@/store/store';
import { changesGuests, type GuestEdits, guestsToSave, type ListedGuest } from './guestRules';
import {
  addExpense,
  type GameCustomisation,
  postCustomisation,
  postGuests,
  postPrivateCustomisation,
  postSkillLevel,
} from './requests';

/** Saves a change of a game, and keeps the game that it is answered with. */
const changed =
  (request: () => Promise<Answer<Game>>): Asking<Game> =>
  async (dispatch) => {
    const answer = await request();
    if (answer.ok) dispatch(keepGame(answer.data));
    return answer;
  };

export const customiseGame = (game: GameCustomisation) => changed(() => postCustomisation(game));

/** Takes the game off the feed, as the host has agreed to. How private it is then isn't asked here. */
export const customisePrivateGame = ({ private_game: _, ...game }: GameCustomisation) =>
  changed(() => postPrivateCustomisation(game));

/** Saves all guests of a game, as these edits have left them. */
export const addGuestUsersToGame =
  (gameId: string, guests: ListedGuest[], edits: GuestEdits): Asking<Game> =>
  async (dispatch) =>
    orAsItStands(await dispatch(changed(() => postGuests(gameId, guestsToSave(guests)))), async () => {
      const stands = await dispatch(loadGame({ gameId }));
      return stands.ok && !changesGuests(edits, stands.data) ? stands : undefined;
    });

export const modifyGameSkillLevel = (
  gameId: string,
  setting: { skill_filter: boolean; skill_level: GameSkillLevel[] },
) => changed(() => postSkillLevel(gameId, setting));

/** Hands a guest's new name to the list below. */
export const addGuestUserDetails = (
  payload: { gameId: string; key: string; name: string } | Record<string, never>,
) => ({
  type: gameConstants.GUEST_USER_DETAILS,
  payload,
});

export const gameEdited = () => showToast(gameEditedToast());

/** Loads what the player reads of a game's costs. */
export const fetchNewReceipt =
  (gameId: string): Asking<GameReceipt> =>
  async (dispatch, getState) => {
    const answer = await getReceipt(gameId, getState().loginReducer.user._id);
    if (answer.ok) dispatch(keepOfGame(gameId, { receipt: answer.data }));
    return answer;
  };

/** Saves all expenses of a game. Its receipt follows them. */
export const saveExpenses =
  (gameId: string, added_expense: { type: string; amount: number }[]): Asking<null> =>
  async (dispatch, getState) => {
    const user_id = getState().loginReducer.user._id;
    const answer = await addExpense({ game_id: gameId, user_id, added_expense });
    if (answer.ok) await dispatch(fetchNewReceipt(gameId));
    return answer;
  };
