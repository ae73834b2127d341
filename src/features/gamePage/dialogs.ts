/*
 * Words the questions that a game's page asks before something is done, as plain data without any
 * drawing or action. The kind of dialog picks the text; for cancelling and leaving, the text also
 * depends on who is looking, what they paid and whether the safe period is over. Sentences are
 * lists of strings and sums, so that amounts can be styled apart from the words around them. All
 * of it is worked out from the viewed state passed in, including its clock, so a stale state gives
 * stale promises about money.
 */
import { bookingHost, halfBack, isOfOlderKind, isOriginalHost, isSafePeriodOver } from '@/domain/games';
import type { GamePlayer } from '@/domain/records';
import type { Viewed } from '@/features/games/rules';

/** Rupees that stand out in a sentence: as a fee, or as money that comes back. */
interface Sum {
  rupees: number;
  tone: 'fee' | 'refund';
}

/**
 * The pieces are shown one after another, so the strings carry their own blanks next to a sum.
 */
export type Sentence = (string | Sum)[];

export interface GameInfoDialog {
  heading: string;
  body1: Sentence;
  body2?: Sentence;
  /** Without it there is nothing to decide. */
  button_text_1?: string;
  button_text_2: string;
  /** For what cannot be undone. */
  isRed?: boolean;
}

export type DialogKind = 'post' | 'unpost' | 'cancel' | 'assign' | 'leave' | 'kick' | 'noShows';

/** What a dialog of the page says at this moment. `player` is whom it is about. */
export const dialogOf = (
  kind: DialogKind,
  viewed: Viewed,
  player?: Pick<GamePlayer, 'handle'>,
): GameInfoDialog => {
  // There is no default case: under strict null checks, a new kind without a text here fails to
  // compile.
  switch (kind) {
    case 'post':
      return {
        heading: 'Post on Lumo?',
        body1: ['Players across Zendaro will be able to pay their share and join your game.'],
        button_text_1: 'Cancel',
        button_text_2: 'Post',
      };
    case 'unpost':
      return {
        heading: 'Are you sure?',
        body1: ['Your game will be removed from lumo.'],
        button_text_1: 'Cancel',
        button_text_2: 'Remove',
        isRed: true,
      };
    case 'cancel':
      return {
        heading: 'Cancel Booking?',
        body1: ['Looks like this is going to be a good game! Are you sure you want to cancel?'],
        body2: onCancelling(viewed),
        button_text_1: 'Cancel',
        button_text_2: 'Yes',
        isRed: true,
      };
    // Has just one button, since the host can't go on from here; a new host or a cancellation has
    // to come first.
    case 'assign':
      return {
        heading: 'Assign another host!',
        body1: ['Before you leave this game, assign a new host or cancel the booking'],
        button_text_2: 'Ok',
      };
    case 'leave':
      // The original host and the others get different headings and bodies, but the same buttons.
      return {
        ...(isOriginalHost(viewed.game, viewed.userId) ? hostLeaves(viewed) : playerLeaves(viewed)),
        button_text_1: 'Cancel',
        button_text_2: 'Ok, Leave game',
        isRed: true,
      };
    case 'kick':
      return {
        heading: 'Kick player?',
        body1: [`Are you sure you would like to remove ${player?.handle ?? ''} from this game?`],
        button_text_1: 'Cancel',
        button_text_2: 'Yes',
        isRed: true,
      };
    case 'noShows':
      return {
        heading: 'Any no-shows?',
        body1: ['Before splitting, tell us if there was someone who didn’t turn up for the game.'],
        button_text_1: 'Everyone showed up 👍',
        button_text_2: 'Yes, mark no-shows',
      };
  }
};

/**
 * Goes by the time in the viewed state and not by the clock, so all sentences of one dialog agree.
 */
const isLate = ({ game, userId, now }: Viewed) => isSafePeriodOver(game, userId, now);

const fee = (rupees: number): Sum => ({ rupees, tone: 'fee' });
const refund = (rupees: number): Sum => ({ rupees, tone: 'refund' });

/** What the viewer has in the game. Older games know only what was paid. */
const stakeOf = ({ game }: Viewed): number =>
  isOfOlderKind(game) ? game.user_paid_amount : game.user_payment;

/**
 * Gives nothing when the viewer is not the booking host and has paid nothing; the dialog then has
 * no second paragraph.
 */
const onCancelling = (viewed: Viewed): Sentence | undefined => {
  const { game, userId } = viewed;
  const isPayer = bookingHost(game)?._id === userId;
  // Another host has paid the slot, and gets it back.
  if (!isPayer && !game.user_paid_amount) return;
  // For a booking host of a newer game with 1200 in user_paid_amount and 1000 in user_payment, the
  // late text names 1200 as the fee and the early one 1000 as the refund. In a game of the older
  // kind both are 1200.
  return isLate(viewed)
    ? [
        'Your payment of ',
        fee(isPayer ? game.user_paid_amount : stakeOf(viewed)),
        ' will be charged as a cancellation fee.',
      ]
    : ['Your payment of ', refund(stakeOf(viewed)), ' will be refunded.'];
};

type Leaving = Pick<GameInfoDialog, 'heading' | 'body1' | 'body2'>;

const hostLeaves = (viewed: Viewed): Leaving => {
  const { game } = viewed;
  // The blanks push the question onto a line of its own.
  const question = `Looks like this is going to be a good game!${' '.repeat(19)}Are you sure you want to leave?`;
  const leaving = { heading: 'Leave Game?', body1: [question] };
  // Without a booked slot there is neither a fee nor a refund to speak of, so only the question is
  // asked.
  if (game.booking_status !== 'booked') return leaving;
  // Another host has paid the slot.
  if (!game.user_paid_amount) return { ...leaving, body2: ['The booking will be cancelled.'] };
  // As on cancelling, the late fee is the whole amount paid, while the early refund is the
  // viewer's stake.
  return {
    ...leaving,
    body2: isLate(viewed)
      ? ['Your payment of ', fee(game.user_paid_amount), ' will be charged as a cancellation fee.']
      : ['The booking will be cancelled & ', refund(stakeOf(viewed)), ' will be refunded.'],
  };
};

const playerLeaves = (viewed: Viewed): Leaving => {
  const share = stakeOf(viewed);
  const heading = 'Leave game?';
  const body1 = [
    'The host has made an effort to organise this game, it may be difficult to find a replacement if you leave.',
  ];
  // Whoever has not paid gets no word about money, whether it is late or not.
  if (!viewed.game.user_is_paid) return { heading, body1 };
  if (!isLate(viewed))
    return { heading, body1, body2: ['Your share of ', refund(share), ' will be refunded.'] };
  // Late leavers are told of two outcomes: the full share is charged if the game falls through,
  // and the part given by halfBack returns if it is played with all spots filled.
  return {
    heading: 'Cancellation fee will be charged',
    body1: [
      'Your share of ',
      fee(share),
      ' will be charged as a cancellation fee if the game doesn’t happen.',
    ],
    body2: [
      'If the game happens with all spots filled, you will receive a refund of ',
      refund(halfBack(share)),
      '.',
    ],
  };
};
