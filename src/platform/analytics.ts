import { settings } from '@/domain/settings';
import { createRecorder } from './recorder';

type Properties = Record<string, unknown>;

// Stands in for the SDKs of these services until they are built in: nothing leaves the device.
const { sent, send } = createRecorder<'Mixpanel' | 'CleverTap' | 'AppsFlyer' | 'Facebook' | 'Firebase'>();

/** Everything that the analytics services were told, oldest first. */
export const sentAnalytics = sent;

export const mixpanelKey = (origin: string = settings.backendOrigin) =>
  origin === settings.productionBackendOrigin
    ? settings.analyticsTokens.production
    : settings.analyticsTokens.test;

const anonymousId = () => `anonymous-${Math.random().toString(36).slice(2)}`;

/** Whom Mixpanel takes the player for: somebody new, until identified. */
let distinctId = anonymousId();
send('Mixpanel', 'init', mixpanelKey());

const identify = (playerId: string) => {
  distinctId = playerId;
  send('Mixpanel', 'identify', playerId);
};

/** An event with these properties alone, for the time before the player is known. */
export const initialMixPanelEvent = (name: string, properties: Properties = {}) =>
  send('Mixpanel', 'track', name, properties);

export const resetMixpanel = () => {
  distinctId = anonymousId();
  send('Mixpanel', 'reset');
};

/** Ties what the player did before signing in to their phone number. */
export const createIdentity = (phone: string) => {
  const before = distinctId;
  identify(phone);
  send('Mixpanel', 'set', before, { $user_id: phone });
};

/** As `createIdentity`, but never overwrites what an earlier version of the app has set. */
export const identifyOnce = (phone: string, properties: Record<string, string>) => {
  const before = distinctId;
  identify(phone);
  for (const [name, value] of Object.entries({ [before]: { $user_id: phone }, ...properties }))
    send('Mixpanel', 'setOnce', name, value);
};

export const setMixpanelProperty = (phone: string, name: string, value: unknown) => {
  identify(phone);
  send('Mixpanel', 'set', name, value);
};

/** For the properties that Mixpanel itself knows, such as "name" and "avatar". */
export const setSuperMixpanelProperty = (phone: string, name: string, value: unknown) =>
  setMixpanelProperty(phone, `$${name}`, value);

export const onCleverTapLogin = (profile: Properties) => send('CleverTap', 'onUserLogin', profile);

export const customCleverTapEvent = (name: string, properties: Properties = {}) =>
  send('CleverTap', 'recordEvent', name, properties);

export const cleverTapCharged = (details: Properties, items: Properties[]) =>
  send('CleverTap', 'recordChargedEvent', details, items);

export const updateCleverTapProfile = (properties: Properties) => send('CleverTap', 'profileSet', properties);

export const updateCleverTapLocation = (latitude: number, longitude: number) =>
  send('CleverTap', 'setLocation', latitude, longitude);

/** The attribution SDK counts installations, and tells which link or advertisement led to them. */
export const startAppsFlyer = (options: Properties) => send('AppsFlyer', 'initSdk', options);

export const customAppsFlyerEvent = (name: string, values: Properties) =>
  send('AppsFlyer', 'logEvent', name, values);

export const facebookEvent = (name: string, properties: Properties) =>
  send('Facebook', 'logEvent', name, properties);

export const facebookPurchase = (amount: number, currency: string, properties: Properties) =>
  send('Facebook', 'logPurchase', amount, currency, properties);

export const firebaseEvent = (name: string, parameters: Properties) =>
  send('Firebase', 'logEvent', name, parameters);
