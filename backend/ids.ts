const letters = 'abcdefghijklmnopqrstuvwxyz0123456789';

const byChance = (length: number): Iterable<number> => crypto.getRandomValues(new Uint8Array(length));

let numbers = byChance;

/** All that this makes has ids that follow from `next` alone: the same each time. */
export const withSameIds = <Made>(next: () => number, make: () => Made): Made => {
  numbers = (length) => Array.from({ length }, next);
  try {
    return make();
  } finally {
    numbers = byChance;
  }
};

const random = (length: number) =>
  Array.from(numbers(length), (number) => letters[number % letters.length]).join('');

export const newId = (kind: string) => `${kind}_${random(16)}`;

/** Players read it on their receipts, and tell it the support. */
export const newBookingId = () => `Z${random(8).toUpperCase()}`;

export const newToken = () => random(40);

export const newCode = () => String(crypto.getRandomValues(new Uint32Array(1))[0] % 10_000).padStart(4, '0');
