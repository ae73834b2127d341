import type { FollowListEntry } from '@/domain/records';
import { push } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { PlayerItem } from '@/ui/PlayerItem';
import { useFollow } from '@/ui/useFollow';
import { bestSport } from '../rules';

interface FollowRowProps {
  player: FollowListEntry;
  /** Shows how well the player plays their best sport. */
  withSkill?: boolean;
}

/** A player who can be followed right here. */
export const FollowRow = ({ player, withSkill = false }: FollowRowProps) => {
  const { _id, handle, name, profile_picture, skill_rating } = player;
  const isMe = useAppSelector(({ loginReducer }) => loginReducer.user._id === _id);
  const { sport, rating } = bestSport(skill_rating);
  return (
    <PlayerItem
      club={!withSkill}
      imageUrl={profile_picture}
      nickName={handle}
      name={name}
      skillLevel={rating}
      sport={sport}
      showFollowing={!isMe}
      {...useFollow(_id)}
      onPlayerClick={() => push('UserProfile', { user_id: _id })}
    />
  );
};
