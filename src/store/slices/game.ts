import { followedBy } from '@/domain/pages';
import type {
  CancelledLeavePayment,
  FeedBill,
  FeedSections,
  Game,
  GameCollection,
  GameInvite,
  GamePaymentDetails,
  GameReceipt,
  GuestPlayer,
  LegacyGamePayment,
  LegacyGameReceipt,
  ListedGame,
  MvpVotes,
  PlayerSummary,
  PlayerToFollow,
  SplitBillData,
  SplitPayee,
  WalletHistory,
} from '@/domain/records';
import { gameConstants } from '../actionTypes';
import { type Missing, set, slice } from '../slice';

export interface GameState extends Votes {
  /** The game being hosted, shared or split. */
  game: Game | Missing;
  game_loading: boolean;
  /** The game on its own page. Neither follows the other. */
  gameInfo: Game | Missing;
  game_info_loading: boolean;
  /** Something is being done to it. */
  game_info_page_loading: boolean;
  leave_game_loading: boolean;
  mark_show_toast: boolean;
  mark_show_text: string;

  /** The Games tab. */
  gamesData: ListedGame[];
  game_feed_loading: boolean;
  /** The tab must load anew. */
  feed_loading: boolean;
  new_game_added: boolean;
  bill: Partial<FeedBill>;
  upcoming_game: ListedGame[];
  invites: GameInvite[];
  to_follow: PlayerToFollow[];
  clubs: unknown[];
  game_collection: GameCollection[];
  public_feed?: ListedGame[];
  feed?: ListedGame[];
  out_of_bounds: boolean;

  /** Join requests and nominations. */
  game_request_data: GameInvite[];
  game_request_loading: boolean;
  game_request_status: boolean;

  upcoming_games: GamesByMonth;
  past_games: GamesByMonth;
  cancelled_games: GamesByMonth;
  /** How many of each list are loaded. */
  game_limits: { past_games_skip: number; cancelled_games_skip: number };

  /** Absent until loaded. */
  SplitBillData?: SplitBillData;
  newReceipt?: GameReceipt;
  newReceiptLoading: boolean;
  walletTransactions?: WalletHistory;
  walletTransactionsLoading: boolean;
  reminderModal: boolean;
  showWithDrawPopUp: boolean;
  selected_users_to_pay: SplitPayee[];
  game_payment_details: Partial<GamePaymentDetails>;

  /** Games of the older kind of split. */
  receipt: Partial<LegacyGameReceipt>;
  view_receipt_loading: boolean;
  game_receipt: Partial<LegacyGameReceipt>;
  game_payments: LegacyGamePayment[];
  cancelled_leave_payments: CancelledLeavePayment[];
  initiate_payment_loading: boolean;

  guest_user_details: Partial<GuestPlayer>;
  skill_level_config: Record<'Beginner' | 'Intermediate' | 'Advanced', { min: number; max: number }>;
}

/** The votes of the open game, all "" while there are none. */
interface Votes {
  mvp: MvpVotes['mvp'] | '';
  votes: MvpVotes['votes'] | '';
  voting: MvpVotes['voting'] | '';
  playersObject: Record<string, VotedPlayer> | '';
  /** The player's own vote. */
  votedFor: Partial<PlayerSummary> | '';
}

export interface VotedPlayer {
  _id: string;
  name: string;
  handle: string;
  profilePicture: string;
  /** Who voted for the player. */
  votes: PlayerSummary[];
}

/** Under the month, such as "06-2024", in the order to show. */
export type GamesByMonth = Record<string, ListedGame[]>;

const noVotes: Votes = { mvp: '', votes: '', voting: '', playersObject: '', votedFor: '' };

const noFeed = { gamesData: [], bill: {}, upcoming_game: [], invites: [], to_follow: [], clubs: [] };

const initial: GameState = {
  game: {},
  game_loading: false,
  gameInfo: {},
  game_info_loading: true,
  game_info_page_loading: false,
  leave_game_loading: false,
  mark_show_toast: false,
  mark_show_text: '',
  ...noVotes,

  ...noFeed,
  game_feed_loading: false,
  feed_loading: false,
  new_game_added: false,
  game_collection: [],
  out_of_bounds: false,

  game_request_data: [],
  game_request_loading: true,
  game_request_status: false,

  upcoming_games: {},
  past_games: {},
  cancelled_games: {},
  game_limits: { past_games_skip: 0, cancelled_games_skip: 0 },

  newReceiptLoading: false,
  walletTransactionsLoading: false,
  reminderModal: false,
  showWithDrawPopUp: false,
  selected_users_to_pay: [],
  game_payment_details: {},

  receipt: {},
  view_receipt_loading: false,
  game_receipt: {},
  game_payments: [],
  cancelled_leave_payments: [],
  initiate_payment_loading: false,

  guest_user_details: {},
  skill_level_config: {
    Beginner: { min: 0, max: 2.5 },
    Intermediate: { min: 2.5, max: 4 },
    Advanced: { min: 4, max: 5 },
  },
};

