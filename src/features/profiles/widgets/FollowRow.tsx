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
  /** Shows "Rookie" and their first favourite sport instead. */
  rookie?: boolean;
}

/** A player who can be followed right here. */
export const FollowRow = ({ player, withSkill = false, rookie = false }: FollowRowProps) => {
  const { _id, handle, name, profile_picture, skill_rating, fav_sports = [] } = player;
  const isMe = useAppSelector(({ loginReducer }) => loginReducer.user._id === _id);
  const { sport, rating } = bestSport(skill_rating);
  return (
    <PlayerItem
      club={!withSkill && !rookie}
      imageUrl={profile_picture}
      nickName={handle}
      name={name}
      skillLevel={rating}
      rookie={rookie}
      sport={rookie ? fav_sports[0] : sport}
      showFollowing={!isMe}
      {...useFollow(_id)}
      onPlayerClick={() => push('UserProfile', { user_id: _id })}
    />
  );
};
