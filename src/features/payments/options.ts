/*
 * Turns the player's past payments, saved cards, banks and installed apps into the rows of the
 * payment screen. Each past payment is looked up in what is available now and dropped when nothing
 * matches. The small builders make rows without a key; `keyed` adds it per section, so the same
 * way to pay can stand in two sections.
 */
import type {
  JuspayPaymentMethod,
  PaymentSdkData,
  PreferredPaymentMethod,
  SavedCard,
} from '@/domain/records';
import { type Collect, netBankingPayment, upiCollect, upiIntent } from './sdk';

/** A row on which one can pay. */
export interface PaymentOption {
  /** Of all rows on the screen only one is open. */
  key: string;
  title: string;
  /** Whose picture it has. */
  logo: string;
  button: string;
  /**
   * Ready to be handed on for payment. Card rows lack it, as their security code has to be typed
   * first.
   */
  collect?: Collect;
  /** Asks for its security code. */
  card?: SavedCard;
}

/**
 * Methods and apps may be missing; they then count as empty, and rows that need them drop out.
 */
type Offered = Partial<Pick<PaymentSdkData, 'paymentMethods' | 'availableApps'>> & {
  /** What the player has paid with, newest first. */
  preferred: PreferredPaymentMethod[];
  cards: SavedCard[];
};

const proceed = 'PROCEED TO PAY';

const upiId = (vpa: string): Omit<PaymentOption, 'key'> => ({
  title: vpa,
  logo: 'UPI',
  button: proceed,
  collect: upiCollect(vpa),
});

const upiApp = ({ appName, packageName }: PaymentSdkData['availableApps'][number]) => ({
  title: appName,
  logo: appName,
  button: `Pay using ${appName}`,
  collect: upiIntent(packageName),
});

/**
 * Without digits there is no row. The check on `last` is needed because every string ends with "",
 * so the first saved card would match.
 */
const savedCard = (cards: SavedCard[], last = ''): Omit<PaymentOption, 'key'> | undefined => {
  const card = last && cards.find(({ card_number }) => card_number.endsWith(last));
  return card ? { title: last, logo: card.card_brand, button: proceed, card } : undefined;
};

/**
 * "Kotak Bank" becomes "Netbanking - Kotak"; without a nickname the description is shortened the
 * same way.
 */
const bank = ({ description, nickName = description, juspayBankCode = '' }: JuspayPaymentMethod) => ({
  title: `Netbanking - ${nickName.replace('Bank', '').trim()}`,
  logo: description,
  button: proceed,
  collect: netBankingPayment(juspayBankCode),
});

/** What the player has paid with and can pay with now, in three sections. */
export const paymentOptions = ({ preferred, cards, paymentMethods = {}, availableApps = [] }: Offered) => {
  const banks = Object.values(paymentMethods.NB ?? {});
  // Drops the undefined rows and puts the section before the title: "recent asha@upi" and "upi
  // asha@upi" are two keys, so opening one row leaves the other closed.
  const keyed = (section: string, rows: (Omit<PaymentOption, 'key'> | undefined)[]): PaymentOption[] =>
    rows.flatMap((row) => (row ? [{ key: `${section} ${row.title}`, ...row }] : []));

  const used = preferred.map(({ type, upi, card, netbanking }) => {
    if (type === 'CARD') return savedCard(cards, card?.last_four_digits);
    if (type === 'NB') {
      // Found by `paymentMethod`, but paid with `juspayBankCode`.
      const mine = banks.find(({ paymentMethod }) => paymentMethod === netbanking?.bankName);
      return mine && bank(mine);
    }
    if (type !== 'UPI' || !upi) return undefined;
    if (upi.txn_flow_type === 'COLLECT') return upiId(upi.payer_vpa);
    // Flows other than "COLLECT" pay through an app, so they need one that is installed.
    const app = availableApps.find(({ packageName }) => packageName === upi.payer_app);
    return app && upiApp(app);
  });
  // Ids come from past payments, while the apps added below are all that are installed, used
  // before or not.
  const ids = preferred.flatMap(({ upi }) =>
    upi?.txn_flow_type === 'COLLECT' ? [upiId(upi.payer_vpa)] : [],
  );
  // Past payments without a card give undefined here, which `keyed` removes.
  const owned = preferred.map(({ card }) => savedCard(cards, card?.last_four_digits));
  return {
    recent: keyed('recent', used),
    upi: keyed('upi', [...ids, ...availableApps.map(upiApp)]),
    cards: keyed('card', owned),
  };
};
