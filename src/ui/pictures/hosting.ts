import {
  mdiCalendarClock,
  mdiCart,
  mdiCheckBold,
  mdiLinkVariant,
  mdiMessageText,
  mdiMinus,
  mdiPlus,
  mdiShareVariant,
  mdiWhatsapp,
} from '@mdi/js';
import { blue, type Drawing, type Drawings, disc, fade, green, inOneColour, white } from './drawing';
import { confetti, glow, icon, ring } from './scene';

/** Another app's sign on its own colour. */
const app = (sign: string, top: string, bottom: string): Drawing => ({
  shapes: [{ d: disc(28, 28, 28), paint: fade(top, bottom, 56) }, icon(sign, 28, 28, 30, white)],
  box: 56,
});

/** Hosting a game, shaping it and sharing it. */
export const hostingDrawings: Drawings = {
  share_whatsapp: app(mdiWhatsapp, '#4BD468', '#1FA855'),
  share_sms: app(mdiMessageText, '#5B96FF', '#2769DA'),
  share_blue: { shapes: mdiShareVariant, tint: blue },
  ...inOneColour(white, { copy_link: mdiLinkVariant, plus: mdiPlus, minus: mdiMinus, tick: mdiCheckBold }),
  expense_cart: { shapes: mdiCart, tint: green },
  hosting_filter: {
    shapes: [
      glow(66, 66, 62, '#3F7DF0'),
      ring(66, 66, 48, 0.7),
      icon(mdiCalendarClock, 66, 66, 64, { from: [0, 0], to: [0, 24], colors: ['#B5CEFF', '#3B74D6'] }),
      ...confetti([18, 40, 30, '#FFBE43'], [114, 34, -30, '#7CC95F'], [108, 108, 40, '#9B7BEA']),
    ],
    box: [132, 130],
  },
};
