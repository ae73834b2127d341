import type { World } from './makeWorld';

/** Vitest brings one, in the browser's twin of this module. Without it a world is made when it is needed. */
export const firstWorld = undefined as World | undefined;
