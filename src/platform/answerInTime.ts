import type { Permission } from './services';
import { wait } from './wait';

/** A browser asks beside the page, which goes on meanwhile: some players never answer. */
export const answerInTime = (answer: Promise<Permission>): Promise<Permission> =>
  Promise.race([answer, wait(10_000).then(() => 'undetermined' as const)]);
