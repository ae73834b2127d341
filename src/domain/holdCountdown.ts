import type { PopupName } from './popups';
import { india, type Time } from './time';

/** Seconds that slots are kept for who pays, where the settings don't say. */
export const slotHold = 120;

/** The same for a spot in a game, and for shares of its bill. */
export const spotHold = 180;

/** What is known of the slots or the spot that the backend keeps for the player until they pay. */
export type HoldSources = {
  /** The slot cart stands before any order: there the held slots always count. */
  slotCart?: boolean;
  transactionType?: string;
  /** The reply to the request that held a spot in a game. */
  game_data?: { data?: { game_payment?: { modified_at?: string } } };
  /** When the payment session took the order over. */
  startTime?: Time;
  /** When the held slots of the cart in front were held. */
  held_at?: Time;
  block_time: number;
};

type HoldCountdown = {
  text: string;
  /** How much of the hold is left, in percent. */
  progress: number;
  /** The last quarter runs. */
  urgent: boolean;
  popup: Extract<PopupName, 'timer' | 'Red Timer'>;
};

export const holdCountdown = (sources: HoldSources, now: Time): HoldCountdown => {
  const { start, seconds } = holdWindow(sources);
  const elapsed = start === undefined ? 0 : Math.floor(india(now).diff(india(start)) / 1000);
  const left = Math.max(0, seconds - elapsed);
  const progress = (left * 100) / seconds;
  return {
    text: [Math.floor(left / 60), left % 60].map((part) => String(part).padStart(2, '0')).join(':'),
    progress,
    urgent: progress < 25,
    popup: progress > 25 ? 'timer' : 'Red Timer',
  };
};

const holdWindow = ({
  slotCart,
  transactionType,
  game_data,
  startTime,
  held_at,
  block_time,
}: HoldSources) => {
  if (slotCart) return { start: held_at, seconds: block_time || slotHold };
  // The store may know the slots of another cart, which lay on top.
  if (transactionType === 'booking_a_slot') return { start: startTime, seconds: block_time || slotHold };
  if (transactionType !== 'pay_and_join_game') return { start: startTime, seconds: spotHold };
  // A spot of which nothing is known may be gone.
  return { start: game_data?.data?.game_payment?.modified_at ?? startTime ?? 0, seconds: spotHold };
};
