/*
 * Builds the larger pictures: signs for empty lists, sport cards, round notices, prizes, lights
 * and faces. Small builders fix the layout and take just a sign and colours, so pictures of one
 * kind keep the same size and position and can replace each other. Inside each one the shapes run
 * from back to front, with glows and grounds before signs. Where a shape has no paint, the
 * drawing's tint is there to colour it, as with the letters of live_to_play.
 */
import {
  mdiAlertOctagram,
  mdiBell,
  mdiCalendarCheck,
  mdiCalendarClock,
  mdiCalendarRemove,
  mdiCashRefund,
  mdiForum,
  mdiGift,
  mdiMapMarkerOff,
  mdiMessageText,
  mdiRunFast,
  mdiTimerSand,
  mdiTrophy,
  mdiWhistle,
  mdiWifiOff,
} from '@mdi/js';
import {
  amber,
  blue,
  type Drawing,
  type Drawings,
  disc,
  fade,
  grey,
  inColours,
  purple,
  type Shape,
} from './drawing';
import { badge, confetti, glow, gold, icon, lettering, ring } from './scene';
import { sportShapes } from './sports';
import { wordmark } from './welcome';

/**
 * Top and bottom of a badge. The tuple type is needed because badge takes exactly two colours, and
 * an unannotated array would be typed as a list of any length.
 */
const night: [string, string] = ['#2A3343', '#171C26'];
/**
 * message_chat_invite hands the pair to badge, while notification_logo fades between its two
 * entries by hand; both read it from here so that the round notices match.
 */
const blues: [string, string] = ['#5B96FF', '#1C53B3'];

/** Stands where a list has nothing to show yet. */
const empty = (sign: string, colour = '#3F7DF0', [top, bottom] = ['#8DB5FF', '#3B74D6']): Drawing => ({
  shapes: [
    glow(80, 62, 62, colour),
    ring(80, 62, 46, 0.8),
    icon(sign, 80, 62, 58, { from: [0, 0], to: [0, 24], colors: [top, bottom] }),
    ...confetti(
      [26, 40, 30, '#2C3B57'],
      [136, 46, -40, '#2C3B57'],
      [38, 100, -20, '#2C3B57'],
      [126, 98, 40, '#2C3B57'],
    ),
  ],
  box: [160, 124],
});

/** The ground of a sport's card: its gear, large, on the line of a court. */
const card = (sport: string, colour: string): Drawing => ({
  shapes: [
    { d: 'M-20 118Q64 84 148 118V160H-20Z', paint: '#fff', opacity: 0.35 },
    { d: 'M-20 118Q64 84 148 118', line: 2, paint: '#fff', opacity: 0.8 },
    { d: 'M30 126a34 6 0 1 0 68 0a34 6 0 1 0-68 0Z', paint: colour, opacity: 0.25 },
    icon(sport, 64, 84, 84, colour),
  ],
  box: [128, 140],
});

/**
 * Shares the 160 by 124 box and the glow's place with the empty lists: radius 62 around y 62 just
 * touches the top and bottom edges. The sign is 84 units wide, which makes a scale of 3.5, and
 * spans y 22 to 106, leaving the scraps to the margins.
 */
const prize = (sign: string): Drawing => ({
  shapes: [
    glow(80, 62, 62, amber),
    icon(sign, 80, 64, 84, gold),
    ...confetti(
      [22, 34, 30, '#5B96FF'],
      [48, 12, -40, '#F27C86'],
      [112, 12, 50, '#7CC95F'],
      [140, 36, -20, '#9B7BEA'],
      [14, 84, 70, '#7CC95F'],
      [146, 88, -60, '#FFBE43'],
    ),
  ],
  box: [160, 124],
});

/**
 * The glow's radius is half the box, so the light fades out just as it reaches the edges and shows
 * no border. The colour must have six hex digits, since glow appends two more for the opacity:
 * '#5B96FF' becomes '#5B96FF66' in the middle and '#5B96FF00' at the rim.
 */
const light = (colour: string): Drawing => ({ shapes: [glow(80, 80, 80, colour)], box: 160 });

/**
 * Takes the centre and radius of the finished disc, though its paths are drawn in a square of 44
 * units.
 */
const person = (x: number, y: number, r: number, top: string, bottom: string): Shape[] => {
  // Moves and scales that square onto the disc. For (52, 58) with radius 26 the scale is 26 / 22,
  // about 1.18, and the corner lands on (26, 32), so the middle, 22 units in, falls back on (52,
  // 58). Both shapes need the same placement, or the figure would slip off its ground.
  const at: Shape['at'] = [x - r, y - r, r / 22];
  // The shoulders close with an arc of radius 22, the same as the disc, so their lower edge
  // follows its rim and nothing sticks out.
  return [
    { d: disc(22, 22, 22), paint: fade(top, bottom, 44), at },
    {
      d: `${disc(22, 17, 7.5)}M6.6 37.7a17 14 0 0 1 30.8 0A22 22 0 0 1 6.6 37.7Z`,
      paint: '#fff',
      opacity: 0.85,
      at,
    },
  ];
};
/**
 * Radius 22 makes the scale exactly 1, so the figure fills its box of 44 without a shift.
 */
