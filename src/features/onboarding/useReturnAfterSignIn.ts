import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { setDeeplink } from '@/store/actions/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Guests who sign in from a page find it open again; `link` leads to it. */
export const useReturnAfterSignIn = (link: string) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isGuest = useAppSelector(({ loginReducer }) => !loginReducer.token);
  useEffect(() => {
    if (isFocused && isGuest) dispatch(setDeeplink({ url: link }));
  }, [isFocused, isGuest]);
};
