import { followedBy } from '@/domain/pages';
import type {
  CancelledLeavePayment,
  CommentsRead,
  FeedBill,
  FeedPost,
  FeedSections,
  Game,
  GameCollection,
  GameInvite,
  GamePaymentDetails,
  GameReceipt,
  LegacyGamePayment,
  LegacyGameReceipt,
  ListedGame,
  MvpVotes,
  PlayerToFollow,
  SentGameInvite,
  SplitBillData,
  WalletHistory,
} from '@/domain/records';
import type { CreditMethodId } from '@/domain/refunds';
import { gameConstants } from '../actionTypes';
import { type Missing, sliceOf } from '../slice';

interface GameState {
  /** By id: every game that a screen was opened for, with what belongs to it. Screens read it by `useOwnGame`. */
  games: Record<string, OwnGame>;
  /** Of the game that something is being done to, so that its page waits; "" for none. */
  game_info_page_loading: string;
  /** Of the game that the player is leaving; "" for none. */
  leave_game_loading: string;

  /** The Games tab. */
  gamesData: ListedGame[];
  /** The tab must load anew. */
  feed_loading: boolean;
  new_game_added: boolean;
  bill: Partial<FeedBill>;
  upcoming_game: ListedGame[];
  invites: GameInvite[];
  to_follow: PlayerToFollow[];
  game_collection: GameCollection[];
  out_of_bounds: boolean;

  /** Of the game whose page reminds its host that the venue waits for its money; "" for none. */
  reminderModal: string;
  /** Of the game whose sheet to withdraw from opens again; "" for none. */
  showWithDrawPopUp: string;

  /** The guest who was given this name a moment ago, until the list takes it over. */
  guest_user_details: { gameId: string; key: string; name: string } | Missing;

  // Waits for a use, as all below.
  mark_show_toast: boolean;
  mark_show_text: string;
  /** The Games tab's sections are on their way. */
  game_loading: boolean;
  game_feed_loading: boolean;
  clubs: unknown[];
  public_feed?: ListedGame[];
  feed?: ListedGame[];
}

/** A game with what was loaded for it; what is absent was not loaded yet. */
export interface OwnGame {
  game?: Game;
  /** Join requests and nominations. */
  requests?: GameInvite[];
  sentInvites?: SentGameInvite[];
  /** The viewer's own, or their request to join; null for neither. */
  invite?: GameInvite | null;
  /** All that reached the viewer, also through clubs. */
  invitesToMe?: GameInvite[];
  /** Whether the viewer waits for a spot. Lists that were asked for before then may not know it. */
  waiting?: { isWaiting: boolean; since: number };
  /** Its post on the feed; an empty record while there is none. */
  post?: Partial<FeedPost>;
  /** By what they are about: the game itself or, for replies, one of its comments. */
  comments?: Record<string, CommentsRead>;
  /** The viewer's switch, which moves ahead of the reply. */
  isShoutoutGiven?: boolean;
  votes?: MvpVotes;
  /** Why they could not be read. */
  votesFailure?: string;
  /** What joining costs the viewer. */
  joinPrice?: GamePaymentDetails;

  split?: SplitBillData;
  /** Why it could not be read, or the receipt that its bill is made of. */
  splitFailure?: string;
  receipt?: GameReceipt;
  /** For whom the viewer pays, beside themselves, as long as the cart is open: players' and guests' ids. */
  selected_users_to_pay?: string[];
  wallet?: WalletHistory;
  /** The way besides coins that is offered for the host's refund: "source" or a UPI address. */
  tempSelected?: CreditMethodId;

  /** Of the older kind of split. */
  olderReceipt?: LegacyGameReceipt;
  olderPayments?: LegacyGamePayment[];
  leavePayments?: CancelledLeavePayment[];
}

/** Of a game that was not loaded yet. */
export const notLoaded: OwnGame = {};

const noFeed = { gamesData: [], bill: {}, upcoming_game: [], invites: [], to_follow: [], clubs: [] };

