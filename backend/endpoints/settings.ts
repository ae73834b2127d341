import type { AppBuildDetails, NotificationPreference, NotificationPreferences } from '@/domain/records';
import { type Endpoints, Refusal } from '../endpoint';
import type { State, StoredUser } from '../state';
import { readPushToken } from './accounts';
import { acceptAllRequests } from './follows';
import { userRecord } from './profiles';

const newestBuild = 1;
const switches: NotificationPreference[] = [
  'follows',
  'shoutout',
  'comments',
  'emailReceipts',
  'smsReceipts',
];

export const settings: Endpoints = {
  'GET v2/preferences/': ({ state, me }) => preferences(state, me),
  'POST v2/preferences/': ({ state, me, body }) => {
    const changed = switches.filter((name) => typeof body[name] === 'boolean');
    if (changed.length === 0) throw new Refusal('There is no such preference.');
    state.preferences[me._id] = {
      ...preferences(state, me).notifications,
      ...Object.fromEntries(changed.map((name) => [name, body[name]])),
    };
    return preferences(state, me);
  },

  'POST v2/user/user_account_update': (call) => {
    const { me, body } = call;
    const { visibility } = body;
    if (visibility !== 'public' && visibility !== 'private')
      throw new Refusal('An account is public or private.');
    me.visibility = visibility;
    if (visibility === 'public') acceptAllRequests(call);
    return userRecord(call, me);
  },

  'POST v3/notifications/update_device_token': ({ state, me, body: { fcm_token } }) => {
    const token = readPushToken(fcm_token);
    if (!token) throw new Refusal('This device has no push token.');
    // A phone belongs to whoever signed in last.
    for (const user of Object.values(state.users))
      user.device_tokens = user.device_tokens?.filter((device) => device.token !== token);
    me.device_tokens = [...(me.device_tokens ?? []), { token }];
    return null;
  },

  'POST v2/user/app_build_details': (): AppBuildDetails => ({ version_number: newestBuild }),
};

const preferences = (state: State, { _id }: StoredUser): NotificationPreferences => ({
  notifications: { ...Object.fromEntries(switches.map((name) => [name, false])), ...state.preferences[_id] },
});
