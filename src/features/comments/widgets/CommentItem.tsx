import type { GameComment } from '@/domain/records';
import { push } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { CommentRow } from '@/ui/CommentRow';
import { View } from '@/ui/UiKit';

interface CommentItemProps {
  item: GameComment;
  /** Puts its age into words. */
  ageOf: (instant: string, now: Date) => string;
  /** Stands below the comment that it answers. */
  isReply?: boolean;
  onPressReply?: () => void;
  /** Leads to its replies, once there are any. */
  onPressReplies?: () => void;
  /** Only for the player's own. */
  onLongPress?: () => void;
}

/** A comment or a reply to one. */
export const CommentItem = ({
  item,
  ageOf,
  isReply,
  onPressReply,
  onPressReplies,
  onLongPress,
}: CommentItemProps) => {
  const { user, thread } = item;
  const isOwn = useAppSelector(({ loginReducer }) => loginReducer.user._id === user._id);
  const openProfile = () => (isOwn ? push('ProfilePage') : push('UserProfile', { user_id: user._id }));
  return (
    <View pl={isReply ? 60 : 16} pr={16} pv={12}>
      <CommentRow
        comment={item}
        ageOf={ageOf}
        onPressAuthor={openProfile}
        onLongPress={isOwn ? onLongPress : undefined}
        onPressReply={thread ? onPressReply : undefined}
        onPressReplies={onPressReplies}
      />
    </View>
  );
};
