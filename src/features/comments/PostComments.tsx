import { timeAgo } from '@/domain/timeAgo';
import { HostLine } from '@/features/feed/widgets/HostLine';
import { push, useParams } from '@/platform/navigation';
import { Colors, Text, View } from '@/ui/UiKit';
import { useWriting } from './useWriting';
import { CommentGameCard } from './widgets/CommentGameCard';
import { CommentItem } from './widgets/CommentItem';
import { CommentPage } from './widgets/CommentPage';
import { NoComments } from './widgets/NoComments';

/** What players say about a game. */
const PostComments = () => {
  const { game: post } = useParams('PostComments');
  const writing = useWriting();
  return (
    <CommentPage
      talk={{ gameId: post.game._id, postId: post._id }}
      writing={writing}
      head={(game) => (
        <>
          <View mh={16}>
            <HostLine host={game.host[0]} />
          </View>
          <CommentGameCard game={game} />
          {game.description ? (
            <Text mh={16} fs={15} lh={22} c={Colors.WHITE_WHITE_2}>
              {game.description}
            </Text>
          ) : null}
        </>
      )}
      nothing={({ completed }) =>
        completed ? (
          <NoComments text="No comments" />
        ) : (
          <NoComments text="Be the first to comment" subtext="Comments will be visible to everyone!" />
        )
      }
      renderComment={(comment, remove) => {
        const { _id, user } = comment;
        const thread = { _id: post._id, game: post.game, comment, parent: _id };
        return (
          <CommentItem
            item={comment}
            ageOf={timeAgo}
            onPressReply={() =>
              push('PostCommentThread', {
                game: { ...thread, mentions: user._id, mentionHandle: user.handle },
              })
            }
            onPressReplies={() => push('PostCommentThread', { game: thread })}
            onLongPress={remove}
          />
        );
      }}
    />
  );
};

export default PostComments;
