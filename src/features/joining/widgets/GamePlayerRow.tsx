import type { ComponentProps } from 'react';
import { followState } from '@/domain/follows';
import type { GamePlayer, SportKey } from '@/domain/records';
import { go, push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { sendFriendRequest } from '@/store/actions/people';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { PlayerItem } from '@/ui/PlayerItem';
import { useTask } from '@/ui/useTask';

type Row = ComponentProps<typeof PlayerItem>;

interface GamePlayerRowProps extends Pick<Row, 'paid' | 'reported' | 'noshow'> {
  player: GamePlayer;
  sport: SportKey;
  /** In place of opening the profile, by the name and by the photo. */
  onPress?: () => void;
  onPhoto?: () => void;
}

/** Somebody in a game, or waiting for it, with how they play its sport and the way to follow them. */
export const GamePlayerRow = ({ player, sport, onPress, onPhoto, ...marks }: GamePlayerRowProps) => {
  const dispatch = useAppDispatch();
  const me = useAppSelector(({ loginReducer }) => loginReducer.user);
  const isGuest = useAppSelector(({ loginReducer }) => !loginReducer.token);
  const { isBusy, run } = useTask();
  const { _id, profile_picture, name, handle, skill_rating, sports_interest = [] } = player;
  const openProfile = () => push('UserProfile', { user_id: _id });
  const follow = () =>
    isGuest
      ? go('MobileNumber')
      : run(async () => {
          const answer = await dispatch(sendFriendRequest(_id));
          if (!answer.ok) say(answer.message);
          return answer;
        });
  return (
    <PlayerItem
      {...marks}
      imageUrl={profile_picture}
      name={name}
      nickName={handle}
      skillLevel={skill_rating?.[sport]}
      position={sports_interest.find((interest) => interest.sport === sport)?.position}
      showFollowing={_id !== me._id}
      text={isGuest ? 'Follow' : followState(me, _id)}
      loading={isBusy}
      onPress={follow}
      onPlayerClick={onPress ?? openProfile}
      handleProfile={onPhoto ?? openProfile}
    />
  );
};
