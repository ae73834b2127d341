/** "asha.rao@…" → "a******o@…"; nothing can be hidden of a name of one or two letters. */
export const maskedEmail = (email = '') =>
  email.replace(
    /^(.)(.+)(.)(?=@[^@]*$)/,
    (_, first: string, middle: string, last: string) => first + '*'.repeat(middle.length) + last,
  );
