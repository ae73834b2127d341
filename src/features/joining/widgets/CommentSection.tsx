import { StyleSheet } from 'react-native';
import type { FeedPost, Game } from '@/domain/records';
import { timeAgo } from '@/domain/timeAgo';
import { push } from '@/platform/navigation';
import { CircularImage } from '@/ui/CircularImage';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { playerItemStyles } from '@/ui/PlayerItem';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';

/** The latest word about a public game, and the way to all of them. */
export const CommentSection = ({ game }: { game: Game }) => {
  const { feed_data: post, completed } = game;
  const { comments = 0, last_comment } = post ?? {};
  // After the game nobody can begin any more.
  if (!post || (completed && comments === 0)) return null;
  const openAll = () => push('PostComments', { game: { ...post, game } });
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

const LatestComment = ({
  game,
  post,
  comment: { user, message, comment, created_at },
}: LatestCommentProps) => {
  const replies = comment.replies.length;
  const age = useAsOfNow((now) => timeAgo(created_at, now));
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
    <View row mb={24} style={playerItemStyles.row}>
      <CircularImage url={user.profile_picture} size={44} defaultImage="empty_user_profile" />
      <View f={1}>
        <View row ai="center" style={styles.author}>
          <Text numberOfLines={1} style={playerItemStyles.handle}>
            {user.handle}
          </Text>
          <View style={playerItemStyles.dot} />
          <Text style={styles.muted}>{age}</Text>
        </View>
        <Text mt={4} style={styles.message}>
          {message}
        </Text>
        <View as="flex-start" onPress={reply} hitSlop={10} mt={10} testID="reply">
          <Text style={styles.reply}>Reply</Text>
          {replies > 0 && (
            <Text mt={6} style={styles.muted}>
              {`•••  View ${replies} more ${replies === 1 ? 'reply' : 'replies'}`}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  muted: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 21, color: Colors.WHITE_2_5 },
  author: { gap: 8 },
  message: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 23, color: Colors.WHITE_WHITE_2 },
  reply: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 20, color: Colors.BLUE_BLUE_1 },
  buttons: { gap: 14 },
  button: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
