import type {
  AddedExpense,
  AlertRecord,
  AlertType,
  AppConfigDocuments,
  Area,
  ChatMessage,
  City,
  Club,
  FeedPost,
  Game,
  GameComment,
  GameInvite,
  GuestPlayer,
  HostCreditMethod,
  NotificationPreferences,
  PaymentTransactionType,
  PreferredPaymentMethod,
  Review,
  SavedCard,
  SportKey,
  UserRecord,
  Venue,
  VenueType,
  WalletReason,
} from '@/domain/records';

/**
 * Everything the backend knows, as plain JSON. Records refer to one another by id; a reply spells them out.
 * Tables are keyed by `_id` unless they say otherwise. Instants are written by `toISOString()`, so that they compare
 * as texts; only the times of games and reviews are on the Indian clock.
 */
export interface State {
  /** Of what is stored, and how. Whoever changes that raises it below, and adds a step to `olderState.ts`. */
  version: number;
  users: Record<string, StoredUser>;
  /** From session token to user id. */
  sessions: Record<string, string>;
  /** By what the code confirms: a phone number, or a user and an e-mail address. */
  codes: Record<string, Code>;
  /** What was "sent", oldest first. */
  outbox: OutboxEntry[];

  cities: Record<string, City>;
  areas: Record<string, Area>;
  /** Offers and coupons stand on their venue, ratings follow from the reviews. */
  venues: Record<string, Venue>;
  reviews: Record<string, StoredReview>;
  collections: Record<string, StoredCollection>;
  /** By user id, newest last. */
  favourites: Record<string, { venue: string; modified_at: string }[]>;
  /** By user id: one entry for each coupon used. */
  usedCoupons: Record<string, { venue: string; coupons_used: string }[]>;
  /** By user id, newest first, as the app sent them. */
  searches: Record<string, HistoryEntry[]>;
  /** By user id, newest first, as the app sent them. */
  places: Record<string, HistoryEntry[]>;

  /** By booking id: what is held and what is booked. */
  bookings: Record<string, StoredBooking>;
  games: Record<string, StoredGame>;
  /** By game id, the oldest first. */
  gamePayments: Record<string, StoredGamePayment[]>;
  heldSpots: Record<string, StoredHeldSpot>;
  heldShares: Record<string, StoredHeldShares>;
  orders: Record<string, StoredOrder>;
  /** By payment id: all money that was ever taken. */
  charges: Record<string, StoredCharge>;
  /** All that ever went to players. */
  payouts: Record<string, StoredPayout>;
  /** By user id. */
  creditMethods: Record<string, StoredCreditMethods>;
  /** By user id. */
  payers: Record<string, StoredPayer>;
  posts: Record<string, StoredPost>;
  /** By the rated player's id. */
  ratings: Record<string, Partial<Record<SportKey, StoredRatings>>>;
  /** By game id, the oldest first. They stay when a game goes off the feed. */
  comments: Record<string, StoredComment[]>;
  invites: Record<string, StoredInvite>;

  clubs: Record<string, StoredClub>;
  clubRequests: Record<string, StoredClubRequest>;
  channels: Record<string, StoredChannel>;
  /** By channel id, oldest first. */
  messages: Record<string, StoredMessage[]>;

  /** By user id, newest first. */
  alerts: Record<string, StoredAlert[]>;
  /** By user id. */
  preferences: Record<string, NotificationPreferences['notifications']>;
  /** By user id, newest first; the balance is their sum. */
  coins: Record<string, CoinEntry[]>;

  documents: AppConfigDocuments;
  /** Uploaded pictures as data addresses. */
  uploads: Record<string, string>;
}

/** What an account holds itself; `userRecord` adds what follows from the other tables. */
export type StoredUser = Omit<
  UserRecord,
  | 'new_clubs'
  | 'frequently_play_with'
  | 'frequently_play_at'
  | 'mutuals'
  | 'games_played_together'
  | 'requests'
  | 'sport_stats'
  | 'reliability'
  | 'token'
