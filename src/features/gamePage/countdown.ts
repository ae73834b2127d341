const minute = 60_000;

/** "1d : 5h", and "2h : 15m" within the last day. A started minute counts. */
export const countdown = (milliseconds: number): string => {
  const minutes = Math.floor(milliseconds / minute);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  return days > 0 ? `${days}d : ${hours % 24}h` : `${hours}h : ${(minutes % 60) + 1}m`;
};
