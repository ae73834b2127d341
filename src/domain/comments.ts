/** In characters. */
export const longestComment = 150;

/** A text in its words and what stands between them; one that begins with "@" mentions a player. */
export const inWords = (message: string): { text: string; isMention: boolean }[] =>
  message.split(/(\s+)/).map((text) => ({ text, isMention: text.startsWith('@') }));

/** Whether a text mentions the player of this user name. What ends a sentence may follow the name. */
export const isMentioned = (message: string, handle: string): boolean => {
  const name = `@${handle}`.toLowerCase();
  return inWords(message.toLowerCase()).some(
    ({ text }) => text.startsWith(name) && !/[\p{L}\p{N}_]/u.test(text.slice(name.length)),
  );
};
