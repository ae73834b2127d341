import { StyleSheet } from 'react-native';
import type { GameComment } from '@/domain/records';
import { CircularImage } from './CircularImage';
import { getMessageView } from './messageView';
import { playerItemStyles } from './PlayerItem';
import { heldByKey } from './pressedByKey';
import { Text } from './Text';
import { Colors } from './theme';
import { useAsOfNow } from './useNow';
import { View } from './View';

interface CommentRowProps {
  comment: Pick<GameComment, 'user' | 'message'> & Partial<Pick<GameComment, 'created_at' | 'replies'>>;
  /** Puts its age into words. */
  ageOf: (instant: string, now: Date) => string;
  onPressAuthor?: () => void;
  onLongPress?: () => void;
  /** Without it nobody can answer. */
  onPressReply?: () => void;
  /** Leads to its replies, once there are any. */
  onPressReplies?: () => void;
}

/** What somebody has said, with the ways to answer. */
export const CommentRow = ({
  comment: { user, message, created_at, replies },
  ageOf,
  onPressAuthor,
  onLongPress,
  onPressReply,
  onPressReplies,
}: CommentRowProps) => {
  const age = useAsOfNow((now) => created_at && ageOf(created_at, now));
  const answers = replies?.length ?? 0;
  return (
    <View row style={playerItemStyles.row}>
      <View
        onPress={onPressAuthor}
        as="flex-start"
        testID={`avatar-${user.handle}`}
        aria-label={onPressAuthor && `Profile of ${user.handle}`}
      >
        <CircularImage url={user.profile_picture} size={40} defaultImage="empty_user_profile" />
      </View>
      <View f={1}>
        <View row ai="center" style={styles.author}>
          <Text numberOfLines={1} style={playerItemStyles.handle}>
            {user.handle}
          </Text>
          {age ? (
            <>
              <View style={playerItemStyles.dot} />
              <Text style={styles.age}>{age}</Text>
            </>
          ) : null}
        </View>
        {message ? (
          <View mt={2} onLongPress={onLongPress} {...heldByKey(onLongPress)}>
            <Text style={styles.message}>{getMessageView(message)}</Text>
          </View>
        ) : null}
        {onPressReply && (
          <View
            as="flex-start"
            mt={6}
            hitSlop={8}
            onPress={onPressReply}
            testID={`reply-${user.handle}`}
            aria-label={`Reply to ${user.handle}`}
          >
            <Text style={styles.link}>Reply</Text>
          </View>
        )}
        {answers > 0 && onPressReplies && (
          <View
            row
            ai="center"
            as="flex-start"
            mt={14}
            hitSlop={8}
            onPress={onPressReplies}
            style={styles.more}
          >
            <View row style={styles.dots}>
              {[1, 2, 3].map((dot) => (
                <View key={dot} style={styles.dot} />
              ))}
            </View>
            <Text style={[styles.link, styles.blue]}>
              {`View ${answers} more ${answers === 1 ? 'reply' : 'replies'}`}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  author: { gap: 8 },
  // A long name gives way to it.
  age: { flexShrink: 0, fontSize: 14, lineHeight: 21, color: Colors.WHITE_2_5 },
  message: { fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_2 },
  link: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_2_5 },
  blue: { color: Colors.BLUE_BLUE_1 },
  more: { gap: 8 },
  dots: { gap: 3 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.BLUE_BLUE_1 },
});