export const gameReducer = slice<GameState>(initial, {
  [gameConstants.GAME]: setGame,
  [gameConstants.GAME_HOSTED]: setGame,
  [gameConstants.GAME_INFO]: set('gameInfo'),
  [gameConstants.GAME_INFO_LOADING]: set('game_info_loading'),
  [gameConstants.GAME_INFO_PAGE_LOADING]: set('game_info_page_loading'),
  [gameConstants.LEAVE_GAME_LOADING]: set('leave_game_loading'),
  [gameConstants.MARK_NO_SHOW_TOAST]: set('mark_show_toast'),
  [gameConstants.MARK_NO_SHOW_TEXT]: set('mark_show_text'),
  [gameConstants.MVP_DATA]: ({ mvp, votes, voting, players, votedFor }: VoteData) => ({
    mvp,
    votes,
    voting,
    playersObject: players,
    votedFor,
  }),
  [gameConstants.CLEAR_VOTES_DATA_NEW]: () => noVotes,

  [gameConstants.GET_GAMES_FEED_REQUEST]: () => ({ game_loading: true }),
  [gameConstants.GET_GAMES_FEED_FAILURE]: () => ({ game_loading: false }),
  [gameConstants.GET_GAMES_FEED_SUCCESS]: (sections: FeedSections) => ({ game_loading: false, ...sections }),
  [gameConstants.GET_GAMES_PUBLIC_FEED_SUCCESS]: (page: Pick<GameState, 'public_feed'>, state) => ({
    public_feed: followedBy(state.public_feed, page.public_feed),
  }),
  [gameConstants.GET_GAMES_PRIVATE_FEED_SUCCESS]: (page: Pick<GameState, 'feed'>, state) => ({
    feed: followedBy(state.feed, page.feed),
  }),
  [gameConstants.GET_GAMES_INVITES_SUCCESS]: (page: FeedSections, state) => ({
    invites: followedBy(state.invites, page.invites),
  }),
  [gameConstants.GET_GAMES_INVITES_SUCCESS1]: set('invites'),
  [gameConstants.GET_GAMES_FEED_MERGED_REQUEST]: () => ({ game_feed_loading: true }),
  [gameConstants.GET_GAMES_FEED_MERGED_FAILURE]: () => ({ game_feed_loading: false }),
  [gameConstants.GET_GAMES_FEED_MERGED_SUCCESS]: (gamesData: ListedGame[]) => ({
    gamesData,
    game_feed_loading: false,
  }),
  [gameConstants.RESET_GAMES_FEED_MERGED]: () => ({ gamesData: [] }),
  [gameConstants.RESET_GAMES_FEED]: () => noFeed,
  [gameConstants.FEED_PAGE_LOAING]: set('feed_loading'),
  [gameConstants.NEW_GAME_ADDED]: set('new_game_added'),
  [gameConstants.OUT_OF_BOUNDS]: set('out_of_bounds'),

  [gameConstants.GAME_REQUESTS_DATA]: set('game_request_data'),
  [gameConstants.GAME_REQUESTS_LOADING]: set('game_request_loading'),
  [gameConstants.GAME_JOIN_REQUEST_LOADING]: set('game_request_status'),

  [gameConstants.UPCOMING_GAMES]: set('upcoming_games'),
  [gameConstants.PAST_GAMES]: set('past_games'),
  [gameConstants.CANCELLED_GAMES]: set('cancelled_games'),
  [gameConstants.GAME_LIMITS]: set('game_limits'),

  [gameConstants.SPLIT_BILL_DETAILS]: set('SplitBillData'),
  [gameConstants.SET_NEW_RECEIPT]: set('newReceipt'),
  [gameConstants.SET_NEW_RECEIPT_LOADING]: set('newReceiptLoading'),
  [gameConstants.SET_WALLET_TRANSACTIONS]: set('walletTransactions'),
  [gameConstants.SET_WALLET_TRANSACTIONS_LOADGIND]: set('walletTransactionsLoading'),
  [gameConstants.CLEAR_SPLIT_BILL_DETAILS]: () => ({
    SplitBillData: undefined,
    newReceipt: undefined,
    walletTransactions: undefined,
  }),
  [gameConstants.SET_REMINDER]: set('reminderModal'),
  [gameConstants.SHOW_WITHDRAW_POPUP]: set('showWithDrawPopUp'),
  [gameConstants.PAYING_FOR_PEOPLE]: set('selected_users_to_pay'),
  [gameConstants.GAME_PAYMENT_DETAILS]: set('game_payment_details'),

  [gameConstants.VIEW_RECEIPT_DATA]: (receipt: LegacyGameReceipt) => ({
    receipt,
    view_receipt_loading: false,
  }),
  [gameConstants.VIEW_RECEIPT_LOADING]: set('view_receipt_loading'),
  [gameConstants.GAME_WITH_RECEIPT]: set('game_receipt'),
  [gameConstants.FETCH_GAME_PAYMENTS]: set('game_payments'),
  [gameConstants.CANCELLED_LEAVE_PAYMENTS]: set('cancelled_leave_payments'),
  [gameConstants.INITIATE_PAYMENT_LOADING]: set('initiate_payment_loading'),

  [gameConstants.GUEST_USER_DETAILS]: set('guest_user_details'),
  [gameConstants.SKILL_LEVEL_CONFIG]: set('skill_level_config'),
});

function setGame(game: Game | Missing) {
  return { game, game_loading: false };
}

interface VoteData extends Omit<Votes, 'playersObject'> {
  players: Votes['playersObject'];
}