const face = (top: string, bottom: string): Drawing => ({ shapes: person(22, 22, 22, top, bottom), box: 44 });

/**
 * A space has no entry among the letters, so it adds just another gap of 9 and the words stand 18
 * apart. The skew pulls lower points to the left, by about 10.6 at y 60, and the translation of 10
 * brings the second line back into the box. The ball keeps its own blue and stands upright after
 * PLAY, which ends near x 83.
 */
const motto: Shape[] = [
  { d: lettering('LIVE TO', -2, 4) + lettering('PLAY', 4, 40), line: 5, at: 'translate(10 0) skewX(-10)' },
  icon(sportShapes.football, 112, 50, 30, blue),
];

/** Larger pictures: empty lists, cards and their grounds. */
export const sceneDrawings: Drawings = {
  live_to_play: { shapes: motto, tint: grey, box: [146, 66] },
  out_of_bounds: empty(mdiMapMarkerOff),
  no_wifi: empty(mdiWifiOff),
  something_wrong: empty(mdiAlertOctagram, '#E5606B', ['#F3949C', '#B13E48']),
  invalid_game: empty(mdiWhistle),
  upcoming_games: empty(mdiCalendarClock),
  past_games: empty(mdiCalendarCheck),
  cancelled_games: empty(mdiCalendarRemove),
  no_chat: empty(mdiForum),
  refunds: empty(mdiCashRefund),
  no_alerts: empty(mdiBell),
  nobody_waiting: empty(mdiTimerSand),
  waitlist_game: { shapes: badge(22, 22, 22, mdiTimerSand, night, amber), box: 44 },

  message_chat_invite: { shapes: badge(22, 22, 22, mdiMessageText, blues), box: 44 },
  game_invite_notif: { shapes: badge(22, 22, 22, mdiWhistle, ['#7CC95F', '#3D8427']), box: 44 },
  alert_notif: { shapes: badge(22, 22, 22, mdiBell, ['#F7A857', '#BE6A1C']), box: 44 },
  notification_logo: {
    shapes: [
      { d: disc(22, 22, 22), paint: fade(blues[0], blues[1], 44) },
      { d: lettering('Z', 15, 12), line: 4.5, at: 'translate(4 0) skewX(-10)' },
    ],
    box: 44,
  },

  football_bg: card(sportShapes.football, '#C06715'),
  basketball_bg: card(sportShapes.basketball, '#3C08AA'),
  cricket_bg: card(sportShapes.cricket, '#268D06'),
  badminton_bg: card(sportShapes.badminton, '#B70C18'),
  swimming_bg: card(sportShapes.swimming, '#1B515E'),
  pickleball_bg: card(sportShapes.pickleball, '#A13110'),
  tennis_bg: card(sportShapes.tennis, '#084C3E'),
  squash_bg: card(sportShapes.squash, '#0A3561'),
  padel_bg: card(sportShapes.padel, '#A0235F'),

  reward_claimed: prize(mdiTrophy),
  reward_pending: prize(mdiGift),
  reward_eligible: prize(mdiGift),
  action_blur: light('#5B96FF'),
  action_blur_share: light('#5B96FF'),
  action_blur_bill: light('#9B7BEA'),
  action_blur_mvp: light(amber),
  action_blur_reward: light(amber),
  ...inColours(mdiRunFast, { '#2C3B57': 'player_card_run' }),

  friends: {
    shapes: [
      glow(100, 52, 52, '#5B96FF'),
      ...person(52, 58, 26, '#F2B04C', '#A8701C'),
      ...person(148, 58, 26, '#A87BDB', '#673B89'),
      { d: disc(100, 50, 38), paint: '#0C0C0D' },
      ...person(100, 50, 34, '#6FA4FF', '#2769DA'),
    ],
    box: [200, 104],
  },
  user_1: face('#F2B04C', '#A8701C'),
  user_2: face('#4FBDB6', '#1F7873'),
  user_3: face('#A87BDB', '#673B89'),

  /** Lies behind the foot of a card. */
  g_bg: { shapes: [{ ...glow(80, 80, 80, purple), at: 'scale(2.4 1)' }], box: [384, 160] },
  /** The torn edge of a bill, in the page's colour. */
  bill_bg: {
    shapes: `M0 19V8${'l7-8 7 8'.repeat(30)}V19Z`,
    tint: '#0C0C0D',
    box: [420, 19],
  },
  Rectangle: { shapes: 'M0 21L5.5 0 11 21Z', tint: '#2E3336', box: [11, 21] },
  'watermark-logo': { shapes: [wordmark], box: [178, 28] },
};
