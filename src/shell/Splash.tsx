import type { ReactNode } from 'react';
import { Picture } from '@/ui/Picture';
import { Colors, View } from '@/ui/UiKit';

/** The logo that stands until there is something to show. The browser's page draws the same while the scripts load. */
export const Splash = ({ children }: { children?: ReactNode }) => (
  <View f={1} center bg={Colors.BLACK_BG_BLACK}>
    <Picture name="logo" width={190.4} height={103.6} />
    {children}
  </View>
);
