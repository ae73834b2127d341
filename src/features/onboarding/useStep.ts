import { useRef, useState } from 'react';
import type { Answer } from '@/server/ask';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** What every step of the sign-up needs: the player, and a way to save that tells of a failure. */
export const useStep = () => {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.loginReducer.user);
  const saving = useAppSelector((state) => state.loginReducer.modify);
  const [failure, setFailure] = useState('');
  const busy = useRef(false);

  /** Further presses are ignored until the work has ended. It may end without an answer, when nothing was asked. */
  const run = async (work: () => Promise<Answer<unknown> | undefined>) => {
    if (busy.current) return;
    busy.current = true;
    setFailure('');
    const answer = await work().finally(() => {
      busy.current = false;
    });
    if (answer && !answer.ok) setFailure(answer.message);
  };

  return { dispatch, user, saving, failure, forgetFailure: () => setFailure(''), run };
};
