import type { ReactNode } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { NextButton } from '@/features/onboarding/widgets/NextButton';
import { back } from '@/platform/navigation';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';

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
export const EditFrame = ({ heading, children, ready, onSave, isBusy, failure, testID }: EditFrameProps) => {
  const { bottom } = useInsets();
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={heading} onPress={() => back()} />
      <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
        <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 12 }}>
          {children}
        </View>
        <View ai="flex-end" ph={16} pb={Math.max(bottom, 16) + 12}>
          <NextButton saves ready={ready} onPress={onSave} testID={testID} />
        </View>
      </KeyboardAvoidingView>
      {failure ? <ErrorBanner key={failure} text={failure} /> : null}
      {isBusy && <LoadingCover />}
    </View>
  );
};
