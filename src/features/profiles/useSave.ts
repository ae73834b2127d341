import type { UserRecord } from '@/domain/records';
import { back, thisScreen } from '@/platform/navigation';
import { modifyUser1 } from '@/store/actions/account';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { useTask } from '@/ui/useTask';

/** Saves what a screen changes about the player, and closes it. A failed one stays open. */
export const useSave = () => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const { run, ...task } = useTask();
  const save = (fields: Partial<UserRecord>) =>
    run(async () => {
      const isStillOpen = thisScreen();
      const answer = await dispatch(modifyUser1(userId, fields));
      if (answer.ok && isStillOpen()) back();
      return answer;
    });
  return { ...task, save };
};
