import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useTask } from '@/ui/useTask';

/** What every step of the sign-up needs: the player, and a way to save that tells of a failure. */
export const useStep = () => {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.loginReducer.user);
  const saving = useAppSelector((state) => state.loginReducer.modify);
  return { dispatch, user, saving, ...useTask() };
};
