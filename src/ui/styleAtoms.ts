/** Waits for a use. Styles that are named after what they set, for boxes that stretch beside or below others. */
export const styleAtoms = {
  h: { hp100: { height: '100%' } },
  w: { wp100: { width: '100%' } },
} as const;
