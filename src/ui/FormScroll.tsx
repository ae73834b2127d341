import { Platform, ScrollView, type ScrollViewProps } from 'react-native';
import { AboveKeyboard } from './AboveKeyboard';
import { keyboardDismissMode } from './keyboard';

/** A long form. What the player writes stays in view above the keyboard. */
export const FormScroll = (props: ScrollViewProps) => {
  const scroller = (
    <ScrollView
      // An iPhone's own way; Android moves to the field as soon as there is less room.
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={keyboardDismissMode}
      showsVerticalScrollIndicator={false}
      style={aboveFoot}
      {...props}
    />
  );
  return Platform.OS === 'android' ? <AboveKeyboard>{scroller}</AboveKeyboard> : scroller;
};

/** In the browser the button at the foot stays while one writes, and would cover the line. */
export const aboveFoot = { scrollPaddingBottom: 110 } as object;
