import type { ReactNode } from 'react';
import { back } from '@/platform/navigation';
import { AboveKeyboard } from './AboveKeyboard';
import { ErrorBanner } from './ErrorBanner';
import { HeaderComponent } from './HeaderComponent';
import { LoadingCover } from './LoadingCover';
import { NextButton } from './NextButton';
import { ScreenFoot } from './ScreenFoot';
import { Colors, View } from './UiKit';

interface EditFrameProps {
  heading: string;
  children: ReactNode;
  ready: boolean;
  onSave: () => void;
  isBusy?: boolean;
  /** Why the last save failed. */
  failure?: string;
  /** The button's face. */
  testID?: string;
}

/** A screen that changes one thing about a player. Its button stays above the keyboard. */
export const EditFrame = ({ heading, children, ready, onSave, isBusy, failure, testID }: EditFrameProps) => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading={heading} onPress={() => back()} />
    <AboveKeyboard>
      <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 12 }}>
        {children}
      </View>
      <ScreenFoot ai="flex-end" pt={0}>
        <NextButton saves ready={ready} onPress={onSave} testID={testID} />
      </ScreenFoot>
    </AboveKeyboard>
    {failure ? <ErrorBanner key={failure} text={failure} /> : null}
    {isBusy && <LoadingCover />}
  </View>
);
