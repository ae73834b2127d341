import { isAmong } from './games';
import type { Club, ClubSport } from './records';

/** In the order of the form. */
export const clubSports: ClubSport[] = [
  'Football',
  'Badminton',
  'Cricket',
  'Basketball',
  'Padel',
  'Tennis',
  'Squash',
  'Swimming',
  'Pickleball',
];

export const longestClubName = 20;

type People = Pick<Club, 'captains' | 'members' | 'created_by'>;

/** What somebody is to a club. No record holds it. */
export const clubRole = ({ captains, members, created_by }: People, userId: string) => ({
  isMember: isAmong(members, userId),
  isCaptain: isAmong(captains, userId),
  isCreator: created_by === userId,
});

export const memberCount = ({ members }: Pick<Club, 'members'>) =>
  `${members.length} ${members.length > 1 ? 'Members' : 'Member'}`;
