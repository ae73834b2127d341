import { followState } from '@/domain/follows';
import type { FollowState } from '@/domain/records';
import { say } from '@/platform/shortMessage';
import { sendFriendRequest } from '@/store/actions/people';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useTask } from './useTask';

interface FollowOptions {
  /** Told of each press that counts, with what the button said. */
  onPress?: (state: FollowState) => void;
  /** As `followState` has it. */
  requestsFirst?: boolean;
}

/**
 * The button with which the signed-in player follows another one, or takes it back: its text, its spinner and its
 * press, as `FollowButton` and `PlayerItem` take them. While it is busy it ignores presses, since a second one would
 * take the first back.
 */
export const useFollow = (playerId: string, { onPress, requestsFirst }: FollowOptions = {}) => {
  const dispatch = useAppDispatch();
  const text = useAppSelector(({ loginReducer }) => followState(loginReducer.user, playerId, requestsFirst));
  const { isBusy, run } = useTask();

  const press = () =>
    run(async () => {
      onPress?.(text);
      const answer = await dispatch(sendFriendRequest(playerId, text === 'Follow'));
      if (!answer.ok) say(answer.message);
      return answer;
    });

  return { text, loading: isBusy, onPress: press };
};
