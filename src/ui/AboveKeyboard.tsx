import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useInsets } from './useInsets';
import { useKeyboardTop } from './useKeyboardTop';

/** Ends where the keyboard begins, also where that is open already, and on a page under a header and tabs. */
export const AboveKeyboard = ({ children }: { children: ReactNode }) => {
  const area = useRef<View>(null);
  const [end, setEnd] = useState(0);
  const covered = Math.max(0, end - useKeyboardTop());
  const insets = useInsets();
  return (
    <View
      ref={area}
      onLayout={() => area.current?.measureInWindow((_x, y, _width, height) => setEnd(y + height))}
      style={{ flex: 1, paddingBottom: covered }}
    >
      {/* The keyboard covers the phone's lower bar, which nothing needs to keep off then. */}
      <SafeAreaInsetsContext value={covered ? { ...insets, bottom: 0 } : insets}>
        {children}
      </SafeAreaInsetsContext>
    </View>
  );
};
