/** "asha.rao@…" → "a******o@…"; nothing can be hidden of a name of one or two letters. */
export const maskedEmail = (email = '') =>
  email.replace(
    /^(.)(.+)(.)(?=@[^@]*$)/,
    (_, first: string, middle: string, last: string) => first + '*'.repeat(middle.length) + last,
  );

/** Nothing may stand before or after the address, blanks included. */
export const isEmail = (text: string): boolean => address.test(text);

const word = String.raw`[^<>()[\]\\.,;:@"\s]+`;
const address = new RegExp(
  String.raw`^(${word}(\.${word})*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$`,
  'i',
);
