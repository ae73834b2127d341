import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useInsets } from './useInsets';
import { useKeyboardShown } from './useKeyboardShown';

/** Ends where the keyboard begins, also on a page under a header and tabs. */
export const AboveKeyboard = ({ children }: { children: ReactNode }) => {
  const area = useRef<View>(null);
  // The library takes its place in its parent for its place on the screen.
  const [top, setTop] = useState(0);
  const insets = useInsets();
  // The keyboard covers the phone's lower bar, which nothing needs to keep off then.
  const ownInsets = useKeyboardShown() ? { ...insets, bottom: 0 } : insets;
  return (
    <View ref={area} onLayout={() => area.current?.measureInWindow((_x, y) => setTop(y))} style={{ flex: 1 }}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={{ flex: 1 }}>
        <SafeAreaInsetsContext value={ownInsets}>{children}</SafeAreaInsetsContext>
      </KeyboardAvoidingView>
    </View>
  );
};
