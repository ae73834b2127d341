/*
 * Holds the wording of the sheet that a player confirms before a step. `sheetTexts` looks the step
 * up in a fixed table, except for 'join', whose text is built from the game's venue and start.
 */
import type { AnyGame } from '@/domain/records';
import { india } from '@/domain/time';
import type { JoinStep } from './rules';

interface SheetTexts {
  heading: string;
  body_1: string;
  button_text_2: string;
  /**
   * Set for leaving the waitlist alone, the one step here that gives something up.
   */
  isRed?: boolean;
}

/**
 * 'withdraw' has no wording because `useJoinFlow` carries it out on the press, without a sheet.
 */
type Asked = Exclude<JoinStep, 'withdraw'>;

/** What the player confirms before each step. */
export const sheetTexts = (step: Asked, game: Pick<AnyGame, 'venue' | 'start_time'>): SheetTexts =>
  step === 'join' ? joinTexts(game) : texts[step];

const joinTexts = ({ venue, start_time }: Pick<AnyGame, 'venue' | 'start_time'>): SheetTexts => {
  const { name, area } = venue.venue;
  // Time and date are both taken from the Indian clock: a start at 18:00 +05:30 on 5 March reads
  // "6:00 pm" on "Mar 5th".
  const start = india(start_time);
  return {
    heading: 'Join game?',
    body_1: `You are committing to play this game at ${name}, ${area}.\n\nPlease be at the venue by ${start.format('h:mm a')} on ${start.format('MMM Do')} to ensure the game goes as planned.`,
    button_text_2: 'Join',
  };
};

/**
 * The `Record` type makes a step added to `JoinStep` a type error here until it has its texts.
 */
const texts: Record<Exclude<Asked, 'join'>, SheetTexts> = {
  pay: {
    heading: 'Join game?',
    body_1: 'This is a pay & join game. You need to pay your share before joining the game.',
    button_text_2: 'Pay',
  },
  join_waitlist: {
    heading: 'Join the Waitlist?',
    body_1:
      "We'll notify you if a spot opens up.\n\nAfter being notified, you’ll still have to join the game to confirm your spot.",
    button_text_2: 'Join Waitlist',
  },
  leave_waitlist: {
    heading: 'Are you sure?',
    body_1: 'You will not be notified if someone drops out form this game.',
    button_text_2: 'Leave',
    isRed: true,
  },
  request: {
    heading: 'Send join request?',
    body_1: 'Since this is a private game, the host will have to accept your request before you can join.',
    button_text_2: 'Send Request',
  },
  request_invite: {
    heading: 'Request the host for an invite',
    body_1: 'Since this is a private game, you need an invite to pay and join.',
    button_text_2: 'Request Invite',
  },
};
