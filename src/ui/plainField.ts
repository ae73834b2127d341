import { Platform } from 'react-native';

/** The style of a text field whose surroundings show the focus. */
export const plainField = {
  outlineStyle: 'solid',
  outlineWidth: 0,
  // Lets the browser's field grow narrower than its usual width, and end a long text otherwise than within a letter.
  minWidth: 0,
  ...Platform.select<object>({ web: { textOverflow: 'ellipsis' } }),
} as const;
