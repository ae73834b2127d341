import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Where the back arrow stands, on the cover as well as on the bar that takes its place. */
export const useTopRow = () => Math.max(useSafeAreaInsets().top + 8, 40);
