import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { BackHandler, Platform } from 'react-native';
import { back } from '@/platform/navigation';

/** The phone's back button goes back one step, but never out of the app in the middle of the sign-up. */
export const useBackButton = (active = true) =>
  // The effect runs anew with each other function.
  useFocusEffect(
    useCallback(() => {
      if (!active || Platform.OS === 'web') return;
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        back();
        return true;
      });
      return () => subscription.remove();
    }, [active]),
  );
