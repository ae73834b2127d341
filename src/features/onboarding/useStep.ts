import { thisScreen } from '@/platform/navigation';
import type { Permission } from '@/platform/services';
import type { Answer } from '@/server/ask';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useTask } from '@/ui/useTask';

/** What every step of the sign-up needs: the player, and a way to save that tells of a failure. */
export const useStep = () => {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.loginReducer.user);
  const task = useTask();
  const question = useTask();

  /** Goes on with what the player answers to a question of the system's, unless they have gone on without it. */
  const goOnWith = (
    ask: () => Promise<Permission>,
    goOn: (answer: Permission) => Promise<Answer<unknown> | undefined>,
  ) =>
    question.run(async () => {
      const isStillOpen = thisScreen();
      const answer = await ask();
      if (isStillOpen()) await task.run(() => goOn(answer));
      return undefined;
    });

  return { dispatch, user, ...task, goOnWith };
};
