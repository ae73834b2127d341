import type { Backend } from '@backend/backend';
import type { InitialState } from '@react-navigation/native';
import { type Locator, locators, page } from 'vitest/browser';
import { cleanup, render } from 'vitest-browser-react';
import type { RouteName, Routes } from '@/domain/routes';
import { navigationRef } from '@/platform/navigation';
import { App } from '@/shell/App';
import { appStackScreens, bottomTabList } from '@/shell/routes';
import { store } from '@/store/store';
import { newBackend } from './newBackend';
import { findSeen, followFinger, hearMessages } from './seen';
import { connect, signIn } from './session';

interface Start<Name extends RouteName> {
  /** The handle of a seeded player; without it nobody is signed in. */
  as?: string;
  at?: Name;
  params?: Routes[Name];
  backend?: Backend;
}

const patience = 40_000;

/** A screen's code is built when a test first opens it: while more of it comes, nobody has waited in vain. */
let fetchedAt = 0;
new PerformanceObserver(() => {
  fetchedAt = performance.now();
}).observe({ type: 'resource' });

/** The real app in this page, with the real store and the local backend behind it. */
export const openApp = async <Name extends RouteName>({
  as,
  at,
  params,
  backend = newBackend(),
}: Start<Name>) => {
  await cleanup();
  connect(backend);
  if (as) signIn(backend, as);
  await render(
    <div style={{ display: 'flex', width: '100%', height: '100vh' }}>
      <App initialState={at && stateAt(Boolean(as), at, params)} />
    </div>,
  );
  return { backend, store, ...person };
};

const stateAt = (signedIn: boolean, name: string, params?: object): InitialState => {
  const isTab = bottomTabList.some((tab) => tab.name === name);
  // The steps of the sign-up come after the code, but before the app.
  if (!signedIn || !(isTab || name in appStackScreens))
    return { routes: [{ name: 'auth_stack', state: { routes: [{ name, params }] } }] };
  const tabs = { name: 'home_stack', params: isTab ? { screen: name, params } : undefined };
  return { routes: [{ name: 'app_stack', state: { routes: isTab ? [tabs] : [tabs, { name, params }] } }] };
};

const until = async <Result,>(look: () => Result | null | false, complaint: string): Promise<Result> => {
  const start = performance.now();
  for (;;) {
    const result = isListening() && look();
    if (result) return result;
    if (performance.now() > Math.max(start, fetchedAt) + patience)
      throw new Error(`${complaint}. On screen: ${document.body.textContent.slice(0, 800)}`);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
};

/**
 * A stack's first screen is drawn a moment before the stack hears where to go: sooner than a person, but not than a test.
 * It does once the page has nothing else to do.
 */
const isListening = () => {
  const stack = navigationRef.getRootState()?.routes.at(-1)?.state;
  if (!stack || stack.key === listeningStack) return true;
  if (stack.stale === false) requestIdleCallback(() => (listeningStack = stack.key), { timeout: 1000 });
  return false;
};

let listeningStack: string | undefined;

declare module 'vitest/browser' {
  interface LocatorSelectors {
    getByMark: (mark: string) => Locator;
  }
}

locators.extend({ getByMark: (mark) => `css=[data-mark="${mark}"]` });

let marks = 0;

/**
 * Reaches for the very one: what fades out meanwhile has the same names, and would count among them until it has gone.
 * If it is drawn anew before the finger is there, the new one takes its place.
 */
const reach = async (words: string, complaint: string, touch: (place: Locator) => Promise<void>) => {
  marks += 1;
  const mark = `${marks}`;
  const take = (control: HTMLElement) => {
    control.dataset.mark = mark;
    return { control, finger: followFinger(control) };
  };
  let held = take(await until(() => findSeen(words, true), complaint));
  const look = setInterval(() => {
    const anew = !held.control.isConnected && !held.finger.isDown && findSeen(words, true);
    if (anew) held = take(anew);
  }, 50);
  await touch(page.getByMark(mark)).finally(() => clearInterval(look));
  return held;
};

const pressed = async (words: string): Promise<HTMLElement> => {
  const { control, finger } = await reach(words, `There is no "${words}" to press`, (place) =>
    place.click({ timeout: patience }),
  );
  return finger.isLost ? pressed(words) : control;
};

const messages = hearMessages(findSeen);

/** What a person does with the app. Words are texts, labels or placeholders. */
const person = {
  sees: (words: string) =>
    until(() => messages.find(words) ?? findSeen(words, false), `"${words}" did not appear`),
  seesNo: (words: string) => until(() => !findSeen(words, false), `"${words}" stayed`),
  press: async (words: string) => {
    messages.forget();
    const control = await pressed(words);
    // To look for something on a page that is still on its way would send it back.
    const tab = control.closest('[role=tab]');
    if (tab) await until(() => tab.ariaSelected !== 'false' || !tab.isConnected, `"${words}" did not open`);
  },
  type: async (field: string, text: string) => {
    await reach(field, `There is no field "${field}"`, (place) => place.fill(text, { timeout: patience }));
  },
};
