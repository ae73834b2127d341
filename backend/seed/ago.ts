export const hour = 60;
export const day = 24 * hour;

/** An instant so many minutes before now, written as the backend writes its own. */
export const ago = (now: Date, minutes: number) => new Date(now.getTime() - minutes * 60_000).toISOString();
