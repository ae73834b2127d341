/*
 * Draws a small pressable line with an icon and the number of comments, put into words by
 * `wordsFor`; where the press leads is up to the caller.
 */
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface CommentViewProps {
  /**
   * Left out, it counts as 0 and the line reads "Write a comment."
   */
  commentsCount?: number;
  onPressComment: () => void;
}

/** Leads from a game's card to what people say about it. */
export const CommentView = ({ commentsCount = 0, onPressComment }: CommentViewProps) => (
  <View
    row
    ai="center"
    as="flex-start"
    hitSlop={12}
    onPress={onPressComment}
    testID="comments"
    style={{ gap: 8 }}
  >
    <Picture name="Comment" width={18} />
    <Text ff="Nexa-TextBold" fs={15} lh={20} c={Colors.WHITE_WHITE_2}>
      {wordsFor(commentsCount)}
    </Text>
  </View>
);

const wordsFor = (count: number) => {
  if (count <= 0) return 'Write a comment.';
  return count === 1 ? '1 comment' : `${count} comments`;
};
