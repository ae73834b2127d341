import { Platform } from 'react-native';

/**
 * Dragging a list puts the keyboard away. In the browser any scrolling counts as a drag, also that of a list which
 * gets shorter while someone types.
 */
export const keyboardDismissMode = Platform.OS === 'web' ? 'none' : 'on-drag';
