import { useInsets } from './useInsets';

/** Where the way back stands on a picture: as high as in a header. */
export const useTopRow = () => Math.max(useInsets().top + 4, 42);
