import { StyleSheet } from 'react-native';
import type { Game } from '@/domain/records';
import { postPage } from '@/features/feed/rules';
import { push } from '@/platform/navigation';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** What people say about a game on the feed. Without a post the comments are kept under the game's own id. */
export const CommentsCard = ({ game }: { game: Game }) => {
  const { feed_data, completed } = game;
  const { comments = game.comments ?? 0, shoutouts = [] } = feed_data ?? {};
  const hasComments = comments > 0 || !completed;
  const post = postPage(game);
  return (
    <View row ai="center" mt={16} style={styles.line}>
      {hasComments && (
        <View
          row
          ai="center"
          hitSlop={12}
          onPress={() => push('PostComments', { game: post })}
          testID="comments"
          style={styles.link}
        >
          <Picture name="Comment" width={18} />
          <Text style={styles.text}>{comments ? counted(comments, 'comment') : 'Write a comment'}</Text>
        </View>
      )}
      {shoutouts.length > 0 && (
        <>
          {hasComments && <View style={styles.dot} />}
          <View
            row
            ai="center"
            hitSlop={12}
            onPress={() => push('Shoutouts', { game: post, type: 'feed' })}
            testID="shoutouts"
            style={styles.link}
          >
            <Picture name="shoutout_3" width={18} />
            <Text style={styles.text}>{counted(shoutouts.length, 'shoutout')}</Text>
          </View>
        </>
      )}
    </View>
  );
};

const counted = (count: number, what: string) => `${count} ${what}${count === 1 ? '' : 's'}`;

const styles = StyleSheet.create({
  line: { gap: 10 },
  link: { gap: 7 },
  text: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.WHITE_WHITE_3 },
});
