import type { Game, GameSkillLevel } from '@/domain/records';
import { gameEditedToast } from '@/domain/toasts';
import { orAsItStands, saveOverNow } from '@/server/asItStands';
import { type Answer, type Failure, inTime } from '@/server/ask';
import { loadGame, loadReceipt, saveInGame } from '@/store/actions/games';
import { showToast } from '@/store/actions/toasts';
import { gameConstants } from '@/store/actionTypes';
import type { Asking } from '@/store/store';
import { customisationOf, isChanged, toSave } from './customiseRules';
import {
  type ExpenseRow,
  expensesOver,
  isOnBill,
  isOvertaken,
  withSent as withSentExpenses,
} from './expenseRules';
import {
  changesGuests,
  type GuestEdits,
  guestsToSave,
  type ListedGuest,
  listedGuests,
  withSent,
} from './guestRules';
import { isSameLevels, levelsOf } from './levelRules';
import {
  addExpense,
  type GameCustomisation,
  getAddedExpense,
  postCustomisation,
  postGuests,
  postPrivateCustomisation,
  postSkillLevel,
} from './requests';

/** Saves what is sent with all that other hosts may change, too: `save` lays it over the game as it is now. */
const saveOverGame =
  (
    gameId: string,
    save: (now: Game) => Promise<Answer<Game>>,
    isSaved: (now: Game) => boolean,
  ): Asking<Game> =>
  (dispatch) => {
    const read = () => dispatch(loadGame({ gameId }));
    const saveNow = (goOut: () => void) =>
      saveOverNow(read, (now) => {
        goOut();
        return save(now);
      });
    return dispatch(saveInGame(gameId, saveNow, isSaved));
  };

/**
 * Saves what a host has changed of a game. `leavesLumo`: players on the feed had another price before them, and the host
 * has agreed to take the game off it.
 */
export const customiseGame =
  (gameId: string, entries: Partial<GameCustomisation>, leavesLumo: boolean): Asking<Game> =>
  async (dispatch) => {
    const save = (changes: typeof entries, post: typeof postCustomisation) =>
      dispatch(
        saveOverGame(
          gameId,
          (now) => post({ ...customisationOf(now), ...changes }),
          (now) => !isChanged(changes, now),
        ),
      );
    const changes = toSave(entries);
    if (!leavesLumo) return save(changes, postCustomisation);
    // How private the game is then isn't asked there.
    const { private_game, ...others } = changes;
    const answer = await save(others, postPrivateCustomisation);
    return answer.ok && private_game !== undefined ? save({ private_game }, postCustomisation) : answer;
  };

/** Saves all guests of a game, as these edits leave them. `onSend` gets them as they go out. */
export const addGuestUsersToGame = (
  gameId: string,
  edits: GuestEdits,
  onSend: (guests: ListedGuest[], now: Game) => void,
): Asking<Game> => {
  let sent = edits;
  return saveOverGame(
    gameId,
    (now) => {
      const guests = listedGuests(now, edits);
      sent = withSent(edits, guests, now);
      onSend(guests, now);
      return postGuests(gameId, guestsToSave(guests), now.revision);
    },
    (now) => !changesGuests(sent, now),
  );
};

export const modifyGameSkillLevel = (
  gameId: string,
  setting: { skill_filter: boolean; skill_level: GameSkillLevel[] },
) =>
  saveInGame(
    gameId,
    () => postSkillLevel(gameId, setting),
    (now) => isSameLevels(levelsOf(now), levelsOf(setting)),
  );

/** Hands a guest's new name to the list below. */
export const addGuestUserDetails = (
  payload: { gameId: string; key: string; name: string } | Record<string, never>,
) => ({
  type: gameConstants.GUEST_USER_DETAILS,
  payload,
});

export const gameEdited = () => showToast(gameEditedToast());

/** Nothing was saved: what this host has changed is no longer on the bill. */
export const overtaken: Failure = {
  ok: false,
  message: 'Another host has just changed these expenses. Please look at them again.',
  offline: false,
};

/** Saves what was added, changed and removed among a game's expenses. Its receipt follows them. */
export const saveExpenses =
  (gameId: string, rows: ExpenseRow[]): Asking<unknown> =>
  async (dispatch, getState) => {
    const user_id = getState().loginReducer.user._id;
    const read = () => getAddedExpense(gameId);
    const given = await saveOverNow(read, async ({ added_expense_details: now, revision }) =>
      isOvertaken(now, rows)
        ? overtaken
        : addExpense({ game_id: gameId, user_id, added_expense: expensesOver(now, rows), revision }),
    );
    const sent = withSentExpenses(rows, rows);
    const answer = await orAsItStands<unknown>(given, async () => {
      const stands = await read();
      return stands.ok && isOnBill(sent, stands.data.added_expense_details) ? stands : undefined;
    });
    if (answer.ok) await inTime(dispatch(loadReceipt(gameId)));
    return answer;
  };
