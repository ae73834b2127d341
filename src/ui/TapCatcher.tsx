import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { wait } from '@/platform/wait';
import { forgetPress, type Press } from './lastPress';

const stays = 400;
const thumb = 64;

/**
 * Lies unseen over what has just come up under the finger: a second tap, meant for what was there before, presses
 * nothing. Keys count at once. With a press it covers only that spot, and all around it scrolls.
 */
export const TapCatcher = ({ press }: { press?: Press }) => {
  const [isThere, setThere] = useState(true);
  const [caught, setCaught] = useState(0);
  useEffect(() => {
    let isLast = true;
    wait(stays).then(() => {
      if (isLast) setThere(false);
      if (press) forgetPress(press);
    });
    return () => {
      isLast = false;
    };
  }, [caught]);

  const catchTap = () => {
    // Whoever presses the arrow again and again may do so once too often: it stays until they have stopped.
    if (press?.isBack) setCaught((before) => before + 1);
    return true;
  };
  // Android would leave out a box that draws nothing.
  return isThere ? (
    <View
      testID="tap-catcher"
      collapsable={false}
      onStartShouldSetResponder={catchTap}
      style={[styles.layer, press ? { left: press.x - thumb / 2, top: press.y - thumb / 2 } : styles.whole]}
    />
  ) : null;
};

const styles = StyleSheet.create({
  // On a phone headers and buttons with a `zIndex` would lie above it.
  layer: { position: 'absolute', zIndex: 1, width: thumb, height: thumb },
  whole: { top: 0, left: 0, width: '100%', height: '100%' },
});
