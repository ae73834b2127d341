/** What the field keeps of a typed or pasted number, which may come with blanks and a country code. */
export const phoneFrom = (text: string) =>
  text
    .replace(/\D/g, '')
    .replace(/^(?:0091|91|0)(?=\d{10}$)/, '')
    .slice(0, 10);

export const isPhone = (phone: string) => /^\d{10}$/.test(phone);

const codeLength = 4;

/** What the field keeps of a typed code, or of the whole message that brought it. */
export const codeFrom = (text: string) => {
  const typed = text.replace(/\s/g, '');
  const told = typed.length > codeLength && /(?<!\d)\d{4}(?!\d)/.exec(text);
  return told ? told[0] : typed.slice(0, codeLength);
};

export const isCode = (code: string) => code.length === codeLength;

/** After too many wrong codes, or too long. The backend's own words say so. */
export const needsNewCode = ({ status }: { status?: number }) => status === 410;

/** Seconds until another code may be asked for. */
export const resendWait = 29;
