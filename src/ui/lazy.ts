import { type ComponentType, createElement, lazy as lazyComponent } from 'react';
import { answersNow, measureReachability } from '@/platform/reachability';
import { wait } from '@/platform/wait';

/** A component whose code comes with its first use, or ahead by `fetch`. In the browser a lost connection only delays it. */
export const lazy = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) => {
  let isUsed = false;
  // In the browser this one first shows nothing for 0.3 s, even if its code is there.
  let code: ComponentType<Props> = lazyComponent(() => {
    isUsed = true;
    return loadCode(load);
  });
  const fetch = async () => {
    const early = (await load()).default;
    // Another component would begin anew.
    if (!isUsed) code = early;
  };
  return Object.assign((props: Props) => createElement(code, props), { fetch });
};

export const loadCode = async <Code>(load: () => Promise<Code>): Promise<Code> => {
  try {
    return await load();
  } catch {
    await wait(1_000);
    // Missing although the backend is there: a newer build has taken its place.
    if (await answersNow()) return load();
    // Covers the app until the backend is back.
    measureReachability();
    return loadCode(load);
  }
};
