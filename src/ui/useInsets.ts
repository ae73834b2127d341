import { use } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The room that the phone's own bars and corners take; none outside of the app's screens. */
export const useInsets = () => use(SafeAreaInsetsContext) ?? none;
