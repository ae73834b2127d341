import type { Permission } from './services';

/** A browser asks beside the page, which goes on meanwhile: some players never answer. */
export const answerInTime = (answer: Promise<Permission>) =>
  Promise.race([
    answer,
    new Promise<Permission>((resolve) => {
      setTimeout(() => resolve('undetermined'), 10_000);
    }),
  ]);
