import type { LinkingOptions } from '@react-navigation/native';
import { Platform } from 'react-native';

/**
 * In the browser every screen is a step that the back button undoes, but none has an address of its own:
 * what a route holds is no business of the address bar. Links are opened by the link router.
 */
export const linking: LinkingOptions<object> | undefined =
  Platform.OS === 'web'
    ? { prefixes: [], getStateFromPath: () => undefined, getPathFromState: () => '/' }
    : undefined;
