import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { wait } from '@/platform/wait';

const stays = 400;

/**
 * Lies unseen over what has just come up under the finger: a second tap, meant for what was there before, presses
 * nothing. Keys count at once.
 */
export const TapCatcher = () => {
  const [isThere, setThere] = useState(true);
  useEffect(() => {
    wait(stays).then(() => setThere(false));
  }, []);
  // Android would leave out a box that draws nothing.
  return isThere ? (
    <View
      testID="tap-catcher"
      collapsable={false}
      onStartShouldSetResponder={() => true}
      style={StyleSheet.absoluteFill}
    />
  ) : null;
};
