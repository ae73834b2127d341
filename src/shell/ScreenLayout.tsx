import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, Suspense, useState } from 'react';
import { lastPress } from '@/ui/lastPress';
import { TapCatcher } from '@/ui/TapCatcher';
import { Colors, View } from '@/ui/UiKit';
import { Splash } from './Splash';

/** Keeps the dark ground in place while a screen's code arrives. */
const ScreenLayout = ({ children }: { children: ReactNode }) => (
  <Suspense fallback={<View f={1} bg={Colors.BLACK_BG_BLACK} />}>{children}</Suspense>
);

/** For stacks and tabs, where a screen opens or comes back right where the finger is. */
export const StackLayout = ({ children }: { children: ReactNode }) => (
  <>
    <ScreenLayout>{children}</ScreenLayout>
    <InFront />
  </>
);

const InFront = () => useIsFocused() && <UnderThumb />;

const UnderThumb = () => {
  const navigation = useNavigation();
  const [press] = useState(() => {
    const last = lastPress();
    // Where another arrow has come up, the next press on it counts.
    return last?.isBack && navigation.canGoBack() ? undefined : last;
  });
  return press && <TapCatcher press={press} />;
};

/** Keeps the logo until the first screen's code has arrived. */
export const RootLayout = ({ children }: { children: ReactNode }) => (
  <Suspense fallback={<Splash />}>{children}</Suspense>
);
