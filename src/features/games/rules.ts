import {
  bookingHost,
  dueOf,
  earnsReward,
  hasEnded,
  hasPaid,
  hasSplitBill,
  hasStarted,
  isBookedOut,
  isCalledOff,
  isHost,
  isNoShow,
  isOfOlderKind,
  isOriginalHost,
  isReported,
  isSafePeriodOver,
  isSplit,
  minutesUntil,
  playedWith,
  safeHours,
} from '@/domain/games';
import type {
  Game,
  GamePlayer,
  GameReceipt,
  GuestPlayer,
  MvpVotes,
  PendingPlayerDue,
  SplitBillData,
} from '@/domain/records';
import { canVote, votedFor } from '@/domain/votes';

/** A game as one player sees it now. */
export interface Viewed {
  game: Game;
  userId: string;
  now: Date;
  /** What was not loaded yet is absent. */
  split?: SplitBillData;
  votes?: MvpVotes;
  receipt?: GameReceipt;
}

/** Whether the slot waits for this host to pay it. Of an older game any host can. */
export const canBook = ({ game, userId, now }: Viewed): boolean => {
  if (hasStarted(game, now) || isCalledOff(game) || isBookedOut(game)) return false;
  return isOfOlderKind(game)
    ? game.booking_status === 'hosted' && isHost(game, userId)
    : game.split_status === 'booking_pending' && bookingHost(game)?._id === userId;
};

/** Posting it is for hosts; once it is posted, the others can give it a shoutout. */
export const canPost = ({ game, userId, now }: Viewed): boolean =>
  !hasStarted(game, now) && (isHost(game, userId) || game.feed) && !isCalledOff(game) && !isBookedOut(game);

/** The word that the details show; `statusText` knows it. */
export const statusOf = ({ game, now }: Pick<Viewed, 'game' | 'now'>): string => {
  if (game.booking_status === 'hosted' && hasStarted(game, now)) return 'timedout';
  return game.split_status || game.booking_status;
};

export type RewardStatus =
  'reward_claimed' | 'reward_pending' | 'splitup_pending' | 'pay_your_share' | 'initial';

const owes = ({ game, userId, split }: Viewed): boolean =>
  game.split_up !== 'closed' && !hasPaid(game, userId, split);

/** How far the viewer is from their reward; nothing where there is none to be had, or while it isn't known. */
export const rewardStatus = (viewed: Viewed): RewardStatus | undefined => {
  const { game, userId, now, split } = viewed;
  const isLost = isBookedOut(game) || (game.booking_status === 'hosted' && hasEnded(game, now));
  // Where the bill can't be split, nobody pays a share in the app.
  if (isLost || isNoShow(game, userId) || !game.venue.payments) return;
  if (game.reward?.status === 'claimed') return 'reward_claimed';
  if (game.reward_status) return 'reward_pending';
  if (isCalledOff(game)) return;
  // Nobody gathers players for a game that is over.
  const initial = hasEnded(game, now) ? undefined : 'initial';
  if (!earnsReward(game)) return initial;
  if (hasSplitBill(game)) {
    if (isSplit(game) && !split) return;
    return owes(viewed) ? 'pay_your_share' : initial;
  }
  return game.booking_status === 'booked' && hasEnded(game, now) ? 'splitup_pending' : initial;
};

export type BottomAction = 'pay' | 'reward' | 'invite' | 'split' | 'vote';

/** The one thing that the page asks of the viewer. */
export const bottomAction = (viewed: Viewed): BottomAction | undefined => {
  const { game, userId, now, split, votes } = viewed;
  if (isCalledOff(game) || isBookedOut(game)) return;
  if (!hasEnded(game, now)) return hasStarted(game, now) ? undefined : 'invite';
  if (game.booking_status === 'hosted') return;

  const isOlder = isOfOlderKind(game);
  if (isOlder ? !hasSplitBill(game) : !isSplit(game)) {
    if (game.voting === 'open' && game.split_up === 'open')
      return canVote(game, userId, now) ? 'vote' : undefined;
    const splits = isOlder ? isHost(game, userId) : bookingHost(game)?._id === userId;
    return splits && game.booking_status === 'booked' && game.venue.payments ? 'split' : undefined;
  }
  if (isNoShow(game, userId) || (isSplit(game) && !split)) return;
  if (owes(viewed)) return 'pay';
  if (game.reward_status) return 'reward';
  return votes && canVote(game, userId, now) && !votedFor(votes, userId) ? 'vote' : undefined;
};

