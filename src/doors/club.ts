import type { Routes } from '@/domain/routes';
import { isOpen, push, pushAnew } from '@/platform/navigation';

type Opened = Routes['ClubTab'];

const pageOf = (params: Opened) => ({ screen: 'ClubTab', params }) as const;

/** Opens a club's page. */
export const openClub = (club: Opened) => push('ClubScreens', pageOf(club));

/** The same for a push: if the page is on top already, it starts anew. */
export const openClubAnew = (club: Opened) =>
  pushAnew(
    'ClubScreens',
    pageOf(club),
    ({ screen, params }) =>
      screen === 'ClubTab' &&
      (params.clubId ?? params.club?._id) === club.clubId &&
      // Not beneath another one of the club's screens.
      isOpen(['ClubScreens', 'ClubTab']),
  );

export const openNewClub = () => push('ClubScreens', { screen: 'NewClub', params: { edit: false } });
