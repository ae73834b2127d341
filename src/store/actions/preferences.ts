/*
 * Reads and changes the notification preferences, and saves account settings such as visibility.
 * Preference calls go through one turn named `preferences` and leave the store alone; their
 * callers use the answer. An account save writes to the store, laying only its own fields over the
 * user held by then. Both kinds of change look up the current state when an answer is lost, so
 * that a change that did arrive counts as done.
 */
import type { NotificationPreference, NotificationPreferences, UserRecord } from '@/domain/records';
import { back, thisScreen } from '@/platform/navigation';
import { orAsItStands } from '@/server/asItStands';
import { type Answer, ask } from '@/server/ask';
import { inTurn } from '@/server/askInTurn';
import type { requestConfig } from '@/server/client';
import { fields, filled, nothing } from '@/server/needs';
import { loginConstants } from '../actionTypes';
import { type Asking, batch } from '../store';
import { newSave, orAsAccountStands, says } from './ownAccount';

const path = 'v2/preferences/';

const read = (config: typeof requestConfig) =>
  ask('get', path, undefined, { needs: fields<NotificationPreferences>('notifications'), config });

export const fetchPreference = () => inTurn('preferences', read);

/** Takes one preference at a time. */
export const updatePreference = (change: Partial<Record<NotificationPreference, boolean>>) =>
  inTurn('preferences', async (config): Promise<Answer<unknown>> => {
    const answer = await ask('post', path, change, { needs: nothing, config });
    return orAsItStands<unknown>(answer, async () => {
      const now = await read(config);
      // Compares strictly, so a preference missing from the reply does not pass for one that is
      // switched off.
      const isKept =
        now.ok &&
        Object.entries(change).every(
          ([name, isOn]) => now.data.notifications[name as NotificationPreference] === isOn,
        );
      return isKept ? now : undefined;
    });
  });

/** Saves settings of the account, then closes the screen that changed them. */
export const userAccountUpdate =
  (changed: Pick<UserRecord, 'visibility'>): Asking<Partial<UserRecord>> =>
  async (dispatch, getState) => {
    // Taken before the first wait: by the time the answer comes the player may have moved on, and
    // `back()` would close the wrong screen.
    const isStillOpen = thisScreen();
    // Whoever waited may follow a player who turns public.
    const withSaved = newSave('visibility', ...(changed.visibility === 'public' ? followerFields : []));
    dispatch(accountLoading(true));
    const given = await ask('post', 'v2/user/user_account_update', changed, {
      needs: filled<Partial<UserRecord>>({ ...changed, requests: [] }),
    });
    // After a lost answer the data may be the whole account as read back; `withSaved` picks just
    // the fields of this save from it.
    const answer = await orAsAccountStands(given, (me) => says(me, changed));
    if (answer.ok) {
      const user = withSaved(getState().loginReducer.user, answer.data);
      dispatch(batch({ type: loginConstants.CREATE_USER_SUCCESS, payload: user }, accountLoading(false)));
      if (isStillOpen()) back();
    } else {
      dispatch(accountLoading(false));
    }
    return answer;
  };

/**
 * Turning private leaves these lists out, so that save cannot overwrite them in the store.
 */
const followerFields = ['followers', 'requests'] as const;

const accountLoading = (payload: boolean) => ({ type: loginConstants.LOADING_ACCOUNT_UPDATE, payload });
