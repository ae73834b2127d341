/** Which weight of Manrope stands behind each face name. */
export const manropeFaces = {
  'Nexa-Regular': 400,
  'Nexa-RegularItalic': 400,
  'Nexa-Medium': 500,
  'Nexa-Bold': 700,
  'Nexa-ExtraBold': 800,
  'Nexa-Heavy': 800,
  'Nexa-TextRegular': 400,
  'Nexa-TextBold': 700,
  'Nexa-TextExtraBold': 800,
  'Nexa-TextHeavy': 800,
  // What iOS calls some of them.
  NexaBold: 700,
  'NexaText-Regular': 400,
  'NexaText-Bold': 700,
} as const;

export type FontWeight = (typeof manropeFaces)[keyof typeof manropeFaces];
