const letters = 'abcdefghijklmnopqrstuvwxyz0123456789';

const random = (length: number) =>
  Array.from(crypto.getRandomValues(new Uint8Array(length)), (byte) => letters[byte % letters.length]).join(
    '',
  );

export const newId = (kind: string) => `${kind}_${random(16)}`;

/** Players read it on their receipts, and tell it the support. */
export const newBookingId = () => `Z${random(8).toUpperCase()}`;

export const newToken = () => random(40);

export const newCode = () => String(crypto.getRandomValues(new Uint32Array(1))[0] % 10_000).padStart(4, '0');
