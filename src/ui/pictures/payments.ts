import {
  mdiAlertCircle,
  mdiBank,
  mdiCellphone,
  mdiCreditCardOutline,
  mdiFlash,
  mdiPlus,
  mdiShieldCheck,
  mdiWallet,
} from '@mdi/js';
import { amber, blue, type Drawings, inOneColour, red, white } from './drawing';
import { glow } from './scene';

/** Ways to pay, and how it went. */
export const paymentDrawings: Drawings = {
  'payment-failed': { shapes: mdiAlertCircle, tint: red },
  instant: { shapes: mdiFlash, tint: amber },
  instant_shine: {
    shapes: [{ ...glow(80, 65, 65, amber), opacity: 0.3 }],
    box: [80, 130],
  },
  ...inOneColour(white, {
    pay_bank: mdiBank,
    pay_card: mdiCreditCardOutline,
    pay_upi: mdiCellphone,
    pay_wallet: mdiWallet,
  }),
  ...inOneColour(blue, { pay_new: mdiPlus, pay_secure: mdiShieldCheck }),
};