> & { requests: string[] };

export interface Code {
  code: string;
  sent_at: string;
  /** Codes sent since one was last used. */
  sent: number;
  wrong_tries: number;
}

export interface OutboxEntry {
  at: string;
  /** A phone number, an e-mail address, or the user name that a push goes to. */
  to: string;
  kind: 'sms' | 'email' | 'push';
  text: string;
  code?: string;
}

export type HistoryEntry = Record<string, unknown>;

export type StoredReview = Omit<Review, 'user_id' | 'venue_id'> & { user_id: string; venue_id: string };

interface StoredCollection {
  _id: string;
  name: string;
  region: string;
  /** 0 is the featured one. */
  position: number;
  collection_cover_pic?: string;
  venues: { venue_id: string; position: number; venue_ad?: { image: string } }[];
}

/** Takes courts of a venue away for some half hours. */
export interface StoredBooking {
  _id: string;
  venue: string;
  venue_type: VenueType;
  courts: number;
  /** The day in India, "YYYYMMDD". */
  day: string;
  /** "0630-0700" … */
  slots: string[];
  /** When a hold lapses; what is booked stays. */
  held_until?: string;
  /** Who holds or has booked it through the app. */
  user?: string;
  /** Where the venue names its courts. */
  court_names?: string[];
}

export type StoredGame = Pick<
  Game,
  | '_id'
  | 'name'
  | 'description'
  | 'channel'
  | 'image'
  | 'sport_name'
  | 'type'
  | 'venue_type'
  | 'courts'
  | 'limit'
  | 'private_game'
  | 'pay_to_join'
  | 'skill_level'
  | 'skill_filter'
  | 'booking_date'
  | 'start_time'
  | 'end_time'
  | 'safe_to_leave'
  | 'voting_end_time'
  | 'booking_id'
  | 'booking_status'
  | 'split_status'
  | 'cost_per_head'
  | 'voting'
> & {
  venue: string;
  /** The first hosts, the others are co-hosts. */
  host: string[];
  users: string[];
  offline_users: GuestPlayer[];
  waitlist: string[];
  players_left: string[];
  removed_players: string[];
  no_shows: { user: string }[];
  reported_user: { user_id: string }[];
  /** Settled their share after the game, or were marked so by a host. */
  paid_users: string[];
  /** Who paid the slot, once somebody has. */
  booked_by?: string;
  /** The winners. */
  mvp: string[];
  /** From each voter to the player they voted for. */
  votes: Record<string, string>;
  host_credit_method?: HostCreditMethod;
  /** What the host added to the bill. */
  added_expenses: AddedExpense[];
  /** Counts what its hosts have changed. */
  revision: number;
  /** Their sum when the first player joined: it may only fall while anybody who joined is there. */
  expense_cap?: number;
  /** What booking the slot cost, once it is booked. */
  bill?: BookingBill;
  split?: StoredSplit;
  /** Who has settled outside the app what was open, and so completed the game. */
  completed_by?: 'venue' | 'auto_complete';
};

/** Rupees. */
export interface BookingBill {
  /** The price before the venue's offer and the coupon, and what these took off. */
  slot: number;
  offer: number;
  coupon: number;
  fee: number;
  /** What was paid of it in coins. */
  coins: number;
}

/** How the bill was split. Who still owes follows from the payments. */
interface StoredSplit {
  /** Rupees each; whoever paid the slot has the rest of the bill. */
  share: number;
  /** Players and guests. */
  among: string[];
  /** Whom a host marked as paid. */
  marked: string[];
  /** Of the older kind: who owes the fee for having found the game on the feed with their share. */
  feed?: string[];
  /** Of the older kind: nothing can be paid any more. */
  isClosed?: boolean;
}

