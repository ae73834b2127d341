import { type ReactNode, Suspense } from 'react';
import { Colors, View } from '@/ui/UiKit';

/** Keeps the dark ground in place while a screen's code arrives. */
export const ScreenLayout = ({ children }: { children: ReactNode }) => (
  <Suspense fallback={<View f={1} bg={Colors.BLACK_BG_BLACK} />}>{children}</Suspense>
);
