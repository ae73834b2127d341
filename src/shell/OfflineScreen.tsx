import { useEffect } from 'react';
import { Keyboard, Modal, Platform } from 'react-native';
import { ErrorFallbackScreen } from './ErrorFallbackScreen';

interface Props {
  kind: 'offline' | 'unreachable';
  onRetry: () => void;
}

/** Lies over the app and its sheets, not in their place: a payment or a half-filled form outlives a lost connection. */
export const OfflineScreen = ({ kind, onRetry }: Props) => {
  useEffect(() => Keyboard.dismiss(), []);
  const screen = <ErrorFallbackScreen kind={kind} resetError={onRetry} />;
  // An iPhone shows no second modal while a sheet is open.
  if (Platform.OS === 'ios') return screen;
  return (
    <Modal statusBarTranslucent navigationBarTranslucent onRequestClose={onRetry}>
      {screen}
    </Modal>
  );
};
