/*
 * Shows a game's latest comment, or an invitation to write the first, with buttons that lead to
 * the full list. What appears hangs on the number of comments and on whether the game is
 * completed; a game without a post shows nothing. `LatestComment` leads to the thread of its one
 * comment instead.
 */
import { StyleSheet } from 'react-native';
import type { FeedPost, Game } from '@/domain/records';
import { timeAgo } from '@/domain/timeAgo';
import { push } from '@/platform/navigation';
import { CommentRow } from '@/ui/CommentRow';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { playerItemStyles } from '@/ui/PlayerItem';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, View } from '@/ui/UiKit';

/** The latest word about a public game, and the way to all of them. */
export const CommentSection = ({ game }: { game: Game }) => {
  const { feed_data: post, completed } = game;
  // The empty object lets a game without a post get past this line to the check below, with
  // `comments` at 0.
  const { comments = 0, last_comment } = post ?? {};
  // After the game nobody can begin any more.
  if (!post || (completed && comments === 0)) return null;
  // The route's `game` is really the post, with the game itself nested inside it. Both buttons
  // come here, so writing starts from the list as well.
  const openAll = () => push('PostComments', { game: { ...post, game } });
  // "See all" needs at least two comments, as a single one is already on view; "Write a comment"
  // goes once the game is completed.
  return (
    <PageSection heading="Comments">
      {last_comment && <LatestComment post={post} comment={last_comment} game={game} />}
      {comments === 0 && (
        <View mb={20}>
          <Text style={playerItemStyles.handle}>Be the first to comment</Text>
          <Text style={styles.muted}>Get queries answered by the host.</Text>
        </View>
      )}
      <View style={styles.buttons}>
        {comments > 1 && (
          <PrimaryButton
            text="See all"
            height={44}
            colors={['#2E3336', '#24282B']}
            textstyles={styles.button}
            onPress={openAll}
          />
        )}
        {!completed && (
          <PrimaryButton
            text="Write a comment"
            height={44}
            colors={[Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK]}
            borderColor="#2F3235"
            leftIcon={<Picture name="Comment" width={18} />}
            textstyles={styles.button}
            onPress={openAll}
          />
        )}
      </View>
    </PageSection>
  );
};

interface LatestCommentProps {
  game: Game;
  post: FeedPost;
  comment: NonNullable<FeedPost['last_comment']>;
}

/**
 * The inner `comment` carries the id and the replies, while author, text and time stand beside it.
 */
const LatestComment = ({
  game,
  post,
  comment: { user, message, comment, created_at },
}: LatestCommentProps) => {
  // `_id` names the post and `parent` the comment that is answered. The author is put back into
  // the comment, and is also the one mentioned in the reply.
  const reply = () =>
    push('PostCommentThread', {
      game: {
        _id: post._id,
        game,
        comment: { ...comment, user },
        parent: comment._id,
        mentions: user._id,
        mentionHandle: user.handle,
      },
    });
  return (
    <View mb={24}>
      <CommentRow
        comment={{ user, message, created_at, replies: comment.replies }}
        ageOf={timeAgo}
        onPressReply={reply}
        onPressReplies={reply}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  muted: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 21, color: Colors.WHITE_2_5 },
  buttons: { gap: 14 },
  button: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