/** Stars that a player was given for one sport. */
export interface StoredRatings {
  /** What was known of the player before. */
  level?: number;
  /** By who gave them: the latest, with the game after which they did. */
  by: Record<string, { rating: number; game: string }>;
}

/** One movement of a game's money. What players owe and what its wallet holds follows from these. */
export interface StoredGamePayment {
  _id: string;
  /** The player who paid, or who got it back; nobody where the wallet pays the venue. */
  by: string;
  /** Whose share it is: a player or a guest. */
  for: string;
  /** Rupees, coins included; below 0 when it left the game. */
  amount: number;
  /** What was paid of it and of the fee in coins. */
  coins?: number;
  /** Paid beside it for having found the game. It doesn't go into the game. */
  fee?: number;
  reason: WalletReason;
  created_at: string;
}

/** A spot of a pay-to-join game, kept free while its payment is under way. */
export interface StoredHeldSpot {
  _id: string;
  game: string;
  user: string;
  held_until: string;
}

/** Shares of a split bill that nobody else can pay meanwhile. */
interface StoredHeldShares {
  _id: string;
  game: string;
  user: string;
  /** Players and guests. */
  shares: string[];
  held_until: string;
}

/** What a player wants to pay for with money. Coins and coupon are set aside with it, until it fails. */
export interface StoredOrder {
  _id: string;
  user: string;
  kind: PaymentTransactionType;
  /** The id of the held slots, else of the game. */
  thing: string;
  /** Rupees to collect. */
  amount: number;
  coins: number;
  coupon_code: string;
  /** The whole price, with the fee in it. */
  total: number;
  service_fee: number;
  /** Of a booking. */
  limit?: number;
  format?: string;
  /** Whose shares are paid: players and guests. */
  shares?: string[];
  /** The way to pay may be offered again. */
  isSaved: boolean;
  status: 'open' | 'done' | 'timeout' | 'cancelled';
  /** So long is kept what it pays for. */
  until: string;
  created_at: string;
  /** For refunds, which outlive slots and games; true instants. */
  about: { venue: string; start_time: string; end_time: string };
}

/** Money that a player has paid. It buys what its order is for, or it goes back. */
export interface StoredCharge {
  /** The payment id. */
  _id: string;
  order: string;
  /** Rupees. */
  amount: number;
  /** What it was paid with, as the gateway calls it: "UPI", "CARD" … */
  method?: string;
  created_at: string;
}

/** Money on its way to a player. How far it is follows from the clock. */
export interface StoredPayout {
  _id: string;
  user: string;
  /** None where a booking came to nothing. */
  game?: string;
  /** What was paid for when the payment bought nothing. */
  order?: string;
  /** Why it left the game. */
  reason?: WalletReason;
  /** Rupees each: what comes as coins, and the rest. */
  coins: number;
  cash: number;
  /** Where the rest goes: "Coins", "source" or a UPI address. */
  method: string;
  /** The payments that it goes back to, if it goes to its source. */
  charges: { _id: string; amount: number }[];
  created_at: string;
  /** No bank took it: it has come as coins after all. */
  isCoins?: boolean;
}

/** Where a player wants refunds: their UPI ids, and "Coins", "Source" or the id of one of these. */
export interface StoredCreditMethods {
  upi: { id: string; address: string }[];
  default: string;
}

/** What the orchestrator knows of a player. */
export interface StoredPayer {
  customer?: string;
  cards: SavedCard[];
  /** Newest first. */
  methods: PreferredPaymentMethod[];
}

type StoredPost = Pick<FeedPost, '_id'> & {
  game: string;
  shoutouts: string[];
  created_at: string;
  /** How its game was before, and is again after it. */
  was_private?: boolean;
};

export type StoredComment = Pick<GameComment, '_id' | 'message' | 'created_at'> & {
  user: string;
  /** The comment that it stands below. */
  parent?: string;
};

