import type { Backend } from '@backend/backend';
import { gameRecord } from '@backend/gameRecords';
import type { StoredGame } from '@backend/state';
import { addGame, addPostedGame, addSplitGame } from '@tests/addGame';
import { atGamePage } from '@tests/atGamePage';
import { leaveOut } from '@tests/leaveOut';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { player } from '@tests/player';
import { test } from 'vitest';
import type { RouteName, Routes } from '@/domain/routes';

type AddGame = (backend: Backend) => StoredGame | Promise<StoredGame>;

const hosted: AddGame = (backend) => addGame(backend, ['asha']);

const costly: AddGame = (backend) =>
  addPostedGame(backend, ['vikram'], { pay_to_join: true, cost_per_head: 1550 });

const posted: AddGame = async (backend) => {
  backend.state.posts = {};
  const start_time = '2030-03-10T06:00:00+05:30';
  const game = addPostedGame(backend, ['vikram', 'divya'], { start_time });
  await player(backend, 'vikram').post('v2/game/send/invite', { game: game._id, receiver: 'user_asha' });
  return game;
};

const asked: AddGame = async (backend) => {
  const game = addGame(backend, ['asha'], { private_game: true });
  await player(backend, 'karthik').post(`v2/game/send/request/${game._id}`);
  return game;
};

const commented: AddGame = async (backend) => {
  const game = addPostedGame(backend, ['vikram', 'asha']);
  await player(backend, 'vikram').post('v3/comment/', { message: 'Who brings the ball?', game: game._id });
  return game;
};

const played: AddGame = (backend) => {
  const end_time = new Date(Date.now() - 3_600_000).toISOString();
  return addGame(backend, ['vikram', 'asha', 'karthik'], { start_time: end_time, end_time, voting: 'open' });
};

const split: AddGame = (backend) =>
  addSplitGame(backend, ['asha', 'vikram', 'meera'], { advance: 276, owing: ['vikram', 'meera'] });

const older: AddGame = (backend) => addGame(backend, ['asha', 'vikram'], { split_status: '' });

const open = async (at: RouteName, add: AddGame, path: string, ...fields: string[]) => {
  const backend = newBackend();
  const game = await add(backend);
  const params = {
    ...(at === 'GameInfoScreen' && atGamePage(game).params),
    gameId: game._id,
    game: gameRecord({ state: backend.state, now: new Date(), token: '' }, game),
    collection: { _id: 'early_birds', outside_image: '', inside_image: '' },
    from: 'gameInfo',
  };
  return openApp({
    as: 'asha',
    at,
    params: params as unknown as Routes[RouteName],
    backend: leaveOut(backend, path, ...fields),
  });
};

