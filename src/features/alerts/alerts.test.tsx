import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff, delayReply } from '@tests/session';
import { expect, test } from 'vitest';
import type { AlertRecord, AlertType, Club } from '@/domain/records';
import { back, go } from '@/platform/navigation';
import { navigateNotification } from '@/shell/notificationRouter';
import { alertKinds } from './alertKinds';
import { openAlert } from './openAlert';

/** Vikram is private, and these ask to follow him. */
const openAlerts = async (...askers: string[]) => {
  const backend = newBackend();
  const vikram = player(backend, 'vikram');
  vikram.user.visibility = 'private';
  for (const { _id } of Object.values(backend.state.users))
    for (const list of ['followers', 'requests', 'following'] as const)
      vikram.user[list] = vikram.user[list].filter((id) => id !== _id);
  backend.state.alerts.user_vikram = [];
  const ask = (handle: string) => {
    const { user, post } = player(backend, handle);
    Object.assign(user, { following: [], sent_requests: [] });
    return post('v2/user/send_friend_request/user_vikram');
  };
  for (const handle of askers) await ask(handle);
  const app = await openApp({ backend, as: 'vikram', at: 'Alert' });
  return { ...app, vikram, ask };
};

const unread = () => document.querySelectorAll('[data-testid="unread"]').length;

test('who asks to follow is answered in the list or behind its card, and is gone from both', async () => {
  const app = await openAlerts('asha', 'divya', 'meera');
  await app.sees('meera, divya and 1 other');
  const reconnect = cutOff('v2/user/accept');
  await app.press('Accept meera');
  await app.sees('No connection');
  reconnect();
  await app.press('Accept meera');
  await app.sees('meera started following you');
  await app.sees('Follow Back');
  expect(app.vikram.user).toMatchObject({ followers: ['user_meera'], requests: ['user_asha', 'user_divya'] });

  await app.press('follow-requests');
  await app.press('Decline asha');
  await app.seesNo('asha');
  await app.press('Accept divya');
  await app.sees('No more follow requests!');
  await app.press('back');
  await app.sees('divya started following you');
  await app.seesNo('asha');
  await app.seesNo('Follow requests');
});

test('what was answered on another device or taken back loses its buttons with the next press', async () => {
  const app = await openAlerts('asha', 'divya');
  await app.sees('divya requested to follow you');
  await app.vikram.post('v2/user/accept_friend_request/user_asha');
  await player(app.backend, 'divya').post('v2/user/send_friend_request/user_vikram');
  await app.press('Accept asha');
  await app.sees('asha started following you');
  await app.press('Accept divya');
  await app.sees('This request was taken back.');
  await app.seesNo('divya requested to follow you');
  expect(app.store.getState().loginReducer.user).toMatchObject({ followers: ['user_asha'], requests: [] });
});

test('only an answer that holds no alerts says that there are none', async () => {
  const backend = newBackend();
  backend.state.alerts = {};
  const app = await openApp({ backend, as: 'vikram', at: 'Home' });
  const reconnect = cutOff('v2/alerts');
  await app.press('Alerts');
  await app.sees('No connection');
  await app.seesNo('No Alerts Yet');
  reconnect();
  await app.press('Retry');
  await app.sees('No Alerts Yet');

  await app.press('Home');
  await player(backend, 'rahul').post('v2/user/send_friend_request/user_vikram');
  await app.press('Alerts');
  await app.sees('rahul');
  await app.press('Home');
  backend.state.alerts = {};
  await app.press('Alerts');
  await app.sees('No Alerts Yet');
});

test('an alert that comes while the player looks at the list joins it, and is read once they have left', async () => {
  const app = await openAlerts('asha');
  await expect.poll(() => app.vikram.user.device_tokens).toHaveLength(1);
  await app.sees('asha requested to follow you');
  await app.ask('divya');
  await app.sees('divya requested to follow you');
  expect(unread()).toBe(2);
  await app.press('Home');
  await expect
    .poll(() => app.backend.state.alerts.user_vikram.map(({ readStatus }) => readStatus))
    .toEqual([true, true]);
  expect(document.querySelector('[data-testid="Alerts dot"]')).toBeNull();
  await app.press('Alerts');
  await app.sees('divya requested to follow you');
  expect(unread()).toBe(0);
});

test('whoever waits on a private profile sees at once that they were let in', async () => {
  const backend = newBackend();
  const [asha, priya] = ['asha', 'priya'].map((handle) => player(backend, handle));
  await asha.post('v2/user/send_friend_request/user_priya');
  const app = await openApp({ backend, as: 'asha', at: 'UserProfile', params: { user_id: 'user_priya' } });
  await app.sees('Requested');
  await expect.poll(() => asha.user.device_tokens).toHaveLength(1);
  await priya.post('v2/user/accept_friend_request/user_asha');
  await app.seesNo('Requested');
});

