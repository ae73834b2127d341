import type { ReactNode } from 'react';
import { back } from '@/platform/navigation';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, View } from '@/ui/UiKit';

export interface PickerFrameProps {
  title: string;
  /** A picked place is being saved. */
  isBusy: boolean;
  failure: string;
  children: ReactNode;
}

/** What the screens for picking a place have in common. */
export const PickerFrame = ({ title, isBusy, failure, children }: PickerFrameProps) => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading={title} onPress={() => back()} bg={isBusy} />
    {children}
    {isBusy && <LoadingCover />}
    {failure ? <ErrorBanner text={failure} time={4500} /> : null}
  </View>
);
