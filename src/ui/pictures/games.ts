/*
 * Maps picture names to drawings for games: status, skill, time of day, buttons, toasts, calls to
 * action and sports. A drawing made of several paths or colours is written out in full, while
 * single-path ones come in batches: inOneColour takes one paint and a list of names with their
 * paths, inColours takes one path and gives each colour a string of names parted by spaces.
 * Constants shared by several names are built first, since the map reads them as the module loads.
 * Names must stay distinct here and across the maps merged in rest.ts, because a later spread
 * replaces an earlier entry without notice.
 */
import {
  mdiAccount,
  mdiAccountArrowLeft,
  mdiAccountCancel,
  mdiAccountCheck,
  mdiAccountMultiple,
  mdiAccountOff,
  mdiAccountPlus,
  mdiAccountRemove,
  mdiAlertCircle,
  mdiBullhorn,
  mdiBullhornOutline,
  mdiCalendarBlank,
  mdiCalendarCheck,
  mdiCalendarClock,
  mdiCalendarEdit,
  mdiCalendarRemove,
  mdiCallSplit,
  mdiCashFast,
  mdiCheckCircle,
  mdiCheckDecagram,
  mdiClockOutline,
  mdiClockTimeFour,
  mdiCloseCircle,
  mdiComment,
  mdiCommentOutline,
  mdiCommentText,
  mdiCrown,
  mdiDotsVertical,
  mdiEarth,
  mdiFilterVariant,
  mdiGift,
  mdiHandWave,
  mdiIncognito,
  mdiInformationOutline,
  mdiLock,
  mdiMessageText,
  mdiMinusCircle,
  mdiPencil,
  mdiReceiptText,
  mdiSend,
  mdiSendOutline,
  mdiShareVariant,
  mdiStadium,
  mdiStarCircle,
  mdiTimerOffOutline,
  mdiTimerOutline,
  mdiTimerSand,
  mdiTrashCanOutline,
  mdiTrophy,
  mdiWallet,
  mdiWeatherNight,
  mdiWeatherSunny,
  mdiWhistle,
} from '@mdi/js';
import {
  amber,
  blue,
  box,
  type Drawing,
  type Drawings,
  disc,
  fade,
  type Gradient,
  green,
  grey,
  inColours,
  inOneColour,
  purple,
  red,
  type Shape,
  slate,
  white,
} from './drawing';
import { sportShapes } from './sports';

/**
 * Paints along a line between two given points, for shapes whose colour change is not simply the
 * height of the icon. The points are in the same units as the path, so they have to move along
 * when a path is redrawn: Cancel runs from [12, 2] to [12, 22], straight down its circle, while
 * Edit leans from x 13.496 to 8.996 to follow the pencil. The first colour belongs to `from`,
 * whatever the direction. The type of `to` comes from Gradient, which also admits a radius, as
 * glow in scene.ts uses it; the calls here pass points.
 */
const gradient = (from: Gradient['from'], to: Gradient['to'], top: string, bottom: string): Gradient => ({
  from,
  to,
  colors: [top, bottom],
});
/**
 * The lighter colour comes first, as gradient and fade expect the top before the bottom. `as
 * const` keeps this a pair of exactly two: a plain string array could not be spread into their
 * separate colour parameters and would fail to compile. The pair colours the send, bill and option
 * icons, whereas the blue toasts apart from toastLumo have a lighter top of their own.
 */
const blues = ['#4587F7', '#2769DA'] as const;
/**
 * Used in the same way for leaving a game and for the red options. The red toasts and slot_blocked
 * carry a brighter pair written in place, so a change here leaves them as they are.
 */
const reds = ['#D15962', '#9E363E'] as const;

/**
 * A closed outline meant to be filled, on the 24-unit grid of the icons. It has no paint of its
 * own: WhiteSend leaves it to the tint, while BlueSend gives it a gradient whose points are fitted
 * to this outline, so changing the path means checking those points too.
 */
const plane = 'M22 2L15.5 21.5a.6.6 0 0 1-1.1.05L10.8 13.2 2.45 9.6a.6.6 0 0 1 .05-1.1L22 2Z';
/**
 * Three separate slanting strokes behind the plane's tail, the first from (8, 16) to (4.5, 19.5).
 * They are open lines without any area, so a shape using them needs `line`; filled, they would not
 * show. They stay apart from the plane because one shape has one way of being painted, and the
 * plane is filled.
 */
