import { type ComponentType, lazy as lazyComponent } from 'react';
import { answersNow, measureReachability } from '@/platform/reachability';
import { wait } from '@/platform/wait';

/** A component whose code comes with its first use. In the browser a lost connection only delays it. */
export const lazy = <Props>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazyComponent(() => loadCode(load));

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
