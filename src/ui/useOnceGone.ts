import { useRef } from 'react';
import { Platform } from 'react-native';

/** For what iOS would close together with a sheet that still slides away: there it opens once the sheet has gone. */
export const useOnceGone = () => {
  const waiting = useRef<() => void>(undefined);
  return {
    open: (show: () => void) => {
      if (Platform.OS === 'ios') waiting.current = show;
      else show();
    },
    /** For the sheet. */
    onGone: () => {
      waiting.current?.();
      waiting.current = undefined;
    },
  };
};