export type StoredInvite = Pick<GameInvite, '_id' | 'invitee_status'> & {
  game: string;
  sender: string;
  receiver?: string;
  club?: string;
  created_at: string;
  /** Players who have seen it. */
  read_by?: string[];
  /** Players who don't see it any more; its game's hosts still do. */
  set_aside?: string[];
};

export type StoredClub = Omit<Club, 'captains' | 'members' | 'mutuals'> & {
  captains: string[];
  /** Captains included. */
  members: string[];
};

export interface StoredClubRequest {
  _id: string;
  type: 'club_invite' | 'club_request' | 'nomination';
  club: string;
  sender: string;
  receiver?: string;
  invitee_status: 'invited' | 'requested' | 'nominated' | 'rejected' | 'accepted';
  created_at: string;
}

export interface StoredChannel {
  _id: string;
  type: 'game' | 'club' | 'solo' | 'support';
  game?: string;
  club?: string;
  /** Both players of a "solo" channel, the one of a "support" channel; the others ask their game or club. */
  members: string[];
  /** The game or refund that a "support" channel is about. */
  about?: string;
  name?: string;
  profile_picture?: string;
  /** By user id: when the player last read it. */
  read: Record<string, string>;
}

export type StoredMessage = Pick<
  ChatMessage,
  '_id' | 'messageId' | 'type' | 'message_type' | 'message' | 'created_at' | 'is_deleted'
> & {
  author: string;
  /** It was deleted before it arrived: nobody has seen it. */
  wasNeverThere?: true;
};

/** Every kind of alert that is sent. The app knows two more. */
export type SentAlert = Exclude<AlertType, 'leftCohost' | 'userJoinedClub'>;

export type StoredAlert = Pick<AlertRecord, '_id' | 'requestId' | 'readStatus'> & {
  alertType: SentAlert;
  action?: 'pending' | 'done' | 'withdrawn';
  modified_at: string;
  /** Who acted, newest first. */
  users: string[];
  game?: string;
  club?: string;
  post?: string;
  message?: string;
};

export interface CoinEntry {
  type: 'booking' | 'control_panel' | 'reward' | 'split_payment';
  /** Signed. */
  amount: number;
  booking_id?: string;
  created_at: string;
}

/** A backend without content. */
export const emptyState = (): State => ({
  version: 1,
  users: table(),
  sessions: table(),
  codes: table(),
  outbox: [],
  cities: table(),
  areas: table(),
  venues: table(),
  reviews: table(),
  collections: table(),
  favourites: table(),
  usedCoupons: table(),
  searches: table(),
  places: table(),
  bookings: table(),
  games: table(),
  gamePayments: table(),
  heldSpots: table(),
  heldShares: table(),
  orders: table(),
  charges: table(),
  payouts: table(),
  creditMethods: table(),
  payers: table(),
  posts: table(),
  ratings: table(),
  comments: table(),
  invites: table(),
  clubs: table(),
  clubRequests: table(),
  channels: table(),
  messages: table(),
  alerts: table(),
  preferences: table(),
  coins: table(),
  documents: {
    Version: {},
    location: { distance: 5, new_location_flow: true, auto_switch: false },
    Flags: { game_wallet: true, Blocked_spots: true, Skill_filter: true },
    juspay: {
      juspay_new: true,
      book_slot_juspay_new: true,
      pay_to_join_juspay_new: true,
      split_payment_juspay_new: true,
    },
    'Service Fee': { joining_on_lumo_rate: 10 },
  },
  uploads: table(),
});

/** A state that was written as JSON. What it lacks is there, and empty. */
export const stateFrom = (held: Partial<State>): State => {
  const state = emptyState();
  for (const name of Object.keys(state) as (keyof State)[]) Object.assign(state[name], held[name]);
  return state;
};

/** Without what every object inherits: nothing is found under "constructor". */
const table = <Entry>(): Record<string, Entry> => Object.create(null);