test.each<[RouteName, sees: string, AddGame, path: string, fields: string, presses?: string[]]>([
  ['GamePayJoinCart', 'Your share of the slot', costly, 'v2/game/game_payment_details', 'aaded_exp_details'],
  ['GamePayJoinCart', '₹15.5', costly, 'v2/game/game_payment_details', 'service_fee'],
  ['GamePayJoinCart', '4 hrs before', costly, 'v2/user/app_config', 'safe_to_leave'],
  ['PendingPayments', 'Rs. 1,236', split, 'v3/wallet/getWalletData', 'wallet_history orignal_venue_bill'],
  ['PendingPayments', 'Rs. 1,236', split, 'v3/wallet/viewRecipt', 'incoming_payments'],
  ['UserViewReceipt', 'Slot Cost', split, 'v3/wallet/viewRecipt', 'incoming_payments'],
  ['OldReceipt', 'Slot Cost', older, 'v2/game/user/receipt', 'booking'],
  ['GameInfoScreen', 'Paid', split, 'v3/wallet/getWalletData', 'pending_amount_due_from_players'],
  ['GameInfoScreen', 'Vikram Iyer', played, 'v2/game/', 'type offline_users waitlist no_shows'],
  ['GameDrop', 'Sunday five', posted, 'v2/feed/game_drops', 'type'],
  ['GameDrop', 'Sunday five', posted, 'v2/feed/game_drops', 'sender'],
  ['GameDrop', 'No games found!', posted, 'v2/feed/game_drops', 'feed'],
  ['GameDrop', 'Game info', posted, 'v2/game/check_game_exists', 'users', ['Join', 'Join']],
  ['JoinRequest', 'No more join requests!', asked, 'v2/game/reject', 'data', ['Decline karthik']],
  ['GameDetails', 'Replies will', commented, 'v2/game/', 'replies created_at', ['reply-vikram']],
  ['PickMvp', 'karthik', played, 'v2/game/mvp/votes', 'votes mvp'],
  ['PlayerRating', 'How skilled', played, 'v3/player_rating', 'data'],
  ['AddExpense', 'Expense Name', hosted, 'v3/wallet/getAddedExpense', 'added_expense_details'],
  ['PickCreditMethod', 'Vesk Coins', hosted, 'v3/wallet/getCreditMenthds', 'credit_methods'],
  ['old_Refund', 'No refunds', hosted, 'v2/bookings/refund_list', 'data'],
  ['old_Refund', 'Tower Park Turf', hosted, 'v2/bookings/refund_list', 'venue_data'],
])('%s shows "%s"', async (at, words, add, path, fields, presses = []) => {
  const app = await open(at, add, path, ...fields.split(' '));
  for (const press of presses) await app.press(press);
  await app.sees(words);
  await app.seesNo('Retry');
});

const venue = { venue_id: 'tower_park_turf_football', sport: 'football' } as const;
const club = { screen: 'ClubTab', params: { clubId: 'club_sunday_legs', from: 'users' } } as const;
const activities = 'sport_stats new_clubs frequently_play_with frequently_play_at';

test.each<[RouteName, sees: string, Routes[RouteName], fields: string]>([
  ['VenueScreen', 'Book a game', venue, 'offers coupons venue_rules features game_type'],
  ['Details', 'Venues Around You', undefined, 'venues'],
  ['ClubScreens', '0 Member', club, 'sport captains members'],
  ['DiscoverClubs', '0 Members', undefined, 'sport members'],
  ['UserProfile', 'Followers', { user_id: 'user_vikram' }, `${activities} followers following`],
  ['SportStats', '0 Ratings received', { sport: 'football' }, 'games_played hosted_games sport_stats'],
  ['Alert', 'commented on your game', undefined, 'lastUsers feed'],
])('%s shows "%s" and whatever else it knows', async (at, words, params, fields) => {
  const backend = leaveOut(newBackend(), '', ...fields.split(' '));
  const app = await openApp({ as: 'asha', at, params, backend });
  await app.sees(words);
});

const withExpenses: AddGame = (backend) =>
  addGame(backend, ['asha'], { added_expenses: [{ sno: 1, type: 'Balls', amount: 150 }] });

test.each<[RouteName, AddGame, path: string, fields: string]>([
  ['AddExpense', withExpenses, 'v3/wallet/getAddedExpense', 'added_expense_details'],
  ['PendingPayments', split, 'v3/wallet/getWalletData', 'balance_to_pay_venue'],
  ['PendingPayments', split, 'v3/wallet/getWalletData', 'venue_bill orignal_venue_bill'],
  ['Transactions', split, 'v3/wallet/getWalletHistory', 'wallet_balance'],
  ['NewSplitupCart', split, 'v3/wallet/getWalletData', 'final_share_per_head'],
  ['NewSplitupCart', split, 'v3/wallet/getWalletData', 'final_number_of_players_splitting'],
  ['OldInitiatePayment', older, 'v2/game/user/receipt', 'booking'],
])('%s takes no money for nothing that it isn’t told of', async (at, add, path, fields) => {
  const app = await open(at, add, path, ...fields.split(' '));
  await app.sees('Retry');
});
