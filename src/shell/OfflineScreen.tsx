import { useEffect } from 'react';
import { Keyboard, Modal, Platform } from 'react-native';
import { ErrorFallbackScreen } from './ErrorFallbackScreen';

/** Lies over the app and its sheets, not in their place: a payment or a half-filled form outlives a lost connection. */
export const OfflineScreen = ({ onRetry }: { onRetry: () => void }) => {
  useEffect(() => Keyboard.dismiss(), []);
  const screen = <ErrorFallbackScreen kind="offline" resetError={onRetry} />;
  // An iPhone shows no second modal while a sheet is open.
  if (Platform.OS === 'ios') return screen;
  return (
    <Modal statusBarTranslucent navigationBarTranslucent onRequestClose={onRetry}>
      {screen}
    </Modal>
  );
};
