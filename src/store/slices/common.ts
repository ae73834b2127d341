import type {
  Club,
  Coupon,
  PushNotification,
  SentClubInvite,
  ShareablePlayer,
  ToastRecord,
  VenueCoupons,
} from '@/domain/records';
import { commonConstants } from '../actionTypes';
import { sliceOf } from '../slice';

interface CommonState {
  /** On show; an empty record shows none. */
  toasts: ToastRecord;
  toggle_toast: boolean;
  review_text: string;
  /** The venue whose review it tells of, and when it was raised, by the device's clock. */
  review_venue: string;
  review_raised_at: number;

  /** Whom the current game can be shared with: players, then clubs. */
  recent_chats: (ShareablePlayer | Club)[];
  /** By club id. */
  sent_club_invites: Record<string, SentClubInvite[]>;

  /** The dots of the tabs. */
  lumoNotification: boolean;
  messageNotification: boolean;
  alertNotification: boolean;
  /** The tab on screen, "" under another screen. */
  tabState: string;
  /** The chat on screen, "" for none. */
  current_Channel_Id: string;
  /** A push that came while the app was open, and whether its banner shows. */
  notifcation_data: Partial<PushNotification>;
  notifcation_foreground: boolean;

  // Waits for a use, as all below.
  review_toast: boolean;
  shoutout_toggle: boolean;
  shoutout_text: string;
  /** The venue's on the day of the booking. */
  coupon: Coupon[];
  used_coupon: VenueCoupons['used_coupon'];
  coupon_fetching: boolean;
  /** Each kind for itself. */
  single_chats: ShareablePlayer[];
  group_chats: Club[];
  recent_chat_loading: boolean;
  post_on_lumo_loading: boolean;
}

const initial: CommonState = {
  toasts: {},
  toggle_toast: false,
  review_toast: false,
  review_text: '',
  review_venue: '',
  review_raised_at: 0,
  shoutout_toggle: false,
  shoutout_text: '',

  coupon: [],
  used_coupon: [],
  coupon_fetching: true,

  recent_chats: [],
  single_chats: [],
  group_chats: [],
  recent_chat_loading: true,
  sent_club_invites: {},

  post_on_lumo_loading: false,

  lumoNotification: false,
  messageNotification: false,
  alertNotification: false,
  tabState: '',
  current_Channel_Id: '',
  notifcation_data: {},
  notifcation_foreground: false,
};

const { set, slice } = sliceOf<CommonState>();

export const commonReducer = slice(initial, {
  [commonConstants.SHOW_TOAST]: set('toasts'),
  [commonConstants.LOADING_TOAST]: set('toggle_toast'),
  [commonConstants.REVIEW_TOAST]: ({ type, text, venue_id, raised_at }: ReviewToast) => ({
    review_toast: type,
    review_text: text,
    review_venue: venue_id,
    review_raised_at: raised_at,
  }),
  [commonConstants.SHOUTOUT_TOGGLE]: set('shoutout_toggle'),
  [commonConstants.SHOUT_OUT_TOAST]: set('shoutout_text'),

  [commonConstants.FETCH_COUPON]: () => ({ coupon_fetching: true, coupon: [], used_coupon: [] }),
  [commonConstants.COUPON_FETCHED]: ({ coupon, used_coupon }: VenueCoupons) => ({
    coupon,
    used_coupon,
    coupon_fetching: false,
  }),

  // They are the player's own for every game, and stay until they are there anew.
  [commonConstants.RECENT_CHAT_LOADING]: set('recent_chat_loading'),
  [commonConstants.RECENT_CHATS]: (recent_chats: CommonState['recent_chats']) => ({
    recent_chats,
    recent_chat_loading: false,
  }),
  [commonConstants.SINGLE_CHATS]: (single_chats: ShareablePlayer[]) => ({
    single_chats,
    recent_chat_loading: false,
  }),
  [commonConstants.GROUP_CHATS]: (group_chats: Club[]) => ({ group_chats, recent_chat_loading: false }),
  [commonConstants.CLUB_INVITES]: (ofClub: CommonState['sent_club_invites'], { sent_club_invites }) => ({
    sent_club_invites: { ...sent_club_invites, ...ofClub },
  }),

  [commonConstants.POSTON_LUMO_LOADING]: set('post_on_lumo_loading'),

  [commonConstants.SET_GAME_NOTIFICATION_STATUS]: set('lumoNotification'),
  [commonConstants.SET_MESSAGE_NOTIFICATION_STATUS]: set('messageNotification'),
  [commonConstants.SET_ALERT_NOTIFICATION_STATUS]: set('alertNotification'),
  [commonConstants.SET_TAB_STATE]: set('tabState'),
  [commonConstants.SET_CURRENT_CHANNEL_ID]: set('current_Channel_Id'),
  [commonConstants.NOTIFICATION_OBJECT]: set('notifcation_data'),
  [commonConstants.NOTIFICATION_TOGGLE]: set('notifcation_foreground'),

  // Waits for a use.
  [commonConstants.SET_NOTIFICATION_STATUS]: (dots: Dots) => ({
    lumoNotification: dots.lumoNotification,
    messageNotification: dots.messageNotification,
    alertNotification: dots.alertNotification,
  }),
});

interface ReviewToast {
  type: boolean;
  text: string;
  venue_id: string;
  raised_at: number;
}

type Dots = Pick<CommonState, 'lumoNotification' | 'messageNotification' | 'alertNotification'>;
