import type { ReactNode } from 'react';
import { back } from '@/platform/navigation';
import { ErrorBanner } from './ErrorBanner';
import { GradientButton } from './GradientButton';
import type { Gradient } from './gradient';
import { HeaderComponent } from './HeaderComponent';
import { LoadingCover } from './LoadingCover';
import { Colors } from './theme';
import { View } from './View';

interface SaveFrameProps {
  heading: string;
  children: ReactNode;
  /** There is something to save. */
  isReady: boolean;
  onSave: () => void;
  isBusy?: boolean;
  /** Why the last save failed. */
  failure?: string;
  /** The button's. */
  colors?: Gradient;
  testID?: string;
}

/** A screen on which the player picks something and saves it. */
export const SaveFrame = ({
  heading,
  children,
  isReady,
  onSave,
  isBusy,
  failure,
  colors,
  testID,
}: SaveFrameProps) => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading={heading} onPress={() => back()} />
    <View scroll f={1} cStyle={{ flexGrow: 1, paddingHorizontal: 16, paddingTop: 28, paddingBottom: 130 }}>
      {children}
    </View>
    <GradientButton
      button_text="Save"
      isActive={isReady}
      colors={colors}
      testID={testID}
      onPress={isReady ? () => onSave() : undefined}
    />
    {failure ? <ErrorBanner key={failure} text={failure} /> : null}
    {isBusy && <LoadingCover />}
  </View>
);
