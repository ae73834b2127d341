import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say what has come by itself, after what it is just saying. */
export const announce = (words: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
