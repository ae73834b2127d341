/*
 * Plays the way into the app in a browser against a test backend: the welcome slides, the number,
 * the code, asking for another one, and the legal documents. Tests about the code begin with
 * `askCode` and take the right code from the backend's outbox. `sentAnalytics` is shared by all
 * tests, so `askCode` empties it before the app opens and checks on events count from there. Where
 * a test must act while a request is open, `delayReply` holds the answer until the test lets it
 * go.
 */
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { delayReply } from '@tests/session';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { sentAnalytics } from '@/platform/analytics';
import { back } from '@/platform/navigation';
import { store as keep, retrieveItem } from '@/platform/storage';
import { requestConfig } from '@/server/client';
import { setDeeplink } from '@/store/actions/session';

/**
 * This number has an account with a verified address, while the next one counts as new. Which way
 * a code can be sent, and where it leads, depends on that.
 */
const asha = '9000000001';
const newNumber = '9812345678';

/** Opens the screen that asks for the code sent to this number. */
const askCode = async (phone: string) => {
  sentAnalytics.length = 0;
  const app = await openApp({ at: 'MobileNumber' });
  await app.type('phone-number-input', phone);
  await app.press('submit');
  await app.sees(`+91 ${phone}.`);
  // Reads the outbox at each call, so after a resend `code()` gives the newer code. With nothing
  // sent it gives "".
  const lastSent = () => app.backend.state.outbox.at(-1);
  return { ...app, lastSent, code: () => lastSent()?.code ?? '' };
};

/**
 * Must never hit the right code by chance: a right code of 0000 gives 1111, any other gives 0000.
 */
const wrong = (code: string) => (code === '0000' ? '1111' : '0000');

/**
 * Keeps events and drops properties, profiles and identities. The order is that of sending, across
 * all services.
 */
const tracked = () =>
  sentAnalytics
    .filter(([, operation]) => ['track', 'recordEvent', 'logEvent'].includes(operation))
    .map(([service, , name]) => `${service}: ${name}`);

afterEach(() => {
  // Also runs after a failed test, so a clock that was faked and not yet restored cannot reach the
  // next one.
  vi.useRealTimers();
});

test('the number screen signs the device out, but a link that waits for the sign-in stays', async () => {
  await keep('user', '{"_id":"user_asha"}');
  const app = await openApp({ as: 'asha' });
  app.store.dispatch(setDeeplink({ url: 'vesk://game/1' }));
  await openApp({ as: 'asha', at: 'MobileNumber' });
  await app.sees('Phone number');
  expect(app.store.getState().loginReducer).toMatchObject({ token: '', user: { _id: '' } });
  // The token is held in the store and in the request headers. If only the store were emptied,
  // requests would go on carrying the old one.
  expect(requestConfig.headers['x-access-token']).toBe('');
  // Polled, since the device's storage may be emptied a moment after the store.
  await expect.poll(() => retrieveItem('user')).toBe(null);
});

test('a new number is signed in with the pasted message, after a wrong code', async () => {
  const app = await askCode(newNumber);
  await app.type('otp-input', wrong(app.code()));
  await userEvent.keyboard('{Enter}');
  await app.sees('The code you entered is invalid. Please try again');
  await expect.element(page.getByTestId('otp-input')).toHaveFocus();
  // Types the whole message, not the bare code, so the field has to find the code in it. This edit
  // must also take the complaint away.
  await app.type('otp-input', app.lastSent()?.text ?? '');
  await app.seesNo('The code you entered is invalid');
  await app.press('submit');
  await app.sees('What’s your full name?');

  // The first "OTP Entered" pair belongs to the wrong code, where `codeRefused` tells CleverTap
  // first. The accepted code is told to Mixpanel first, hence the two Mixpanel entries in a row.
  expect(tracked()).toEqual([
    'Mixpanel: Welcome - Phone number entered',
    'CleverTap: Phone entered',
    'CleverTap: OTP Entered',
    'Mixpanel: Welcome - OTP entered',
    'Mixpanel: Welcome - OTP entered',
    'Mixpanel: Signup - User Created',
    'AppsFlyer: af_complete_registration',
    'CleverTap: OTP Entered',
    'CleverTap: Signup - User Created',
  ]);
  expect(sentAnalytics).toContainEqual(['Mixpanel', 'identify', newNumber]);

  // The browser's own button leads back to the code, which is used.
  back();
  await app.sees('Verify your number');
  await app.press('submit');
  await app.sees('What’s your full name?');
});

