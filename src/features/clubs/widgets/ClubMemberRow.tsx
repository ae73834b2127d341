import type { PlayerSummary } from '@/domain/records';
import { useAppSelector } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { PlayerItem } from '@/ui/PlayerItem';
import { useFollow } from '@/ui/useFollow';

interface ClubMemberRowProps {
  member: PlayerSummary;
  isCaptain: boolean;
  onSelect?: (member: PlayerSummary) => void;
}

export const ClubMemberRow = ({ member, isCaptain, onSelect }: ClubMemberRowProps) => {
  const isMe = useAppSelector(({ loginReducer }) => loginReducer.user._id === member._id);
  const follow = useFollow(member._id);
  const select = onSelect && !isMe ? () => onSelect(member) : undefined;
  return (
    <PlayerItem
      club
      imageUrl={member.profile_picture}
      nickName={member.handle}
      nickNameSvg={isCaptain && <Picture name="Captin" width={18} label="Captain" />}
      name={member.name}
      showFollowing={!isMe}
      {...follow}
      handleProfile={select}
      onPlayerClick={select}
    />
  );
};
