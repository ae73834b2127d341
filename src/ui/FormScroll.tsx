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
      {...props}
    />
  );
  return Platform.OS === 'android' ? <AboveKeyboard>{scroller}</AboveKeyboard> : scroller;
};
