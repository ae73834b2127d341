import type { SportInterest, SportKey } from './records';

interface Positions {
  question: string;
  options: string[];
}

const hands: Positions = { question: 'Which is your playing hand?', options: ['Righty', 'Lefty'] };

const bySport: Record<SportKey, Positions> = {
  football: {
    question: 'Where do you prefer to play?',
    options: ['Forward', 'Midfield', 'Defence', 'Goalkeeper'],
  },
  basketball: {
    question: 'What is your preferred position?',
    options: ['Point Guard', 'Shooting Guard', 'Small Forward', 'Center', 'Power Forward'],
  },
  cricket: {
    question: 'What are you skilled at?',
    options: ['Batsman', 'Spin Bowler', 'Pace Bowler', 'Wicket Keeper/Batsman'],
  },
  badminton: hands,
  pickleball: hands,
  padel: hands,
  squash: hands,
  tennis: hands,
  swimming: { question: 'Where do you prefer to play?', options: hands.options },
};

/** What a player is asked about how they play a sport, and what they can answer. */
export const positionsIn = (sport: SportKey): Positions => bySport[sport] ?? bySport.swimming;

/** Whether a player has still to say how they play a sport. Swimmers aren't asked. */
export const isUnanswered = (interests: SportInterest[] | undefined, sport: SportKey): boolean =>
  sport !== 'swimming' && !interests?.some((interest) => interest.sport === sport);

/** One answer for each sport; the others stay as they are. */
export const withPosition = (
  interests: SportInterest[] | undefined = [],
  sport: SportKey,
  position: string,
): SportInterest[] =>
  interests.some((interest) => interest.sport === sport)
    ? interests.map((interest) => (interest.sport === sport ? { ...interest, position } : interest))
    : [...interests, { sport, position }];
