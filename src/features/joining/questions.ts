/*
 * Builds the questions and answers shown with a game, depending on whether its slot is booked and
 * how near the start is. The caller passes the current time as `now`. Both answers about leaving
 * ask for the terms of `stranger`, so they hold for players and not for hosts.
 */
import { isSafePeriodOver, minutesUntil, safeHours } from '@/domain/games';
import type { Game } from '@/domain/records';

export interface Question {
  question: string;
  answer: string;
}

type Asked = Pick<
  Game,
  'booking_status' | 'pay_to_join' | 'feed' | 'start_time' | 'host' | 'safe_to_leave' | 'venue'
>;

/** What players ask before they join a game with strangers or for money. Other games have none. */
export const gameQuestions = (game: Asked, now: Date): Question[] => {
  // Either flag is enough. A booked game then gets two questions, an unbooked one three.
  if (!game.pay_to_join && !game.feed) return [];
  const isBooked = game.booking_status === 'booked';
  return [
    ...(isBooked ? [] : [neverBooked]),
    neverPlayed,
    {
      question: 'Upto what time can I leave the game\nand get a refund?',
      answer: isBooked ? onLeavingBooked(game, now) : onLeavingUnbooked(game, now),
    },
  ];
};

const neverBooked: Question = {
  question: 'What if the booking is never made?',
  answer: 'All players will be refunded as soon as the game times out at the scheduled start time.',
};

const neverPlayed: Question = {
  question: "What if the game doesn't happen?",
  answer:
    "If the game doesn't happen due to a lack of players, anyone who has paid and joined will be refunded instantly.",
};

/** A player who looks at the game is no host of it. */
const stranger = '';

/**
 * The hours are named only while that time is still ahead. Afterwards the answer speaks of the fee
 * alone.
 */
const onLeavingBooked = (game: Asked, now: Date): string =>
  isSafePeriodOver(game, stranger, now)
    ? 'Safe cancellation has expired for this game.\nIf you leave, you will be charged a cancellation fee.'
    : `You may leave the game ${safeHours(game, stranger)} hrs before the start time to avail a refund.\nIf you leave after the above mentioned time, you will be charged a cancellation fee.`;

const onLeavingUnbooked = (game: Asked, now: Date): string => {
  const hours = safeHours(game, stranger);
  // Hours are turned into minutes: with 24 safe hours the limit is 1440, so 1439 minutes before
  // the start is too late and exactly 1440 is not. Past the limit, a booking made now would leave
  // no time for a refund, so none is promised.
  const isTooLate = minutesUntil(game.start_time, now) < 60 * hours;
  return [
    'Until the host books the slot, you may leave the game at any time to avail a refund.',
    isTooLate
      ? 'If you leave after the slot is booked, you will be charged a cancellation fee.'
      : `Once the slot is booked, you need to leave ${hours} hrs before the start time to avail a refund.`,
  ].join('\n');
};
