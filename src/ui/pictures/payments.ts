import {
  mdiAlertCircle,
  mdiBank,
  mdiCellphone,
  mdiCreditCardOutline,
  mdiPlus,
  mdiShieldCheck,
  mdiWallet,
} from '@mdi/js';
import { blue, type Drawings, inOneColour, red, white } from './drawing';

/** Ways to pay, and how it went. */
export const paymentDrawings: Drawings = {
  'payment-failed': { shapes: mdiAlertCircle, tint: red },
  ...inOneColour(white, {
    pay_bank: mdiBank,
    pay_card: mdiCreditCardOutline,
    pay_upi: mdiCellphone,
    pay_wallet: mdiWallet,
  }),
  ...inOneColour(blue, { pay_new: mdiPlus, pay_secure: mdiShieldCheck }),
};
