import { useState } from 'react';
import type { GameComment } from '@/domain/records';
import { toGo } from '@/domain/timeAgo';
import { useParams } from '@/platform/navigation';
import { addressedTo } from './rules';
import { useWriting } from './useWriting';
import { CommentGameCard } from './widgets/CommentGameCard';
import { CommentItem } from './widgets/CommentItem';
import { CommentPage } from './widgets/CommentPage';
import { NoComments } from './widgets/NoComments';

/** The replies to a comment. */
const PostCommentThread = () => {
  const { game: thread } = useParams('PostCommentThread');
  const { _id: postId, game, comment, parent = comment._id, mentions, mentionHandle } = thread;
  const writing = useWriting(mentionHandle && addressedTo('', mentionHandle));
  const [answered, setAnswered] = useState({ parent, player: mentions, handle: mentionHandle });

  const answer = ({ _id, user }: GameComment) => {
    setAnswered({ parent: _id, player: user._id, handle: user.handle });
    writing.change(addressedTo(writing.draft.text, user.handle, answered.handle));
    writing.field.current?.focus();
  };
  return (
    <CommentPage
      talk={{ gameId: game._id, postId, commentId: comment._id }}
      atFirst={comment.replies?.length ? undefined : []}
      writing={writing}
      answered={answered}
      head={(game) => (
        <>
          <CommentGameCard game={game} />
          <CommentItem item={comment} ageOf={toGo} />
        </>
      )}
      nothing={() => <NoComments subtext="Replies will be visible to everyone!" />}
      renderComment={(reply, remove) => (
        <CommentItem
          isReply
          item={reply}
          ageOf={toGo}
          onPressReply={() => answer(reply)}
          onLongPress={remove}
        />
      )}
    />
  );
};

export default PostCommentThread;