/** The newer split always asks who stayed away; the older one only while nobody was marked, and somebody could be. */
export const asksAboutNoShows = (game: Game): boolean =>
  !isOfOlderKind(game) || (!game.no_shows?.length && game.users.length !== 1);

/** A hidden mark is no mark: nobody who stayed away or was removed has paid. */
export const marksOf = ({ game, split }: Viewed, userId: string) => {
  const isAway = isNoShow(game, userId) && !isHost(game, userId);
  const isRemoved = !hasSplitBill(game) && !isHost(game, userId) && game.removed_players?.includes(userId);
  return {
    paid: !isAway && !isRemoved && hasPaid(game, userId, split),
    noshow: isAway,
    reported: !isOfOlderKind(game) && isReported(game, userId),
  };
};

export type PlayerOption =
  | 'message'
  | 'profile'
  | 'cohost'
  | 'kick'
  | 'markNoShow'
  | 'removeNoShow'
  | 'markPaid'
  | 'markUnpaid'
  | 'report';

/** What the viewer can do with another player. */
export const playerOptions = (viewed: Viewed, playerId: string): PlayerOption[] => {
  const { game, userId, now, split } = viewed;
  const options: PlayerOption[] = ['message', 'profile'];
  if (!isHost(game, userId) || isCalledOff(game) || isBookedOut(game)) return options;
  const isVenuePaid =
    (split?.final_number_of_players_splitting ?? 0) > 0 && split?.balance_to_pay_venue === 0;
  const isSettled = hasSplitBill(game) || isVenuePaid || game.booking_status === 'completed';
  if (!isOriginalHost(game, playerId) && !isSettled) {
    options.push('cohost', 'kick');
    if (hasStarted(game, now)) options.push(isNoShow(game, playerId) ? 'removeNoShow' : 'markNoShow');
  }
  if (isOfOlderKind(game) || !hasEnded(game, now)) return options;
  const due = dueOf(split, playerId);
  options.push(...marksFor(due));
  if (due?.status === 'pending' && isSplit(game) && !isReported(game, playerId)) options.push('report');
  return options;
};

/** A host can take back only their own mark, and not what was paid in the app. */
const marksFor = (due?: PendingPlayerDue): ('markPaid' | 'markUnpaid')[] => {
  if (due?.status === 'pending') return ['markPaid'];
  return due?.status === 'marked_by_host_as_paid' ? ['markUnpaid'] : [];
};

export type GuestOption = 'edit' | 'markPaid' | 'markUnpaid';

/** Whom the sheet of options is about. */
export type Chosen = { player: GamePlayer } | { guest: GuestPlayer };

/** What a host can do with a guest. */
export const guestOptions = ({ game, split }: Viewed, guestId: string): GuestOption[] => [
  ...(canEdit(game) ? (['edit'] as const) : []),
  ...(isOfOlderKind(game) ? [] : marksFor(dueOf(split, guestId))),
];

const canEdit = (game: Game) =>
  game.booking_status !== 'completed' && !hasSplitBill(game) && !isCalledOff(game) && !isBookedOut(game);

export type GameLink =
  | 'waitlist'
  | 'invites'
  | 'requests'
  | 'edit'
  | 'rate'
  | 'payForAnother'
  | 'receipt'
  | 'support'
  | 'cancel'
  | 'leave';

