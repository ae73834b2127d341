import type { InitialState } from '@react-navigation/native';
import { storedToken } from '@/platform/storage';
import { persistor } from '@/store/persist';
import { loadFonts } from '@/ui/fonts';

export interface Start {
  /** Other screens than the splash. */
  state?: InitialState;
}

/**
 * No screen is drawn before the stored session is back in the store and the phone knows the typeface. Who has no
 * session needs no splash.
 */
export const findStart = async (): Promise<Start> => {
  const [token] = await Promise.all([storedToken(), persistor.restored, loadFonts()]);
  return token === null ? { state: { routes: [{ name: 'auth_stack' }] } } : {};
};
