import { useInsets } from './useInsets';
import { View, type ViewProps } from './View';

/** The lower end of a page, off the phone's own bar. */
export const ScreenFoot = (props: ViewProps) => (
  <View ph={16} pt={12} pb={Math.max(useInsets().bottom, 16) + 12} {...props} />
);