test.each([
  ['while the next page loads', true],
  ['before that', false],
])('the end of the list brings all older alerts, and not back what was answered %s', async (_, isLate) => {
  const backend = newBackend();
  // No other alert is about her.
  const oldest = 'kavya';
  Object.assign(backend.state.alerts.user_asha.at(-1)!, { alertType: 'follows', users: [`user_${oldest}`] });
  const app = await openApp({ backend, as: 'asha', at: 'Alert' });
  await app.sees('commented on your game');
  const list = document.querySelector<HTMLElement>('[data-testid="alerts"]')!;
  const arrive = isLate ? delayReply('v2/alerts') : () => {};
  if (isLate) {
    list.scrollTop = list.scrollHeight;
    await expect.poll(() => document.querySelector('[aria-label="Loading"]')).toBeTruthy();
  }
  await app.press('Decline Deuce and Coffee');
  arrive();
  await app.seesNo('Deuce and Coffee');
  await expect
    .poll(() => {
      list.scrollTop = list.scrollHeight;
      return document.body.textContent;
    })
    .toContain(`${oldest} started following you`);
  // They are still there when the player comes back from one of them.
  await app.press(`picture of ${oldest}`);
  await app.sees('Reliability');
  back();
  await app.sees(`${oldest} started following you`);
  const asked = app.backend.state.alerts.user_asha.filter(({ alertType }) => alertType === 'clubInvite');
  expect(asked.filter(({ action }) => action === 'pending')).toEqual([]);
});

const told: AlertRecord = {
  _id: 'one',
  alertType: 'follows',
  lastUsers: [{ _id: 'user_vikram', handle: 'vikram', name: 'Vikram', profile_picture: '' }],
  modified_at: '2027-03-05T18:00:00+05:30',
  readStatus: false,
};
const game = {
  _id: 'game_one_spot_left',
  channel: 'channel_one_spot_left',
  name: 'One spot left',
  users: [],
};
const club = { _id: 'club_sunday_legs', channel: 'channel_sunday_legs', name: 'Sunday Legs' };

test('each kind of alert leads where it belongs, and nowhere when that is missing', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  await app.sees('Gather & Win');
  const opens = async (alertType: AlertType, change: object) => {
    go('home_stack', { screen: 'Home' });
    app.store.dispatch(openAlert(alertKinds[alertType].opens ?? 'player', { ...told, ...change }));
    return openRoute();
  };
  const targets: [AlertType, object, string, object?][] = [
    ['follows', {}, 'UserProfile', { user_id: 'user_vikram' }],
    ['madeCohost', { game }, 'GameInfo', { tab: 0, channel: { _id: game.channel } }],
    ['WlGameSpotOpened', { game }, 'GameDetails', { gameId: game._id }],
    ['WlGameSpotOpened', { game: { ...game, users: ['user_asha'] } }, 'GameInfo'],
    ['commentOnGame', { game, feed: 'post_one' }, 'PostComments', { game: { _id: 'post_one' } }],
    [
      'commentMention',
      { game, comment: { feed: 'post_two' } },
      'PostComments',
      { game: { _id: 'post_two' } },
    ],
    ['madeCaptain', { club }, 'ClubTab', { club: { _id: club._id } }],
    // She leads this one, and not the other.
    ['friendJoinedClub', { club }, 'ClubJoinRequest', { clubId: club._id }],
    ['friendJoinedClub', { club: { ...club, _id: 'club_net_gains' } }, 'ClubTab'],
    ['follows', { lastUsers: [] }, 'Home'],
    ['shoutout', {}, 'Home'],
    ['clubInvite', {}, 'Home'],
  ];
  app.store.dispatch({
    type: 'SET_USER',
    payload: {
      ...app.store.getState().loginReducer.user,
      new_clubs: [{ ...club, captains: [{ _id: 'user_asha' }], members: [] } as unknown as Club],
    },
  });
  for (const [alertType, change, name, params = {}] of targets)
    expect(await opens(alertType, change), alertType).toMatchObject({
      name,
      ...(name !== 'Home' && { params }),
    });
});

test('the club in a sentence about a player opens the club alone', async () => {
  const backend = newBackend();
  backend.state.alerts.user_vikram = backend.state.alerts.user_asha.filter(
    ({ alertType }) => alertType === 'acceptedClubInvite',
  );
  const app = await openApp({ backend, as: 'vikram', at: 'Alert' });
  await app.press('Net Gains');
  await expect.poll(() => openRoute().name).toBe('ClubTab');
  back();
  await expect.poll(() => openRoute().name).toBe('Alert');
  await app.press(backend.state.clubs.club_net_gains.created_by.replace('user_', ''));
  await expect.poll(() => openRoute().name).toBe('UserProfile');
});

test('a push without a target opens the list, also when the follow requests lie on top of it', async () => {
  const app = await openAlerts('asha');
  await app.press('follow-requests');
  await app.sees('Follow Requests');
  app.store.dispatch(navigateNotification({ data: {} }));
  await expect.poll(() => openRoute().name).toBe('Alert');
  await app.sees('asha requested to follow you');
});
