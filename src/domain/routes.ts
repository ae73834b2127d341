import type {
  AnyGame,
  Channel,
  Club,
  GameCollection,
  GameComment,
  GameGlimpse,
  GuestPlayer,
  JuspayPaymentMethod,
  PlayerSummary,
  RefundPayout,
  ShoutoutGiver,
  SportKey,
  SyncedContact,
  VenueCollection,
  VenuePlace,
} from './records';

export type RouteName = keyof Routes;

/** Every screen by its name, with the parameters that it reads. */
export type Routes = {
  // The root
  auth_status: undefined;
  auth_stack: Inner<Pick<Routes, SignInRoute>> | undefined;
  app_stack: Inner<Omit<Routes, 'auth_status' | 'auth_stack' | 'app_stack'>> | undefined;

  // Signing in
  WelcomeScreen: undefined;
  MobileNumber: undefined;
  MobileOtp: undefined;
  NameScreen: undefined;
  UserName: undefined;
  EmailScreen: undefined;
  ProfilePhoto: undefined;
  SportsInterst: undefined;
  SearchContacts: undefined;
  /** The address book to search; without it the screen shows what was found last. */
  SearchContactsResult: { contacts: SyncedContact[] } | undefined;
  NotificationPermission: undefined;
  LocationPermission: undefined;

  // The tabs
  home_stack: Inner<Pick<Routes, TabRoute>> | undefined;
  /** `isBack`: a code was all that the player needed to get here. */
  Home: { from?: 'login' | 'auth'; isBack?: boolean } | undefined;
  Lumo: undefined;
  Details: undefined;
  Chat: undefined;
  /** `pop` closes what lies on top of the screen. */
  Alert: (Inner<{ Alert: undefined; FollowRequests: undefined }> & { pop?: true }) | undefined;
  FollowRequests: undefined;

  WebView: { url: string };

  // Location
  Location: undefined;
  OldLocation: undefined;
  LocationOutOfBounds: undefined;

  // Venues
  VenueList: { sport: SportKey };
  SportList: { sport: SportKey };
  SeeMore: { collection: VenueCollection };
  Search: undefined;
  VenueScreen: OfVenue;
  ShowmoreRules: OfVenue;
  WriteReview: OfVenue;
  ReviewSuccess: undefined;
  ReviewsPage: OfVenue;
  VenueImage: OfVenue;
  /** `page` counts the venue's pictures from 0. */
  VenueImagePreview: OfVenue & { page?: number };
  OtherVenue: OfVenue;

  // Booking and hosting
  Bookings: OfVenue;
  Confirm: CartRoute;
  RazorPayCart: CartRoute;
  SplitPaymentScreen: undefined;
  /** The price after the venue's offers, before coupon, fee and coins. */
  Coupon: { price?: number } | undefined;
  HostingScreen: undefined;
  SportWiseHosting: { sport: SportKey; type?: 'Home' | 'Explore' };
  DateTimeScreen: { sport: SportKey };
  HostLoading: OfGame;
  GameHosted: OfGame;
  GameSuccess: OfGame;
  /** With the game's chat as `channel`, a toast follows the saving. */
  CustomiseScreen: OfGame & { channel?: string; autoFocus?: boolean };
  BlockSpots: OfGame;
  /** `key` finds the guest again on the screen below, where they may not be saved yet. */
  GuestUser: OfGame & { guest: { key: string; name: string }; offline_users: Pick<GuestPlayer, 'name'>[] };
  AddExpense: OfGame;
  SkillLevel: OfGame;

  // Paying
  Payment: undefined;
  /** `channel` is the game's chat. */
  PaymentSucess: { game: AnyGame; channel: Pick<Channel, '_id'> };
  AddUPI: undefined;
  AddUPITimer: undefined;
  AddCard: undefined;
  NetBanking: { netBanking: Record<string, JuspayPaymentMethod> };
  WalletScreen: { wallets: Record<string, JuspayPaymentMethod> };
  WalletMobile: { wallet_type: string };
  WalletOTP: { wallet_type: string; phone: string };
  Paylater: undefined;
  PaylaterOTP: undefined;
  GamePayJoinCart: { game: AnyGame };
  RazorPayJoinGame: { game: AnyGame };

  // Games
  GameInfoScreen: Inner<Pick<Routes, 'GameInfo'>>;
  GameInfo: {
    channel: { _id: string; game?: GameGlimpse };
    /** 0 the game's information, 1 its messages. */
    tab?: 0 | 1;
    /** After a payment, back leads to the first screen. */
    from?: 'others' | 'pay_to_join';
    /** Leaving the game has the feed load anew. */
    prev_page?: 'non-lumo' | 'lumo';
  };
  /** `game` may also wrap the game. The screen loads it by `gameId`, else by the id of `game`. */
  GameDetails: {
    gameId?: string;
    game?: GameGlimpse | { game: GameGlimpse };
    game_full?: boolean;
  };
  GameDrop: { collection: GameCollection };
  LumoGames: { sport?: SportKey } | undefined;
  LumoInviteS: undefined;
  SeeAllGames: { type?: 'venue'; venue_id: string };
  YourGames: undefined;
  JoinRequest: OfGame;
  OnWaitList: OfGame;
  SentInvites: OfGame;
  /** `game` is the post on the feed. */
  Shoutouts: {
    game: { _id: string; game?: GameGlimpse };
    type?: 'feed' | 'invites';
    inviters?: ShoutoutGiver[];
  };
  /** The `_id` of the post, or of a game that has none. */
  PostComments: { game: { _id: string; game: GameGlimpse } };
  PostCommentThread: {
    game: {
      _id: string;
      game: GameGlimpse;
      comment: GameComment;
      /** The comment that a reply answers. */
      parent?: string;
      /** The id of the player whom it answers. */
      mentions?: string;
      mentionHandle?: string;
    };
  };
  Share: OfGame & { share_page?: boolean };
  ShareSearch: OfGame;
  ShareNew: OfGame & { share_page?: boolean };
  ShareSearchScreenNew: OfGame;

  // Splitting the bill
  PlayerNoShow: OfGame;
  InitiatePayment: OfGame;
  OldInitiatePayment: OfGame;
  InitiatePlayer: OfGame & { splitup_amount: number; split: number };
  SplitRefund: OfGame & { number_of_player: number };
  SplitSuccess: OfGame;
  SplitupCart: OfGame;
  NewSplitupCart: OfGame;
  RazorPaySplitCart: OfGame;
  AddPlayer: OfGame;
  NewAddPlayer: OfGame;
  /** Without `from`, right after the split, it can only be finished. */
  PendingPayments: OfGame & { from?: 'gameInfo' };
  Transactions: OfGame;
  ExpenseList: undefined;
  HostingPaymentMethod: undefined;
  HostingBankScreen: undefined;
  HostingUPIScreen: undefined;

  // Receipts and refunds
  Receipt: OfGame;
  UserViewReceipt: OfGame;
  OldReceipt: OfGame;
  OldUserViewReceipt: OfGame;
  /** Without the refund's id it is the player's last one of the game for what they had paid too much. */
  ReceiptRefund: OfGame & { payment_id?: string };
  Refund: undefined;
  old_Refund: undefined;
  NewTrackRefund: { gameId: string; userId: string; refundId: string; extraData?: RefundPayout };
  RefundDetailsScreen: RefundKey;
  RefundDetailList: RefundKey;
  RefundStatus: undefined;
  RefundPolicy: undefined;
  LeavePolicy: undefined;
  RefundCreditMethod: undefined;
  PickCreditMethod: CreditMethodOpener & { newUpiAdded?: boolean };
  AddRefundUpi: CreditMethodOpener;
  PastBookings: undefined;

  // Votes, ratings and rewards
  PickMvp: OfGame;
  MvpStandings: OfGame;
  MvpResults: OfGame;
  MVPScreen: { type: 'pay' | 'split' | 'rewards' | 'mvp' };
  PlayerRating: OfGame;
  SportStats: { sport?: SportKey } | undefined;
  Rewards: OfGame;
  RewardScreen: undefined;
  RewardsKnowmore: { sport?: SportKey; from?: 'vesk_coin' | 'others'; data?: RewardPreview } | undefined;
  VeskCoin: undefined;
  VeskCoinHistory: undefined;

  // Chats
  MessageScreen: undefined;
  ChatScreen: undefined;
  NewMessages: undefined;
  ChannelSearch: undefined;
  IndividualChat: Inner<{ IndividualChat: ChatParams }>;

  // Clubs
  ClubScreens: Inner<Pick<Routes, ClubRoute>>;
  ClubJoinScreens: Inner<{ ClubJoinRequest: { clubId: string } }>;
  ClubTab: {
    club?: Pick<Club, '_id'> & Partial<Club>;
    /** Used without `club`. */
    clubId?: string;
    /** The club's chat. */
    channelId?: string;
    from?: 'users' | 'newclub' | 'others';
    /** 0 the club's information, 1 its messages. */
    tab?: 0 | 1;
  };
  NewClub: { edit?: boolean } | undefined;
  ShareGames: { edit?: boolean } | undefined;
  ShareClubInvite: { edit?: boolean } | undefined;
  /** Only outside of a club's own screens it has to be told which one. */
  Invite: { clubId: string } | undefined;
  InviteSearch: undefined;
  InviteMembers: undefined;
  ClubJoinRequest: { clubId?: string } | undefined;
  ClubsToJoin: undefined;
  DiscoverClubs: undefined;

  // Players
  ProfilePage: undefined;
  UserProfile: { user_id: string };
  UserImagePreview: { uri?: string } | undefined;
  AlterProfile: undefined;
  EditProfile: { type: 'name' | 'username' | 'bio' };
  EditEmail: undefined;
  /** `isSaved`: the address stands in the account already, and only has to be confirmed. */
  EmailOTP: { email: string; isSaved?: true };
  Follow_Following: { route_name?: 'follower' | 'following' } | undefined;
  Follow_Following_Route: {
    user_id: string;
    handle?: string;
    from?: 'self_user' | 'other_user';
    type?: 'follower' | 'following' | 'mutual';
  };
  FindFriends: { from?: string } | undefined;
  PlayermightKnow: undefined;
  DiscoverPlayers: undefined;
  CommonGames: { user_id: string };

  // Settings
  Settings: undefined;
  Notifications: undefined;
  Account: undefined;
  Privacy: undefined;
  EmailUpdation: undefined;
  PreferredSports: undefined;
  Requests: undefined;
  Support: undefined;
  SupportDetail: undefined;
  SupportConversationList: undefined;
  TermsandPrivacy: undefined;
  PrivacyPolicy: undefined;
  Termsuser: undefined;
};

