import type { ReactNode } from 'react';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { FootButton } from '@/ui/FootButton';
import { LoadingCover } from '@/ui/LoadingCover';
import { View } from '@/ui/UiKit';

interface SplitPageProps {
  children: ReactNode;
  button: string;
  /** All that the host has to read is there. */
  isReady: boolean;
  /** It is on its way. */
  isLoading: boolean;
  onPress: () => void;
  isSplitting: boolean;
  /** Why the last try to split the bill failed. */
  failure: string;
}

/** A step of splitting a bill: what the host reads, and the button that goes on. */
export const SplitPage = ({
  children,
  button,
  isReady,
  isLoading,
  onPress,
  isSplitting,
  failure,
}: SplitPageProps) => (
  <>
    <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 28, paddingBottom: 160, gap: 32 }}>
      {children}
    </View>
    <FootButton text={button} isReady={isReady} loader={isLoading} onPress={onPress} />
    {failure ? <ErrorBanner key={failure} text={failure} /> : null}
    {isSplitting && <LoadingCover />}
  </>
);
