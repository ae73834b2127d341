/*
 * Plays the sign-up steps in a browser against a test backend, and checks both what the player
 * sees and what the account then holds. `openStep` opens any step for a half-finished account and
 * returns `me`, the backend's own record, so `app.me` shows what has really been saved. To make
 * the network fail or lag, tests replace `instance.defaults.adapter` once the app is open, mostly
 * with a wrapper around `backendAdapter`. The answers to permission requests are set before each
 * test and taken back after it.
 */
import type { StoredUser } from '@backend/state';
import { backendAdapter, noNetwork } from '@tests/backendAdapter';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { delayReply } from '@tests/session';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { RouteName } from '@/domain/routes';
import { sentAnalytics } from '@/platform/analytics';
import { back, push } from '@/platform/navigation';
import { instance } from '@/server/client';

/** Opens a step for somebody who has typed their first code, with what they have told since then. */
const openStep = async (at: RouteName, told: Partial<StoredUser> = {}) => {
  const backend = newBackend();
  const me = Object.values(backend.state.users)[0];
  const blank = { handle: 'new_user', name: '', email: '', profile_picture: '', following: [] };
  const open = { name_status: false, email_status: false, sport_status: false, location_status: false };
  // Changes the backend's record in place, which is why `me` stays current later on. `told` comes
  // last and so wins over the blanks: a given name replaces the empty one.
  Object.assign(me, blank, open, { signup_status: false }, told);
  sentAnalytics.length = 0;
  // The handle is read after the record was changed, so the session is opened for "new_user"
  // unless `told` names another.
  const app = await openApp({ as: me.handle, at, backend });
  return { ...app, me };
};

/** What the browser answers when the app asks for the player's place and for notifications. */
const browserAnswers = (location: PermissionState, notifications: NotificationPermission) => {
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: location } as PermissionStatus);
  // Both the standing permission and the answer to a request are replaced, and they agree,
  // whichever of them the app looks at.
  vi.stubGlobal('Notification', { permission: notifications, requestPermission: async () => notifications });
};

const tick = () => page.getByLabelText('Available');

// With both refused, neither permission step is left out. A test that needs other answers calls
// `browserAnswers` again before it opens the app.
beforeEach(() => browserAnswers('denied', 'denied'));

afterEach(() => {
  vi.restoreAllMocks();
  // `vi.restoreAllMocks` brings back spied methods but not stubbed globals, so `Notification`
  // needs this call as well.
  vi.unstubAllGlobals();
});

test('a new player tells who they are, refuses what they like to, and arrives in the app', async () => {
  const app = await openStep('NameScreen');
  // The space at the end is deliberate: the account must hold the name without it.
  await app.type('Full name', 'Noor Ali ');
  await app.press('submit');

  // Seven characters are the suggested "noorali". It is accepted as it stands, without any typing.
  await app.sees('7/20 Characters');
  await app.press('submit');

  await app.type('Email ID', 'Noor@Mail.in');
  await app.press('submit');

  await app.press('maybe-later');

  // Tapped in the reverse order of the chips, to show that the saved list follows the chips and
  // not the taps.
  await app.press('preferencesquash');
  await app.press('preferencefootball');
  await app.press('submit');

  await app.press('Share location');
  await app.press('Allow notifications');
  await app.sees('Venues');

  expect(app.me).toMatchObject({
    name: 'Noor Ali',
    handle: 'noorali',
    email: 'noor@mail.in',
    profile_picture: expect.stringContaining('/pictures/'),
    fav_sports: ['football', 'squash'],
    signup_status: true,
    notif: true,
  });
  // The browser's refusal is kept in the app's own state, while the account holds `notif: true`
  // all the same.
  expect(app.store.getState().userReducer).toMatchObject({ notif_denied: true });
  const events = sentAnalytics.filter(
    ([service, operation]) => service === 'Mixpanel' && operation === 'track',
  );
  // Compares the complete list, so an event that is sent twice, left out or sent out of turn fails
  // here.
  expect(events.map(([, , name]) => name).filter((name) => String(name).startsWith('Signup'))).toEqual([
    'Signup - Full Name Entered',
    'Signup - Handle Entered',
    'Signup - Email Entered',
    'Signup - DP Crossed',
    'Signup - Sport Preferences Crossed',
    'Signup - Location Crossed',
    'Signup - Notifications Crossed',
    'Signup - Completed',
  ]);
});