/** Opens a stack of screens at one of them. */
type Inner<Screens> = {
  [Name in keyof Screens]: undefined extends Screens[Name]
    ? { screen: Name; params?: Screens[Name] }
    : { screen: Name; params: Screens[Name] };
}[keyof Screens];

type TabRoute = 'Home' | 'Lumo' | 'Details' | 'Chat' | 'Alert';

type SignInRoute =
  | 'WelcomeScreen'
  | 'MobileNumber'
  | 'MobileOtp'
  | 'NameScreen'
  | 'UserName'
  | 'EmailScreen'
  | 'ProfilePhoto'
  | 'SportsInterst'
  | 'SearchContacts'
  | 'SearchContactsResult'
  | 'NotificationPermission'
  | 'LocationPermission'
  | 'TermsandPrivacy'
  | 'PrivacyPolicy'
  | 'GameDetails'
  | 'VenueScreen'
  | 'GameInfoScreen';

type ClubRoute =
  | 'ClubTab'
  | 'NewClub'
  | 'ShareGames'
  | 'ShareClubInvite'
  | 'Invite'
  | 'ClubJoinRequest'
  | 'InviteSearch'
  | 'ProfilePage'
  | 'UserProfile';

/** Shows and changes the venue that it is opened for. */
export interface OfVenue {
  venue_id: string;
  /** Absent when a link named one that this version doesn't know. */
  sport?: SportKey;
}

