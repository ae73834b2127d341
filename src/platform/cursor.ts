/** A phone puts the cursor behind the text by itself. */
export const writeBehindText = (): (() => void) | undefined => undefined;