test('whoever loses the session half-way starts anew', async () => {
  const app = await openStep('NameScreen');
  const ask = backendAdapter(app.backend);
  instance.defaults.adapter = (config) => {
    // Gone any earlier, whatever the app asks for by itself would hear of it before the name is sent.
    if (config.url?.includes('modify_user')) app.backend.state.sessions = {};
    return ask(config);
  };
  await app.type('Full name', 'Noor Ali');
  await app.press('submit');
  await app.sees('Welcome to Zendaro');
  expect(app.store.getState().loginReducer.token).toBe('');
});

test('whoever looks at a venue half-way is led to the step that is open', async () => {
  const app = await openStep('UserName', { name: 'Noor Ali' });
  const { _id: venue_id, type: sport } = Object.values(app.backend.state.venues)[0];
  push('VenueScreen', { venue_id, sport });
  await app.press('Book a game');
  // The account has a name but no handle of its own, so the booking leads to the handle and not
  // back to the first step.
  await expect.poll(() => openRoute().name).toBe('UserName');
});

test('a step is left out once its permission is given', async () => {
  // Has to come before `openStep`, so that the app finds both permissions given when it looks for
  // the next step.
  browserAnswers('granted', 'granted');
  const app = await openStep('SportsInterst', { name: 'Noor', handle: 'noor' });
  await app.press('submit');
  await app.sees('Venues');
  // No location step is shown, so the step for sports has to save `location_status` along with its
  // own fields.
  expect(app.me).toMatchObject({ fav_sports: [], sport_status: true, location_status: true });
});

test('a fault in the name stands until it is edited', async () => {
  const app = await openStep('NameScreen');
  // Breaks two rules at once. Only the double space is named, and the digit comes up after that is
  // mended.
  await app.type('Full name', 'Noor  4li');
  await app.press('submit');
  await app.sees('double spaces');
  await expect.element(page.getByTestId('disabled-submit')).toBeVisible();
  await app.type('Full name', 'Noor 4li');
  await app.seesNo('double spaces');
  await app.press('submit');
  await app.sees('Special characters and numbers');
  expect(app.me.name).toBe('');
});

test('what is said about a user name is about the one in the field', async () => {
  const app = await openStep('UserName', { name: 'Noor Ali' });
  // Waits for the suggestion, so that it cannot arrive later and mix with what is typed below.
  await app.sees('noorali');
  const ask = backendAdapter(app.backend);
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  instance.defaults.adapter = async (config) => {
    // The closing quote matters: "rohan.n" does not match and is answered at once, so the older
    // lookup is the last to be answered.
    if (String(config.data).includes('"rohan"')) await held;
    return ask(config);
  };

  await app.type('unTextBox', 'Rohan');
  await app.type('unTextBox', 'Rohan.n');
  await expect.element(tick()).toBeVisible();
  release();
  // Gives the late answer time to do its harm. A check right after `release` could pass before the
  // answer had arrived.
  await new Promise((resolve) => setTimeout(resolve, 100));
  await expect.element(tick()).toBeVisible();
  await app.seesNo('This username already exists');

  // The hold is over by now, so this lookup is answered directly. It shows that "rohan" is taken,
  // and so that the late answer above would have been a complaint.
  await app.type('unTextBox', 'rohan');
  await app.sees('This username already exists. Please pick another');
  await expect.element(page.getByTestId('disabled-submit')).toBeVisible();
});

test('a user name that could not be looked up is looked up again before it is saved', async () => {
  const app = await openStep('UserName', { name: 'Noor Ali' });
  await app.sees('noorali');
  instance.defaults.adapter = noNetwork;
  await app.type('unTextBox', 'rohan');
  await app.press('submit');
  await app.sees('No connection');
  // A lookup without an answer must not pass for a free name.
  await expect.element(tick()).not.toBeInTheDocument();

  instance.defaults.adapter = backendAdapter(app.backend);
  await app.press('submit');
  await app.sees('This username already exists');
  // Both presses ended at the lookup, so the account still has the handle it started with.
  expect(app.me.handle).toBe('new_user');
});

