import { pathId } from '@/domain/ids';
import { addAmounts } from '@/domain/money';
import type {
  AnyGame,
  ApiReply,
  BlockSpotRequest,
  BookingSlotRow,
  Game,
  GameInvite,
  GamePayment,
  GamePaymentDetails,
  HeldSpot,
  ListedGame,
} from '@/domain/records';
import { ask } from '@/server/ask';
import { askAndReport } from '@/server/askAndReport';
import { askInTurn } from '@/server/askInTurn';
import { fields, fillIn, gameList, listOrNone, nothing, record, saidYes, withAbsent } from '@/server/needs';

/** "unsettled": accepted, but neither joined nor refused yet. */
type JoinReply = 'joined' | 'full' | 'unsettled';

export const joinGame = (gameId: string) =>
  ask('post', `v2/game/join/${pathId(gameId)}`, {}, { accepts: saidYes, needs: joinReply });

const joinReply = ({ status, message }: ApiReply): JoinReply => {
  if (message === 'game is full') return 'full';
  return status === 'success' ? 'joined' : 'unsettled';
};

/** Whether a game of a list can still be joined. */
export interface GameCheck {
  /** Without players it is gone. */
  game: Pick<AnyGame, 'users' | 'pay_to_join'>;
  game_status: boolean;
  message: 'game is full' | 'invite removed' | string;
}

export const checkIsValidGame = (gameId: string) =>
  ask(
    'post',
    `v2/game/check_game_exists/${pathId(gameId)}`,
    {},
    {
      accepts: saidYes,
      needs: ({ game, game_status, message }: ApiReply & Partial<GameCheck>): GameCheck | undefined =>
        game && { game: fillIn(game, { users: [] }), game_status: Boolean(game_status), message },
    },
  );

const change = (path: string) => (gameId: string) =>
  askAndReport('post', `v2/game/${path}/${pathId(gameId)}`, {}, { needs: nothing });

export const requestToJoinGame = change('send/request');
export const revokeRequestToJoinGame = change('revoke/request');
export const requestToJoinWaitlist = change('join/waitlist');
export const revokeRequestToJoinWaitlist = change('leave/waitlist');

export const declineInvite = (game: string) => ask('post', 'v3/invite/decline', { game }, { needs: nothing });

/** What stands between the player and a game: an invite or a request, or null. */
export const getOwnInvite = (gameId: string) =>
  askAndReport('get', `v2/game/user/state/${pathId(gameId)}`, undefined, {
    needs: ({ invites }: ApiReply & { invites?: GameInvite | null }) => invites ?? null,
  });

/** The invites that reached the player. */
export const getInvitesToGame = (gameId: string) =>
  askAndReport('get', `v2/game/user/invites/${pathId(gameId)}`, undefined, {
    needs: ({ invites }: ApiReply & { invites?: GameInvite[] | null }) => invites ?? [],
  });

/** The player's bill for joining. */
export const getJoinPrice = (gameId: string) =>
  ask(
    'post',
    `v2/game/game_payment_details/${pathId(gameId)}`,
    {},
    {
      needs: (reply) => {
        const bill = fields<GamePaymentDetails>('total', 'your_share')(reply);
        if (!bill) return;
        // The fee is sent back with the payment: where nobody names it, it is what the rest leaves of the total.
        const service_fee = addAmounts(bill.total, -bill.your_share, -(bill.added_exp_share ?? 0));
        return fillIn(bill, { service_fee, aaded_exp_details: [] });
      },
    },
  );

/** Spots that payments hold count as taken here. */
export const fetchGameDetails = (gameId: string) =>
  ask(
    'post',
    `v2/game/game_status/${pathId(gameId)}`,
    {},
    {
      needs: withAbsent(fields<Pick<Game, '_id' | 'users'> & { game_full: boolean }>('game_full'), {
        users: [],
      }),
    },
  );

/** As lists carry it: its players are ids. Whoever asks has paid to be one of them. */
export const fetchGame = (gameId: string) =>
  ask('post', `v2/game/fetch_game/${pathId(gameId)}`, {}, { needs: record<ListedGame>(), patience: 10_000 });

/** To players and clubs, by the game's hosts and players. */
export const sentGameInvites = (gameId: string) =>
  ask('post', `v3/invite/game/${pathId(gameId)}`, {}, { needs: listOrNone<GameInvite>() });

export const revokeGameInvites = (body: { ids: string[]; sender: string; game: string }) =>
  ask('post', 'v3/invite/revoke_multiple_invite', body, { needs: nothing });

export type GameRequestAnswer =
  'accept/request' | 'reject/request' | 'accept/nomination' | 'reject/nomination';

/** Answered with what still waits. */
export const answerGameRequest = (answer: GameRequestAnswer, inviteId: string) =>
  askInTurn(
    'game requests',
    'post',
    `v2/game/${answer}/${pathId(inviteId)}`,
    {},
    { needs: listOrNone<GameInvite>() },
  );

export const getUpcomingGames = () => ask('post', 'v2/game/upcoming_games', {}, { needs: gameList });

/** The next page after the `skip` games that are held. */
export const getPastGames = (skip: number) =>
  ask('post', 'v2/game/past_games', { skip }, { needs: gameList });

export const getCancelledGames = (skip: number) =>
  ask('post', 'v2/game/cancelled_games', { skip }, { needs: gameList });

/** The games that the player and another one have played in together. */
export const fetchCommonGames = (userId: string, skip = 0) =>
  ask('post', `v2/game/common_games/${pathId(userId)}`, { skip }, { needs: gameList });

/** What is booked for a game, or will be. */
export const getBookingRows = (booking_id: string) =>
  ask('post', 'v2/bookings/get_booking_details', { booking_id }, { needs: listOrNone<BookingSlotRow>() });

/** Keeps a spot of a game for the player while they pay; nothing when the game is full. */
const holdSpot = (path: string) => (body: BlockSpotRequest) =>
  ask('post', path, body, {
    needs: (reply: ApiReply): ApiReply<Required<HeldSpot>> | null | undefined => {
      if (reply.message === 'game is full') return null;
      const isHeld = (reply.data as HeldSpot | null)?.game_payment?._id;
      return isHeld ? (reply as ApiReply<Required<HeldSpot>>) : undefined;
    },
  });

export const blockSpotNewAPI = holdSpot('v2/game/block_spot_for_user');

/** The same for an order of the payment gateway. */
export const updateGame = holdSpot('v2/game/block_spot_for_game');

/** Waits for a use. The same before there is an order. */
export const createGamePayment = holdSpot('v2/game/create_game_payment');

export const deleteBlockedSpot = (game: string, _id: string) =>
  ask('post', 'v2/game/cancel_block_spot_for_the_game', { game, _id }, { needs: nothing });

const join = (path: string) => (body: BlockSpotRequest) =>
  ask('post', path, body, {
    needs: (reply: ApiReply): GamePayment | null | undefined =>
      reply.message === 'game is full' ? null : record<GamePayment>()(reply),
  });

/** Joins with coins, or with a payment that has arrived; nothing when the game is full. */
export const payToJoinTheGame = join('v2/game/book_pay_to_join_spot');

/** The same when the spot is no longer kept. */
export const checkAndJoinTheGame = join('v2/game/timeout_join_the_game');
