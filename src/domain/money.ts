/** Amounts are rupees. One coin is worth one rupee. */

/** Waits for a use. A whole amount with Indian grouping: 12,34,567. */
export const indianRupeeComma = (amount?: number | string | null): string =>
  String(amount || 0).replace(/\B(?=(\d\d)*...$)/g, ',');

/** Any amount with Indian grouping and up to three decimals: 12,34,567.5. */
export const indianRupeeComma1 = (amount?: number | string | null): string =>
  indianNumber.format(Number(amount || 0));

export const getRupeeSymbol = () => '₹';

/** "₹1,234.5". */
export const inRupees = (amount?: number | string | null): string => `₹${indianRupeeComma1(amount)}`;

/** The same with its paise: "₹1,234.50". */
export const inRupeesAndPaise = (amount?: number | string | null): string =>
  `₹${wholePaise.format(Number(amount || 0))}`;

/** "Rs. 1,234.5", as bills on sheets and receipts write it. */
export const inRs = (amount?: number | string | null): string =>
  `Rs. ${indianRupeeComma1(Number(amount || 0).toFixed(2))}`;

/** Waits for a use. For amounts to pay and coins redeemed: to whole paise, a started paisa counting in full. */
export const naiveRound = (amount: number): number => {
  const rounded = Math.round(amount * 100) / 100;
  const hasPaise = /\.\d\d$/.test(String(rounded));
  const wasCut = /\.\d\d[1-4]/.test(String(amount));
  return hasPaise && wasCut ? Math.round(rounded * 100 + 1) / 100 : rounded;
};

/** For display: what lies below a paisa is cut off. A text that needs no cut stays a text. */
export function roundOff(amount: number): number;
export function roundOff(amount: number | string): number | string;
export function roundOff(amount: number | string): number | string {
  const belowPaise = /\.\d{3}|e-/.test(String(amount));
  return belowPaise ? Math.floor(Number(amount) * 100) / 100 : amount;
}

/** For service fees: up to the next whole paisa. */
export const newRoundOff = (amount: number | string): number => Math.ceil(Number(amount) * 100) / 100;

/**
 * Adds amounts of whole paise, and subtracts those with a minus sign: `addAmounts(64.1, -2)` is 62.1.
 * A missing amount counts as nothing.
 */
export const addAmounts = (...amounts: (number | null | undefined)[]): number =>
  amounts.reduce<number>((paise, amount) => paise + inPaise(amount), 0) / 100;

/** Below 0 when the first amount is the smaller one, 0 when they are equal to the paisa, else above 0. */
export const compareAmounts = (first: number, second: number): number => inPaise(first) - inPaise(second);

const inPaise = (amount: number | null | undefined) => Math.round((amount ?? 0) * 100);

const indianNumber = new Intl.NumberFormat('hi-IN');
const wholePaise = new Intl.NumberFormat('hi-IN', { minimumFractionDigits: 2, maximumFractionDigits: 2 });