test('a suggestion does not replace what the player has typed', async () => {
  const backend = newBackend();
  const answer = backend.handle;
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Replaced in the backend before the app opens, because the suggestion is asked for without any
  // action of the player. An adapter set after opening could be too late.
  backend.handle = async (request) => {
    if (request.path.includes('get_unique_handle')) await held;
    return answer(request);
  };
  const app = await openApp({ as: 'asha', at: 'UserName', backend });
  await app.type('unTextBox', 'mine');
  release();
  await new Promise((resolve) => setTimeout(resolve, 100));
  // Four characters are "mine". The suggestion would have changed the count.
  await app.sees('4/20 Characters');
});

test('a failed save says so, keeps the address and can be repeated', async () => {
  const app = await openStep('EmailScreen', { name: 'Noor', handle: 'noor' });
  await app.type('Email ID', 'noor@mail.in');
  instance.defaults.adapter = noNetwork;
  await app.press('submit');
  await app.sees('No connection');
  await expect.element(page.getByTestId('loader')).not.toBeInTheDocument();
  expect(app.store.getState().loginReducer.user.handle).toBe('noor');

  instance.defaults.adapter = backendAdapter(app.backend);
  // The address is not typed again, so this press has to send what the field has kept.
  await app.press('submit');
  await app.sees('Set a profile photo!');
  expect(app.me).toMatchObject({ email: 'noor@mail.in', email_status: true });
});

test('whoever goes back while a save hangs can correct the step before', async () => {
  const app = await openStep('NameScreen');
  await app.type('Full name', 'Noor Ali');
  await app.press('submit');
  await app.sees('7/20 Characters');
  const arrive = delayReply(`v2/user/modify_user/${app.me._id}`);
  await app.press('submit');
  // Only the reply is held back. The account already has the new handle while the app still waits
  // to hear of it.
  await expect.poll(() => app.me.handle).toBe('noorali');
  back();
  await app.sees('What’s your full name?');
  await app.type('Full name', 'Noor Khan');
  await app.press('submit');
  await expect.poll(() => app.me.name).toBe('Noor Khan');
  arrive();
});

/** Keeps a save back until `arrive`. `kept` tells what the account holds after each save of that field. */
const holdBack = (app: Awaited<ReturnType<typeof openStep>>, field: 'handle' | 'email', value: string) => {
  const ask = backendAdapter(app.backend);
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const kept: unknown[] = [];
  instance.defaults.adapter = async (config) => {
    // Undefined for requests that save no account or lack this field. They pass straight through
    // and leave nothing in `kept`.
    const saved = config.url?.includes('modify_user') ? JSON.parse(config.data)[field] : undefined;
    // Waits before the backend is asked, so the save itself comes late and can overwrite a newer
    // one. With `delayReply` only the answer would be late.
    if (saved === value) await arrival;
    const reply = await ask(config);
    // Notes what the account holds, not what was sent, so `kept` shows the order in which saves
    // took effect.
    if (saved) kept.push(app.me[field]);
    return reply;
  };
  return { arrive, kept };
};

test('a correction holds, though what it corrects reaches the backend after it', async () => {
  const app = await openStep('NameScreen');
  const { arrive, kept } = holdBack(app, 'handle', 'noorali');
  await app.type('Full name', 'Noor Ali');
  await app.press('submit');
  await app.sees('7/20 Characters');
  await app.press('submit');
  back();
  await app.type('Full name', 'Noor Khan');
  await app.press('submit');
  await app.type('unTextBox', 'noor.khan');
  await app.press('submit');
  await app.sees('What’s your email?');
  arrive();
  // The correction lands first, the held save then overwrites it, and the third entry is the app
  // saving the correction once more.
  await expect.poll(() => kept).toEqual(['noor.khan', 'noorali', 'noor.khan']);
});

test('a corrected address counts as confirmed, though the first one reaches the backend after it', async () => {
  const app = await openStep('UserName', { name: 'Noor' });
  const { arrive, kept } = holdBack(app, 'email', 'nor@mail.in');
  await app.type('unTextBox', 'noor.ali');
  await app.press('submit');
  await app.type('Email ID', 'nor@mail.in');
  await app.press('submit');
  back();
  // Going back has led to the handle, which is confirmed again to reach the address.
  await app.press('submit');
  await app.type('Email ID', 'noor@mail.in');
  await app.press('submit');
  await app.sees('Set a profile photo!');
  arrive();
  await expect.poll(() => kept).toEqual(['noor@mail.in', 'nor@mail.in', 'noor@mail.in']);
  // The repeated save has to leave the address confirmed, not merely correct.
  expect(app.me.email_status).toBe(true);
});