/** Shows and changes the game that it is opened for. */
interface OfGame {
  gameId: string;
}

/** The cart of the slots that are held for this booking. */
export interface CartRoute {
  booking_id: string;
  from: 'others' | 'game_info';
  /** Of a game that was hosted before its slots are booked. */
  gameId?: string;
}

/** The refund's own id or, after a payment that bought nothing, its order's. */
type RefundKey = { _id?: string; order_id?: string };

/** Handed back unchanged when a new UPI id was added. */
type CreditMethodOpener =
  | { from: 'settings' }
  /** For the host's refund of a game. With `withDraw` the sheet that asked comes back. */
  | (OfGame & { from?: undefined; showSource?: boolean; withDraw?: boolean });

/** A conversation with another player or, with `support`, with the support. */
export type ChatParams = {
  selectedUser?: PlayerSummary;
  support?: 'support' | 'general' | 'game' | 'refund';
  /** The game or refund that the support is asked about. */
  id?: string;
  /** An existing support chat. */
  supportItem?: Pick<Channel, '_id' | 'name' | 'profile_picture'>;
  /** Whether there is a conversation already isn't known. */
  newChat?: boolean;
};

/** Date and time are ready to show. */
export type RewardPreview = {
  venue?: Partial<VenuePlace>;
  name?: string;
  start_time?: string;
  time_selected?: string;
  users?: number;
  limit?: number;
  format?: string;
  venueType?: string;
  sport?: SportKey;
};
