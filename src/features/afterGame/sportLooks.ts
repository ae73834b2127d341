import type { SportKey } from '@/domain/records';

/** The light in which each sport's figures stand. */
const colors: Record<SportKey, string> = {
  football: '#836636',
  basketball: '#382170',
  cricket: '#2F5722',
  badminton: '#773C3C',
  swimming: '#79D0E0',
  tennis: '#4DC297',
  padel: '#DA688C',
  squash: '#578DCD',
  pickleball: '#DFAF80',
};

/** A sport that the app doesn't know yet looks like football. */
export const sportLook = (sport: string) => {
  const known = Object.hasOwn(colors, sport) ? (sport as SportKey) : 'football';
  return { color: colors[known], picture: `sport_stats_${known}` };
};