test('a chosen picture becomes the profile photo', async () => {
  const app = await openStep('ProfilePhoto', { name: 'Noor', handle: 'noor' });
  // Name and type say picture, but the content is text, so the fault shows only when the picture
  // is decoded.
  chooseNext(new File(['no picture'], 'notes.png', { type: 'image/png' }));
  await app.press('uploadButton');
  await app.sees('This picture cannot be read');

  chooseNext(await photo());
  await app.press('uploadButton');
  await app.sees('What sports do you play?');

  const picture = await createImageBitmap(
    await (await fetch(app.store.getState().loginReducer.user.profile_picture ?? '')).blob(),
  );
  // The photo measures 40 by 20, so it has been cut to a square with the length of its shorter
  // side.
  expect([picture.width, picture.height]).toEqual([20, 20]);

  back();
  // A photo is already saved, so "Maybe later" must not put the usual picture in its place.
  await app.press('maybe-later');
  await app.sees('What sports do you play?');
  expect(app.me.profile_picture).not.toContain('avatar');
});

test.each([
  ['counts once it has arrived', false],
  ['gives way to the usual one if it never arrives', true],
])('a photo on its way holds nobody back, and %s', async (_, isLost) => {
  const app = await openStep('ProfilePhoto', { name: 'Noor', handle: 'noor' });
  const ask = backendAdapter(app.backend);
  let end = () => {};
  const ended = new Promise<void>((resolve) => {
    end = resolve;
  });
  instance.defaults.adapter = async (config) => {
    const isPhoto = config.url?.includes('upload_user_image');
    if (isPhoto) await ended;
    // After the wait the upload either fails as if the network were gone or goes through. Every
    // other request is answered as usual.
    return (isPhoto && isLost ? noNetwork : ask)(config);
  };
  chooseNext(await photo());
  await app.press('uploadButton');
  await app.sees('Edit');
  await app.press('maybe-later');
  await app.sees('What sports do you play?');
  // The player has moved on, but nothing is saved yet: which picture counts is open until the
  // upload ends.
  expect(app.me.profile_picture).toBe('');
  end();
  await expect.poll(() => app.me.profile_picture).not.toBe('');
  expect(app.me.profile_picture?.includes('avatar')).toBe(isLost);
  // The end of the upload must not move the player away from the step reached meanwhile.
  await app.sees('What sports do you play?');
});

const photo = async () => {
  // Wider than high, so that cutting to a square can be seen from the size.
  const canvas = new OffscreenCanvas(40, 20);
  canvas.getContext('2d')?.fillRect(0, 0, 40, 20);
  return new File([await canvas.convertToBlob()], 'me.png', { type: 'image/png' });
};

/** Stands in for the browser's own file dialog, which the next press opens. */
const chooseNext = (file: File) =>
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementationOnce(function (this: HTMLInputElement) {
    // A `FileList` has no constructor, so a `DataTransfer` is used to get one.
    const files = new DataTransfer();
    files.items.add(file);
    this.files = files.files;
    // Setting `files` from a script fires no event, so the change has to be announced by hand.
    this.dispatchEvent(new Event('change'));
  });

test('friends are found among the contacts and followed', async () => {
  const app = await openStep('SearchContacts', { name: 'Noor', handle: 'noor' });
  await app.press('Search your contacts');
  await app.sees('Players you might know');
  // The button is named after the friend's handle, which is known only when the matches are in the
  // store.
  const friend = await vi.waitUntil(() => app.store.getState().loginReducer.contacts[0]);
  await app.press(`follow-${friend.handle}`);
  await app.sees('Following');
  expect(app.me.following).toEqual([friend._id]);
  await app.press('Next');
  await app.sees('Where you at?');
});

test('a search for friends that failed is not told as "no matches"', async () => {
  const app = await openStep('SearchContacts', { name: 'Noor', handle: 'noor' });
  const ask = backendAdapter(app.backend);
  // Only the search fails. With the whole network gone, the message could come from some other
  // request.
  instance.defaults.adapter = (config) => (config.url?.includes('sync_contacts') ? noNetwork : ask)(config);
  await app.press('Search your contacts');
  await app.sees('No connection');
  await app.seesNo('No matches found');
  instance.defaults.adapter = ask;
  await app.press('Retry');
  await app.sees('Follow');
});
