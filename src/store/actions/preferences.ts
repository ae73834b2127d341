import type { NotificationPreference, NotificationPreferences, UserRecord } from '@/domain/records';
import { back, thisScreen } from '@/platform/navigation';
import { ask } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { fields, filled, nothing } from '@/server/needs';
import { loginConstants } from '../actionTypes';
import { type Asking, batch } from '../store';

export const fetchPreference = () =>
  ask('get', 'v2/preferences/', undefined, { needs: fields<NotificationPreferences>('notifications') });

/** Takes one preference at a time. */
export const updatePreference = (change: Partial<Record<NotificationPreference, boolean>>) =>
  askInTurn('preferences', 'post', 'v2/preferences/', change, { needs: nothing });

/** Saves settings of the account, then closes the screen that changed them. */
export const userAccountUpdate =
  (fields: Pick<UserRecord, 'visibility'>): Asking<Partial<UserRecord>> =>
  async (dispatch, getState) => {
    const isStillOpen = thisScreen();
    dispatch(accountLoading(true));
    const answer = await ask('post', 'v2/user/user_account_update', fields, {
      needs: filled<Partial<UserRecord>>({}),
    });
    if (answer.ok) {
      const user = { ...getState().loginReducer.user, ...answer.data };
      dispatch(batch({ type: loginConstants.CREATE_USER_SUCCESS, payload: user }, accountLoading(false)));
      if (isStillOpen()) back();
    } else {
      dispatch(accountLoading(false));
    }
    return answer;
  };

const accountLoading = (payload: boolean) => ({ type: loginConstants.LOADING_ACCOUNT_UPDATE, payload });
