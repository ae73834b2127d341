import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { SportKey } from '@/domain/records';
import { useAppDispatch } from '@/store/hooks';
import type { StoreAction } from '@/store/store';

/** Other favourite sports have other venues: what was loaded for the former ones is due anew, as in another place. */
export const useOtherSports = (sports: SportKey[], due: StoreAction) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const wanted = String(sports);
  const known = useRef(wanted);

  useEffect(() => {
    if (!isFocused || known.current === wanted) return;
    known.current = wanted;
    dispatch(due);
  }, [isFocused, wanted]);
};
