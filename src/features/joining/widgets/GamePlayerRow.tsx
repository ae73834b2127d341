import type { ComponentProps } from 'react';
import type { GamePlayer, SportKey } from '@/domain/records';
import { go, push } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { PlayerItem } from '@/ui/PlayerItem';
import { useFollow } from '@/ui/useFollow';

interface GamePlayerRowProps extends Pick<ComponentProps<typeof PlayerItem>, 'paid' | 'reported' | 'noshow'> {
  player: GamePlayer;
  sport: SportKey;
  /**
   * The press on the names, and the one on the photo. Both open the profile where nothing else is said; with null the
   * names take none.
   */
  onPress?: (() => void) | null;
  onPhoto?: () => void;
}

/** Somebody in a game, or waiting for it, with how they play its sport and the way to follow them. */
export const GamePlayerRow = ({ player, sport, onPress, onPhoto, ...marks }: GamePlayerRowProps) => {
  const { _id, profile_picture, name, handle, skill_rating, sports_interest = [] } = player;
  const isMe = useAppSelector(({ loginReducer }) => loginReducer.user._id === _id);
  const isGuest = useAppSelector(({ loginReducer }) => !loginReducer.token);
  const follow = useFollow(_id);
  const openProfile = () => push('UserProfile', { user_id: _id });
  return (
    <PlayerItem
      {...marks}
      imageUrl={profile_picture}
      name={name}
      nickName={handle}
      skillLevel={skill_rating?.[sport]}
      position={sports_interest.find((interest) => interest.sport === sport)?.position}
      showFollowing={!isMe}
      {...follow}
      onPress={isGuest ? () => go('MobileNumber') : follow.onPress}
      onPlayerClick={onPress === null ? undefined : (onPress ?? openProfile)}
      handleProfile={onPhoto ?? openProfile}
    />
  );
};
