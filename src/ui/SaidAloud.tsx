import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { Platform } from 'react-native';
import { announce } from '@/platform/announce';

/**
 * Has no look: a phone's screen reader says these words at once, after what it is just saying, unless another screen
 * lies over them. The browser's does so for whatever has the role "alert" or "status", of which phones know nothing.
 */
export const SaidAloud = ({ words }: { words: string }) => {
  const screen = use(NavigationContext);
  useEffect(() => {
    if (words && Platform.OS !== 'web' && screen?.isFocused() !== false) announce(words);
  }, [words]);
  return null;
};
