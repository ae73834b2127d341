interface Brand {
  /** As the SDK knows it. */
  name: string;
  numbers: RegExp;
  /** Digits of the whole number. */
  lengths: number[];
  /** What the brand calls its security code, and its digits. */
  code: { name: string; size: number };
}

const code = { name: 'CVV', size: 3 };

/** The first that fits. */
const brands: Brand[] = [
  { name: 'AMEX', numbers: /^3[47]/, lengths: [15], code: { name: 'CID', size: 4 } },
  { name: 'DINERS', numbers: /^3(0[0-5]|[68])/, lengths: [14, 16], code },
  { name: 'JCB', numbers: /^35/, lengths: [16], code },
  { name: 'RUPAY', numbers: /^(508|60(?!11)|65|81|82)/, lengths: [16], code },
  { name: 'DISCOVER', numbers: /^6011/, lengths: [16], code: { ...code, name: 'CID' } },
  {
    name: 'MASTERCARD',
    numbers: /^(5[1-5]|222[1-9]|22[3-9]|2[3-6]|27[01]|2720)/,
    lengths: [16],
    code: { ...code, name: 'CVC' },
  },
  {
    name: 'MAESTRO',
    numbers: /^(50|5[6-8]|6)/,
    lengths: [12, 13, 14, 15, 16],
    code: { ...code, name: 'CVC' },
  },
  { name: 'VISA', numbers: /^4/, lengths: [13, 16], code },
];

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** By a card's first digits. */
export const brandOf = (number: string): Brand | undefined =>
  brands.find(({ numbers }) => numbers.test(digitsOf(number)));

export const isSecurityCode = (text: string, size = code.size): boolean =>
  new RegExp(`^\\d{${size}}$`).test(text);

/** Sixteen digits in groups of four, joined by "-". */
export const cardNumberText = (typed: string): string =>
  (
    digitsOf(typed)
      .slice(0, 16)
      .match(/.{1,4}/g) ?? []
  ).join('-');

/** Month and year, "MM/YY", also of a year that came with all its digits. */
export const expiryText = (typed: string): string => {
  const digits = digitsOf(typed)
    .replace(/^(\d\d)20(\d\d)$/, '$1$2')
    .slice(0, 4);
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2)}` : digits;
};

export interface CardForm {
  number: string;
  name: string;
  expiry: string;
  code: string;
}

/** What is wrong with a card, the gravest first; "" when it can be paid with. */
export const cardProblem = ({ number, name, expiry, code }: CardForm, now: Date): string => {
  if (![number, name, expiry, code].every(Boolean)) return 'All fields are mandatory';
  const brand = brandOf(number);
  if (!isCardNumber(number, brand)) return 'Credit card number is invalid';
  if (!name.trim()) return 'Cardholder name is not complete';
  if (!/\p{L}/u.test(name)) return 'Cardholder name is invalid';
  if (!isExpiry(expiry, now)) return 'Credit card expiration date is invalid';
  return isSecurityCode(code, brand?.code.size) ? '' : 'Credit card CVC is invalid';
};

const isCardNumber = (text: string, brand?: Brand) => {
  const digits = digitsOf(text);
  if (!brand?.lengths.includes(digits.length)) return false;
  const sum = [...digits].reverse().reduce((total, digit, at) => {
    const value = Number(digit) * (at % 2 === 1 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
};

/** Cards are good to the end of their month, and for 20 years at most. */
const isExpiry = (text: string, now: Date) => {
  const [, month, year] = (/^(\d\d)\/(\d\d)$/.exec(text) ?? []).map(Number);
  if (!(month >= 1 && month <= 12)) return false;
  const months = (2000 + year - now.getFullYear()) * 12 + month - 1 - now.getMonth();
  return months >= 0 && months <= 240;
};
