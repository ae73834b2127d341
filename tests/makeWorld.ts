import { seed } from '@backend/seed';

/** The world of a first start, as JSON, and when that was. */
export const makeWorld = (now: Date) => ({ at: now.getTime(), text: JSON.stringify(seed(now)) });

export type World = ReturnType<typeof makeWorld>;
