import type { FeedPost, GameInvite } from './feed';
import type { LegacySplitShare } from './legacyGame';
import type { GameFormat, SkillRating, SportInterest, SportKey, VenueType } from './sport';
import type { PlayerSummary } from './user';
import type { Venue, VenuePlace } from './venue';

/** A game as its own pages show it: people are records. */
export interface Game extends GameBasics, GameMoney {
  /** All players with an account, hosts too. Empty: the game is gone. */
  users: GamePlayer[];
  waitlist?: GamePlayer[];
  /** On the Lumo feed. */
  feed: boolean;
  feed_data?: FeedPost;
}

/** A game in a list: people may be bare ids, and the post stands in `feed`. */
export interface ListedGame extends GameBasics, Partial<GameMoney> {
  users: (GamePlayer | string)[];
  waitlist?: string[];
  feed?: FeedPost | boolean;
  /** How the entry reached the player. */
  feed_type?: 'game_invite' | 'feed';
  /** The invite was seen. */
  read_status?: boolean;
  /** What brought a game drop to the player. */
  invite?: GameInvite[];
  /** Where the player has won the vote for the best: the votes for them. */
  votes?: number;
  /** The post's, repeated. */
  shoutouts?: Pick<PlayerSummary, '_id' | 'handle'>[];
  game_drop?: boolean;
  game_collection?: boolean;
  /** Purple, orange, red. */
  color_code?: 1 | 2 | 3;
  icon?: string;
  description_text?: string;
}

export type AnyGame = Game | ListedGame;

/** A game as far as a caller knows it, such as an alert or a chat; the screen that gets it loads the rest. */
export interface GameGlimpse extends Partial<Omit<ListedGame, '_id' | 'venue' | 'waitlist'>> {
  _id: string;
  venue?: { _id?: string; venue?: Partial<VenuePlace> };
  waitlist?: (GamePlayer | string)[];
}

/** What asks the player for a deed, in place of a format. */
export type UpcomingGameKind = 'pickMVP' | 'pay' | 'claim' | 'split' | 'upcoming' | 'upcoming_waitlist';

export interface GameBasics {
  _id: string;
  /** At most 35 characters. */
  name: string;
  description?: string;
  /** The id of the game's chat. */
  channel: string;
  image: string | null;
  sport_name: SportKey;
  /** A card kind only among the upcoming games of the feed. Empty where the backend doesn't tell. */
  type: GameFormat | UpcomingGameKind | '';
  format?: string;
  venueType?: string;
  venue_type: VenueType;
  courts: number;
  /** Guests included. */
  limit: number;
  private_game: boolean;
  pay_to_join: boolean;
  /** Empty: any level. */
  skill_level: GameSkillLevel[];
  skill_filter?: boolean;
  leave_game?: boolean;
  /** Times are shown in their own offset. */
  conversation?: boolean;
  /** It has ended, and takes no new comments. */
  completed?: boolean;
  /** How many there are, also without a post. */
  comments?: number;
  /** Midnight of the day; this and the next two are true instants. */
  booking_date: string;
  start_time: string;
  end_time: string;
  /** Hours before the start; 4 when 0 or missing. */
  safe_to_leave?: number;
  /** Hours after the end. */
  voting_end_time?: number;
  venue: GameVenue;
  /** Kilometres. */
  venue_distance?: number;
  /** The first is the original host, the rest are co-hosts. */
  host: GamePlayer[];
  offline_users?: GuestPlayer[];
  /** Held by payments under way. */
  spots_blocked?: number;
  join_requests?: unknown[];
  removed_players?: string[];
  players_left?: string[];
  no_shows?: { user: string }[];
  /** Reported for not paying. */
  reported_user?: { user_id: string }[];
  /** Paid their split share, or marked so by a host. */
  paid_users?: string[];
  /** The host's handle, not an id. */
  created_by: string;
  booking_id: string;
  booking_status: BookingStatus;
  /** Missing or empty: a game of the older kind of split. */
  split_status?: SplitStatus | '';
  voting: MvpVotingState;
  /** The winners. */
  mvp?: string[];
  /** The viewer's. */
  reward?: GameReward;
  /** The viewer's reward waits to be claimed. */
  reward_status?: boolean;
  /** Counts what its hosts have changed. A save that names an older one is refused with 409. */
  revision?: number;
}

export interface GameMoney {
  /** Who paid the slot. */
  booked_by: { _id: string } | 'NA';
  /** The cost of the whole slot, despite its name. */
  cost_per_head?: number;
  /** For booking the slot; on the feed with what all spots bring for being found there. */
  service_fee?: number;
  /** What the host has put on the bill. */
  added_expense?: number;
  /** The viewer's share. */
  user_payment: number;
  user_paid_amount: number;
  /** The viewer paid to join. */
  user_is_paid: boolean;
  /** What the host can withdraw. */
  host_amt_available: number;
  wallet_balace: number;
  host_credit_method: HostCreditMethod | 'NA';
  rewards_player_count: PlayerCounts;
  split_up?: 'open' | 'closed';
  split_up_amount?: number;
  split_up_users?: LegacySplitShare[];
  offline_players?: number;
  /** Payments are kept on `split_up_users`, else on the receipt. */
  payment_flag?: boolean;
}

export interface GameSkillLevel {
  level_type: 'Beginner' | 'Intermediate' | 'Advanced';
  min_level?: number | string;
  max_level: number | string;
  toggle?: boolean;
}

export interface GameVenue
  extends Pick<Venue, '_id' | 'type' | 'cancellation_time' | 'payments'>,
    Partial<Pick<Venue, 'venue_city' | 'region' | 'locality'>> {
  venue: Pick<
    VenuePlace,
    'name' | 'area' | 'latLong' | 'venue_cover_picture' | 'venue_display_picture' | 'spotlight_picture'
  >;
}

export interface GamePlayer extends PlayerSummary {
  skill_rating?: SkillRating;
  sports_interest?: SportInterest[];
  super_host?: boolean;
}

/** A player without an account, who takes a spot like any other. */
export interface GuestPlayer {
  /** Given by the backend. */
  _id?: string;
  name: string;
  /** After a split the dues decide instead. */
  paid_status: boolean;
  guestId?: string;
  /** Not a key: it may repeat. */
  index?: number;
}

export type BookingStatus =
  'hosted' | 'booked' | 'completed' | 'cancelled' | 'booked_out' | 'booked out' | 'timedout';

/** Compare without regard to letter case: several spellings are about. */
export type SplitStatus =
  | 'booking_pending'
  | 'booked'
  | 'after_split'
  | 'completed'
  | 'Completed'
  | 'cancelled'
  | 'cancledByVenue'
  | 'CancledByVenue'
  | 'cancledByHost'
  | 'CancledByHost'
  | 'closed'
  | 'Closed'
  | 'booked_out'
  | 'timedout'
  | 'timed out';

/** Not started, running, ended with and without a winner. */
export type MvpVotingState = 'yts' | 'open' | 'closed' | 'no_mvp';

export interface GameReward {
  _id: string;
  /** Coins. */
  amount: number;
  /** "claimed" once claimed. */
  status: string;
}

/** Where the host's refunds go; any other type than "Coins" and "UPI" is the source account. */
export interface HostCreditMethod {
  type: string;
  /** The `id` of a `CreditMethod`. */
  rpx_fund_id?: string;
}

/** Players that a game needs to earn a reward, and the count that fills its bar. */
export interface PlayerCounts {
  min: Partial<Record<SportKey, number | string>>;
  max: Partial<Record<SportKey, number | string>>;
}