/** The ways on from the page, in groups. */
export const linksOf = (viewed: Viewed): GameLink[][] => {
  const { game, userId, now, split } = viewed;
  const { booking_status, voting, waitlist = [], join_requests = [] } = game;
  const isAhead = !hasStarted(game, now);
  const hosts = isHost(game, userId) && isAhead;
  const takesPlace = !isCalledOff(game) && !isBookedOut(game);
  const isAway = isNoShow(game, userId);
  const hasPlayers = playedWith(game, userId).length > 0;
  const paid = hasPaid(game, userId, split);
  // Nobody could take over from the first host while the slot is lost. The others, and their money, aren't held.
  const leaves =
    isAhead &&
    !isCalledOff(game) &&
    (takesPlace || !isOriginalHost(game, userId)) &&
    !hasSplitBill(game) &&
    booking_status !== 'completed';

  const when = (condition: boolean, link: GameLink) => (condition ? [link] : []);
  return [
    [
      ...when(hosts, 'invites'),
      ...when(isAhead && waitlist.length > 0, 'waitlist'),
      ...when(hosts && takesPlace && join_requests.length > 0, 'requests'),
    ],
    [
      ...when(hosts && takesPlace, 'edit'),
      ...when((voting !== 'yts' || booking_status === 'completed') && hasPlayers, 'rate'),
      ...when(paid && !isAway && somebodyOwes(viewed), 'payForAnother'),
      ...when(hasReceipt(viewed), 'receipt'),
    ],
    [
      'support',
      ...when(leaves && isOriginalHost(game, userId) && booking_status === 'booked', 'cancel'),
      ...when(leaves && !paid && Boolean(game.leave_game), 'leave'),
    ],
  ];
};

const somebodyOwes = ({ game, split }: Viewed): boolean => {
  if (isOfOlderKind(game))
    return (
      game.booking_status !== 'completed' &&
      game.split_up !== 'closed' &&
      ((game.split_up_users ?? []).some(({ paid }) => !paid) ||
        (game.offline_users ?? []).some(({ paid_status }) => !paid_status))
    );
  const { pending_amount_due_from_players = [], pending_amount_due_from_players_offline = [] } = split ?? {};
  return [...pending_amount_due_from_players, ...pending_amount_due_from_players_offline].some(
    ({ status }) => status === 'pending',
  );
};

/** Who neither paid nor owed anything has none. */
const hasReceipt = ({ game, userId, split, receipt }: Viewed): boolean =>
  game.split_status !== 'completed' ||
  isHost(game, userId) ||
  Boolean(split?.final_number_of_players_splitting) ||
  Boolean(receipt?.incoming_payments?.some(({ user_details }) => user_details._id === userId)) ||
  dueOf(split, userId) !== undefined;

/** The first host can leave only once somebody else can take the game over. */
export const mustAssignHost = ({ game, userId }: Viewed): boolean =>
  isOriginalHost(game, userId) && game.host.length === 1 && game.users.length > 1;

type LeavingCard = 'countdown' | 'expired' | 'free';

/** What the card about leaving tells those whose money is in the game. */
export const leavingCard = (viewed: Viewed): LeavingCard | undefined => {
  const { game, userId, now, split } = viewed;
  const isBooked = game.booking_status === 'booked';
  const concerns = (isOriginalHost(game, userId) && isBooked) || game.user_is_paid;
  if (!concerns || hasSplitBill(game) || hasPaid(game, userId, split)) return;
  if (hasStarted(game, now) || isCalledOff(game)) return;
  if (isBooked) return isSafePeriodOver(game, userId, now) ? 'expired' : 'countdown';
  return isHost(game, userId) ? undefined : 'free';
};

/** As near to the start as leaving a booked game costs a fee, whether or not this one is booked. */
export const isWithinFeePeriod = ({ game, userId, now }: Viewed): boolean =>
  minutesUntil(game.start_time, now) < 60 * safeHours(game, userId);

export type PolicyNote = 'refund' | 'leaving_later' | 'leaving_now';

/** What the viewer may want to know about the money of those who leave. */
export const policyNote = (viewed: Viewed): PolicyNote | undefined => {
  const { game, userId, now, split } = viewed;
  if (game.booking_status !== 'booked' || isCalledOff(game) || hasPaid(game, userId, split)) return;
  const isLate = isSafePeriodOver(game, userId, now);
  if (!isOriginalHost(game, userId))
    return isLate && game.user_is_paid && !hasEnded(game, now) ? 'refund' : undefined;
  if (hasStarted(game, now)) return;
  return isLate ? 'leaving_now' : 'leaving_later';
};