const trail = 'M8 16l-3.5 3.5M4.5 14.5L2.5 16.5M9.5 19.5l-2 2';

/** Three steps; as many of them are lit as the band is high. */
const skill = (lit: number, colour: string): Drawing => ({
  shapes: [0, 1, 2].map((step) => ({
    d: box(2.5 + step * 7, 14 - step * 5, 5, 7 + step * 5, 1.5),
    opacity: step < lit ? 1 : 0.3,
  })),
  tint: colour,
});
/**
 * With one step lit, step 0 is opaque and steps 1 and 2 drop to 0.3. The bars start at x 2.5, 9.5
 * and 16.5, and each top rises by as much as its height grows: 14 + 7, 9 + 12 and 4 + 17 all come
 * to 21, so they share one floor. Newbie and Rookie point to this same object, so a change to it
 * reaches three names.
 */
const beginner = skill(1, '#86B95C');
/**
 * Steps 0 and 1 pass the test `step < lit`, leaving just the tallest bar faint. Regular is a
 * second name for the same object.
 */
const intermediate = skill(2, '#2CB3C2');
/**
 * Three is the full scale: no step is left faint, and a higher number would look no different.
 * Semi-pro shares this object.
 */
const advanced = skill(3, '#C759B9');

/**
 * The sun is the upper half of a circle of radius 5.5 around (12, 13.5), so it reaches up to y 8
 * and leaves room for the three rays above it. The horizon is 2 thick and covers y 12.5 to 14.5,
 * which is why the box can stop at 15 rather than 24; a lower box would cut into that line. Both
 * morning names share the drawing.
 */
const sunrise: Drawing = {
  shapes: [
    { d: 'M6.5 13.5a5.5 5.5 0 0 1 11 0Z' },
    { d: 'M2 13.5h20M12 2v2.5M4.5 5l1.7 1.7M19.5 5l-1.7 1.7', line: 2 },
  ],
  tint: amber,
  box: [24, 15],
};
/**
 * Keeps the box of the sunrise so that the two take the same room when swapped. The half circle,
 * of radius 6, sits higher, on y 8.5, which frees the space beneath for a second, shorter line at
 * y 13.5; its stroke ends at 14.5, just inside the box. There are no rays, so shape as well as
 * colour tells evening from morning.
 */
const sunset: Drawing = {
  shapes: [{ d: 'M6 8.5a6 6 0 0 1 12 0Z' }, { d: 'M2 8.5h20M6 13.5h12', line: 2 }],
  tint: '#F0834B',
  box: [24, 15],
};

/**
 * The paint sits on the shape itself, so gift_box and max_gift_box need no tint. Both hold this
 * very array, and altering it in place would change both. The slate gifts, min_gift_box and
 * gift_box_1, are built from the icon path instead and do not follow it.
 */
const gift: Shape[] = [{ d: mdiGift, paint: fade('#FFD27A', '#D9902B') }];

