import type { Failure } from '@/server/ask';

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

/**
 * Whether the code itself was refused. A backend that fails speaks for itself; so does one that wants another code, after
 * too many wrong ones or too long.
 */
export const isWrongCode = ({ offline, status = 500 }: Pick<Failure, 'offline' | 'status'>): boolean =>
  !offline && status < 500 && ![410, 429].includes(status);

/** Seconds until another code may be asked for. */
export const resendWait = 29;
