/** A paragraph with its look. Numbers and letters are part of the text. */
export type Block = [look: Look, text: string];

export type Look = 'heading' | 'subheading' | 'body' | 'flush' | 'item' | 'clause' | 'addressee';
