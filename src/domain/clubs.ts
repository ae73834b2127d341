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
export const clubRole = ({ captains = [], members, created_by }: People, userId: string) => {
  const isAmong = (people: { _id: string }[]) => people.some(({ _id }) => _id === userId);
  return { isMember: isAmong(members), isCaptain: isAmong(captains), isCreator: created_by === userId };
};
