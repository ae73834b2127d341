const levels = [20, 40, 70, 99, 100];

/** How many of five dots a game's card lights, 0 to 5. An over-full game lights none. */
export const fillPercentage = (filled: number, total: number): number => {
  const percent = Math.round((100 * filled) / total);
  return percent > 0 ? levels.findIndex((upTo) => percent <= upTo) + 1 : 0;
};
