import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface CommentViewProps {
  /** Its name. */
  game: string;
  commentsCount?: number;
  onPressComment: () => void;
  /** Beside the game's details another chip stands a little lower. */
  from?: 'game_details' | 'others';
}

/** Leads from a game's card to what people say about it. */
export const CommentView = ({
  game,
  commentsCount = 0,
  onPressComment,
  from = 'others',
}: CommentViewProps) => (
  <View
    row
    ai="center"
    as="flex-start"
    mt={from === 'game_details' && 4}
    hitSlop={12}
    onPress={onPressComment}
    testID="comments"
    aria-label={`${wordsFor(commentsCount)} ${game}`}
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