/** Games: their state, the feed, what one does with them, and the toasts that say it is done. */
export const gameDrawings: Drawings = {
  Booked: { shapes: mdiCheckCircle, tint: '#69A359' },
  Pending: { shapes: mdiClockTimeFour, tint: '#C98F60' },
  cancelled: { shapes: mdiCloseCircle, tint: '#C25F5F' },
  completed: { shapes: mdiCheckDecagram, tint: '#4A82E0' },
  invalid: { shapes: mdiMinusCircle, tint: grey },
  left: {
    shapes: `${disc(12, 12, 10)}M13 7.5v3H6.5v3H13v3l4.5-4.5Z`,
    tint: '#C25F5F',
  },

  beginner,
  Newbie: beginner,
  Rookie: beginner,
  intermediate,
  Regular: intermediate,
  advanced,
  'Semi-pro': advanced,
  no_show_1: {
    shapes: [
      { d: disc(12, 12, 12), paint: '#C8515A' },
      { d: mdiAccountOff, paint: white, at: [4.5, 4.5, 0.62] },
    ],
  },
  no_show_toggle: {
    shapes: [
      { d: disc(12, 12, 11.5), line: 1, paint: '#4D545B' },
      { d: mdiAccountOff, paint: '#8A909A', at: [4.5, 4.5, 0.62] },
    ],
  },
  'no-show': { shapes: mdiAccountOff, tint: '#C7C7C7' },

  morning: sunrise,
  time_morning: sunrise,
  evening: sunset,
  time_evening: sunset,
  ...inColours(mdiWeatherSunny, { '#FFD35C': 'afternoon noon time_noon' }),
  ...inColours(mdiWeatherNight, { '#9FB4E8': 'night time_twilight' }),

  WhiteSend: { shapes: [{ d: plane }, { d: trail, line: 1.5 }], tint: white },
  BlueSend: {
    shapes: [
      { d: plane, paint: gradient([7.964, 4.677], [12.47, 20.852], ...blues) },
      { d: trail, line: 1.5, paint: gradient([5.456, 13.734], [7.331, 20.068], ...blues) },
    ],
  },
  Cancel: { shapes: mdiCloseCircle, tint: gradient([12, 2], [12, 22], '#DFAF54', '#A47734') },
  Edit: { shapes: mdiPencil, tint: gradient([13.496, 4.008], [8.996, 22.508], '#77829B', '#4A5368') },
  SplitBillPay: {
    shapes: [
      {
        d: 'M15.5 13.5h6.5v4h-6.5a2 2 0 0 1 0-4Z',
        paint: gradient([18.544, 14.54], [18.89, 16.404], ...blues),
      },
      {
        d: 'M4 7.5L15.5 2.6a1.5 1.5 0 0 1 2 .9L18.7 7.5Z',
        paint: gradient([6.339, 4.292], [8.207, 13.018], ...blues),
      },
      {
        d: 'M4 9h15a2 2 0 0 1 2 2v1h-5.5a3.5 3.5 0 0 0 0 7H21v1a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2v-9a2 2 0 0 1 2-2Z',
        paint: gradient([7.922, 9.771], [10.682, 22.939], ...blues),
      },
    ],
  },
  LeaveGame: {
    shapes: [
      {
        d: 'M5.5 2h9a2 2 0 0 1 2 2v5.5h-4a2.5 2.5 0 0 0 0 5h4V20a2 2 0 0 1-2 2h-9a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2Z',
        paint: gradient([7.518, 2.825], [13.974, 19.62], ...reds),
      },
      {
        d: 'M12.5 11h6V8.2L23 12l-4.5 3.8V13h-6a1 1 0 0 1 0-2Z',
        paint: gradient([18.534, 8.19], [20.665, 15.469], ...reds),
      },
    ],
  },

  ...inOneColour(fade(...blues), {
    SandTimer: mdiTimerSand,
    AddPlayerIcon: mdiAccountPlus,
    ratingBadge: mdiStarCircle,
    option_message: mdiMessageText,
    option_profile: mdiAccount,
    option_cohost: mdiCrown,
    option_no_show_removal: mdiAccountCheck,
    option_paid: mdiWallet,
    leave_timer: mdiTimerOutline,
  }),
  ...inOneColour(fade(...reds), {
    option_no_show: mdiAccountOff,
    option_unpaid: mdiWallet,
    option_report: mdiAlertCircle,
    leave_timer_over: mdiTimerOffOutline,
  }),
  ReceiptIcon: { shapes: mdiReceiptText, tint: fade('#77829B', '#4A5368') },

  toastLumo: {
    shapes:
      'M17.3 5.8a2.5 2.5 0 0 1 3.4 0L32 16.2a2.5 2.5 0 0 1 .8 1.8v12a3 3 0 0 1-3 3H23v-7a4 4 0 0 0-8 0v7H8.2a3 3 0 0 1-3-3V18a2.5 2.5 0 0 1 .8-1.8Z',
    tint: gradient([13.07, 9.798], [19.443, 32.609], ...blues),
    box: 38,
  },
  ...inOneColour(fade('#6FA4FF', '#2769DA'), {
    toastShoutout: mdiBullhorn,
    SentInviteToastIcon: mdiSend,
    CoHostToast: mdiCrown,
    NoShowRemovalToast: mdiAccountCheck,
    ReschduledToastIcon: mdiCalendarEdit,
  }),
  ...inOneColour(fade('#EE7680', '#B13E48'), {
    KickPlayer: mdiAccountRemove,
    NoShowToast: mdiAccountOff,
    GameCancelledToast: mdiCalendarRemove,
    NoShowAlert: mdiAccountCancel,
  }),
  ...inOneColour(fade('#A4ACBD', '#6B7488'), {
    toastNoShoutout: mdiBullhornOutline,
    CoHostRemovalToast: mdiCrown,
  }),
  PaymentInitiated: { shapes: mdiCashFast, tint: fade('#8FD07A', '#4E9440') },

  ClubIconPurple: { shapes: mdiAccountMultiple, tint: purple },
  Shoutout: { shapes: mdiBullhorn, tint: amber },
  shoutout_call: { shapes: [{ d: 'M3 7L10 2M4 12H13M3 17L10 22', line: 3 }], tint: amber, box: [14, 24] },
  CommentIcon: { shapes: mdiComment, tint: blue },
  GreenTick: { shapes: mdiCheckCircle, tint: '#699C5A' },
  Comments: { shapes: mdiCommentText, tint: grey },
  Speaker: { shapes: mdiBullhorn, tint: grey },
  GameIcon: { shapes: mdiWhistle, tint: green },

  ...inColours(mdiCheckDecagram, { [amber]: 'super_host' }),
  ...inColours(mdiAccountMultiple, {
    [white]: 'People no_of_players',
    [grey]: 'club-white club_logo white_club_icon',
  }),
  ...inColours(mdiCommentOutline, { [white]: 'Comment' }),
  ...inColours(mdiBullhorn, { [blue]: 'Shoutout-on', [white]: 'View-shoutout shoutout_3' }),
  ...inColours(mdiSendOutline, { [white]: 'Invite Invites game_send direct_invites' }),
  ...inColours(mdiShareVariant, { [white]: 'share Share-via share_via' }),
  ...inColours(mdiCalendarBlank, { [grey]: 'Date date date_icon', [blue]: 'date_active' }),
  ...inColours(mdiClockOutline, { [grey]: 'Time time time_icon clock', [blue]: 'time_active time_selected' }),
  ...inColours(mdiWhistle, { [grey]: 'sport', [blue]: 'sport_active Lumo games_to_join' }),
  ...inColours(mdiStadium, { [grey]: 'Venue' }),
  ...inColours(mdiLock, { [white]: 'lock Private' }),
  ...inColours(mdiEarth, { [white]: 'public_games' }),
  ...inColours(mdiFilterVariant, { [white]: 'filter' }),
  ...inColours(mdiInformationOutline, { [grey]: 'filter_info service-info' }),
  ...inColours(mdiCallSplit, { [amber]: 'splitup', [blue]: 'split_the_bill' }),
  ...inOneColour(white, {
    'Message-lumoie': mdiComment,
    ErrorIcon: mdiAlertCircle,
    Edit_post: mdiPencil,
    options: mdiDotsVertical,
    Circle: mdiAccountMultiple,
    Upcoming: mdiCalendarClock,
    from_players_you_follow: mdiAccountPlus,
    share_lumo_icon: mdiAccountArrowLeft,
    actions_for_you: mdiCalendarCheck,
    'guest-image-bg': mdiIncognito,
  }),
  'Delete-post': { shapes: mdiTrashCanOutline, tint: red },
  Decline: { shapes: mdiCloseCircle, tint: red },
  Welcome: { shapes: mdiHandWave, tint: amber },

  ...inOneColour(fade('#6FA4FF', '#2769DA'), {
    action_share: mdiCashFast,
    action_bill: mdiReceiptText,
    pay_your_share: mdiReceiptText,
  }),
  ...inOneColour(fade('#FFD27A', '#D9902B'), { action_mvp: mdiTrophy, action_reward: mdiGift }),
  gift_box: { shapes: gift },
  max_gift_box: { shapes: gift },
  ...inColours(mdiGift, { [slate]: 'min_gift_box gift_box_1' }),

  ...inColours(sportShapes.football, {
    [white]: 'football_white2 Football-white2.5 action_football',
    [blue]: 'filter_football_active',
  }),
  ...inColours(sportShapes.basketball, {
    [white]: 'Basketball-white2.5 action_basketball',
    [blue]: 'filter_basketball_active',
  }),
  ...inColours(sportShapes.badminton, {
    [white]: 'Badminton-white2.5 action_badminton',
    [blue]: 'filter_badminton_active',
  }),
  ...inColours(sportShapes.cricket, { [white]: 'cricket_white1', [blue]: 'filter_cricket_active' }),
  ...inColours(sportShapes.swimming, { [white]: 'swimming' }),
  ...inColours(sportShapes.padel, { [white]: 'paddle_white' }),

  'hold-timer': { shapes: mdiTimerOutline, tint: '#699C5A' },
  'hold-over': { shapes: mdiTimerOffOutline, tint: '#B84242' },
  slot_blocked: { shapes: mdiCalendarRemove, tint: fade('#EE7680', '#B13E48') },
};