const initial: GameState = {
  games: {},
  game_info_page_loading: '',
  leave_game_loading: '',
  mark_show_toast: false,
  mark_show_text: '',

  game_loading: false,
  ...noFeed,
  game_feed_loading: false,
  feed_loading: false,
  new_game_added: false,
  game_collection: [],
  out_of_bounds: false,

  reminderModal: '',
  showWithDrawPopUp: '',

  guest_user_details: {},
};

const { set, slice } = sliceOf<GameState>();

export const gameReducer = slice(initial, {
  [gameConstants.GAME]: setGame,
  [gameConstants.OF_GAME]: ({ gameId, ...parts }: { gameId: string } & OwnGame, { games }) => ({
    games: { ...games, [gameId]: { ...games[gameId], ...parts } },
  }),
  [gameConstants.GAME_INFO_PAGE_LOADING]: (wait: GameWait, { game_info_page_loading }) => ({
    game_info_page_loading: waitingGame(game_info_page_loading, wait),
  }),
  [gameConstants.LEAVE_GAME_LOADING]: (wait: GameWait, { leave_game_loading }) => ({
    leave_game_loading: waitingGame(leave_game_loading, wait),
  }),
  [gameConstants.MARK_NO_SHOW_TOAST]: set('mark_show_toast'),
  [gameConstants.MARK_NO_SHOW_TEXT]: set('mark_show_text'),

  [gameConstants.GET_GAMES_FEED_SUCCESS]: (sections: FeedSections) => ({ game_loading: false, ...sections }),
  [gameConstants.GET_GAMES_INVITES_SUCCESS1]: set('invites'),
  [gameConstants.GET_GAMES_FEED_MERGED_SUCCESS]: (gamesData: ListedGame[]) => ({
    gamesData,
    game_feed_loading: false,
  }),
  [gameConstants.FEED_PAGE_LOAING]: set('feed_loading'),
  [gameConstants.NEW_GAME_ADDED]: set('new_game_added'),
  [gameConstants.OUT_OF_BOUNDS]: set('out_of_bounds'),

  [gameConstants.SET_REMINDER]: set('reminderModal'),
  [gameConstants.SHOW_WITHDRAW_POPUP]: set('showWithDrawPopUp'),

  [gameConstants.GUEST_USER_DETAILS]: set('guest_user_details'),

  // Waits for a use, as all below.
  [gameConstants.GET_GAMES_FEED_REQUEST]: () => ({ game_loading: true }),
  [gameConstants.GET_GAMES_FEED_FAILURE]: () => ({ game_loading: false }),
  [gameConstants.GET_GAMES_PUBLIC_FEED_SUCCESS]: (page: Pick<GameState, 'public_feed'>, state) => ({
    public_feed: followedBy(state.public_feed, page.public_feed),
  }),
  [gameConstants.GET_GAMES_PRIVATE_FEED_SUCCESS]: (page: Pick<GameState, 'feed'>, state) => ({
    feed: followedBy(state.feed, page.feed),
  }),
  [gameConstants.GET_GAMES_INVITES_SUCCESS]: (page: FeedSections, state) => ({
    invites: followedBy(state.invites, page.invites),
  }),
  [gameConstants.GET_GAMES_FEED_MERGED_REQUEST]: () => ({ game_feed_loading: true }),
  [gameConstants.GET_GAMES_FEED_MERGED_FAILURE]: () => ({ game_feed_loading: false }),
  [gameConstants.RESET_GAMES_FEED_MERGED]: () => ({ gamesData: [] }),
  [gameConstants.RESET_GAMES_FEED]: () => noFeed,
});

interface GameWait {
  gameId: string;
  isLoading: boolean;
}

/** What ends for one game leaves another one waiting. */
function waitingGame(waiting: string, { gameId, isLoading }: GameWait) {
  if (isLoading) return gameId;
  return waiting === gameId ? '' : waiting;
}

function setGame(game: Game, { games }: GameState) {
  const own: OwnGame = { ...games[game._id], game, post: game.feed_data ?? {} };
  return { games: { ...games, [game._id]: own } };
}