test('a player with a verified address can have the code sent there, and is counted down for the next', async () => {
  const app = await askCode(asha);
  await app.press('resendLink');
  // Each tap turns to the other way, also one on the way that is chosen.
  await app.press('rc_vyn_sms_next');
  await app.press('resend-otp-button');
  await app.sees('Wait for a moment and refresh your inbox.');
  // Behind the notice.
  await expect.element(page.getByText('a**a@players.example.')).toBeVisible();
  expect(app.lastSent()).toMatchObject({ kind: 'email', to: 'asha@players.example' });

  await app.type('otp-input', wrong(app.code()));
  await app.press('submit');
  await app.sees('The code you entered is invalid');
  // Whoever has guessed too often is told to ask for another one.
  app.backend.state.codes[asha].wrong_tries = 4;
  // The count of wrong tries was set by hand just before, so a single guess is enough to meet the
  // limit.
  await app.type('otp-input', wrong(app.code()));
  await app.press('submit');
  await app.sees('Please ask for a new one.');
  // Without this the right code typed further down would meet the limit too.
  app.backend.state.codes[asha].wrong_tries = 0;
  // Ends after the first digit of the seconds, so the check does not hang on the exact second.
  await app.sees('Tap to resend in 0:2');
  // Only `Date` is faked, so timers go on running. The countdown has to work from the time of day:
  // one that counted its own ticks would not notice the jump of 29 seconds.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 29_000 });
  await app.sees('Tap to resend.');
  vi.useRealTimers();

  await app.type('otp-input', app.code());
  await app.press('submit');
  await app.sees('Venues');
  expect(openRoute()).toEqual({ name: 'Home', params: { from: 'login', isBack: true } });
  // Looks only for these two events. Others, and the order, are left open here.
  expect(tracked()).toEqual(expect.arrayContaining(['Mixpanel: Login - Successful', 'AppsFlyer: af_login']));
});

test('a new number gets another code by text message alone, once for each tap', async () => {
  const app = await askCode(newNumber);
  await app.press('resendLink');
  await app.sees(`Resend code via SMS to +91 ${newNumber}`);
  await app.press('rc_cancelButton');
  // Cancelling sends nothing, so the outbox still holds just the first code.
  expect(app.backend.state.outbox).toHaveLength(1);
  await app.press('resendLink');
  await app.press('resend-otp-button');
  await app.sees('Code resent');
  expect(app.backend.state.outbox).toHaveLength(2);
  expect(app.lastSent()).toMatchObject({ kind: 'sms', to: newNumber });
});

test('whoever goes back while another code is on its way can correct the number', async () => {
  const app = await askCode(newNumber);
  const arrive = delayReply('v3/user/m');
  await app.press('resendLink');
  await app.press('resend-otp-button');
  await app.seesNo('Resend code?');
  back();
  await app.type('phone-number-input', asha);
  await app.press('submit');
  await app.sees(`+91 ${asha}.`);
  // The late reply is let go only after the check, so the correction had to work without it.
  arrive();
});

test('a code that is still being checked signs nobody in who has asked for one for another number', async () => {
  const app = await askCode(newNumber);
  const arrive = delayReply('user/verify_new_user_otp');
  await app.type('otp-input', app.code());
  await app.press('submit');
  await expect.element(page.getByTestId('loader')).toBeVisible();
  back();
  await app.type('phone-number-input', asha);
  await app.press('submit');
  await app.sees(`+91 ${asha}.`);
  // The answer for the first number comes in while the screen already waits for the code of the
  // second. It must neither sign anybody in nor get in the way of the code typed next.
  arrive();
  await app.type('otp-input', app.code());
  await app.press('submit');
  await app.sees('Venues');
  expect(app.store.getState().loginReducer.user.phone).toBe(asha);
});

test('a number that no code can be sent to says why, and stays to be corrected', async () => {
  const app = await openApp({ at: 'MobileNumber' });
  // Nine digits are one too few, so the button stays disabled.
  await app.type('phone-number-input', '987654321');
  await expect.element(page.getByTestId('disabled-submit')).toBeVisible();
  // Makes it look as if 20 codes had just been sent to this number, so that the first request of
  // the test is already refused.
  app.backend.state.codes[newNumber] = {
    code: '1234',
    sent_at: new Date().toISOString(),
    sent: 20,
    wrong_tries: 0,
  };
  await app.type('phone-number-input', newNumber);
  await app.press('submit');
  await app.sees('Too many codes. Please try again in an hour.');
  await app.sees(newNumber);
});

test('both legal documents can be read on the way, and lead back to the typed number', async () => {
  const app = await openApp({ at: 'MobileNumber' });
  await app.type('phone-number-input', newNumber);
  for (const [link, firstHeading] of [
    ['Terms of service', 'I. The platform and its services'],
    ['Privacy Policy', 'I. Definitions'],
  ]) {
    await app.press(link);
    await app.sees(firstHeading);
    await app.press('back');
    // The number is typed once, before the loop, so each way back has to show it again by itself.
    await app.sees(newNumber);
  }
});

test('a swipe shows the next slide, and never the one after it', async () => {
  const app = await openApp({ at: 'WelcomeScreen' });
  await app.sees('Welcome to Zendaro');

  const slides = page.getByTestId('carousel').element() as HTMLElement;
  const drag = (from: number, to: number) => {
    const point = (type: string, clientX: number) =>
      new PointerEvent(type, { clientX, pointerType: 'mouse', bubbles: true, cancelable: true });
    // The press goes to the carousel, but the move and the release go to the window, where a drag
    // is still noticed after it has left the element.
    slides.dispatchEvent(point('pointerdown', from));
    window.dispatchEvent(point('pointermove', to));
    window.dispatchEvent(point('pointerup', to));
  };
  // Counts in slides: 0 is the first, 1 the second, and a fraction means that the carousel is
  // still between two.
  const shown = () => slides.scrollLeft / slides.clientWidth;
  drag(380, 10);
  await expect.poll(shown).toBe(1);
  await app.sees('Join games happening');
  // Twenty pixels are too few for a swipe, so the same slide has to stay.
  drag(200, 180);
  await expect.poll(shown).toBe(1);
  drag(10, 380);
  await expect.poll(shown).toBe(0);

  await app.press('start-playing-button');
  await app.sees('Enter your phone number');
});
