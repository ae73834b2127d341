import { StyleSheet } from 'react-native';
import type { ChatMessage } from '@/domain/records';
import { india } from '@/domain/time';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';
import { isText, type ThreadRow } from '../rules';
import { ChatNotice } from './ChatNotice';
import { Message, openProfile } from './Message';
import { Time } from './Time';

interface ChatItemProps {
  row: Extract<ThreadRow, { kind: 'message' }>;
  userId: string;
  /** Others' messages carry their author's name. */
  showName?: boolean;
  onSelect: (message: ChatMessage) => void;
}

/** One message: a text with its time or its state, or a notice. */
export const ChatItem = ({ row, userId, showName = true, onSelect }: ChatItemProps) => {
  const { message, join, status } = row;
  if (!isText(message)) return <ChatNotice message={message} />;

  const { author, replyTo } = message;
  const type = author?._id === userId ? 'SENDER' : 'RECEIVER';
  const writer = author?.handle || author?.name;
  const select = () => onSelect(message);
  const hasTime = (join === 'TOP' || join === 'NONE') && !status;
  return (
    <View testID={`message-${message._id}`} style={hasTime || status ? styles.last : styles.joined}>
      <Message
        name={showName && type === 'RECEIVER' ? writer : ''}
        writer={type === 'SENDER' ? 'You' : writer}
        url={author?.profile_picture}
        message={message.message}
        type={type}
        press={select}
        repliedTo={replyTo?.userName}
        repliedMessage={replyTo?.message}
        borderStyle={join}
        authorId={author?._id}
        onProfileClick={openProfile}
      />
      {hasTime && (
        <View ml={type === 'RECEIVER' && 40}>
          <Time text={india(message.created_at).format('h:mm a')} type={type} />
        </View>
      )}
      {status === 'PENDING' && (
        <View accessible animate style={styles.mark} role="status" aria-label="Sending">
          <Picture name="hollow_clock" width={14} />
        </View>
      )}
      {status === 'FAILED' && (
        <View
          onPress={select}
          testID="not-delivered"
          aria-label="Not delivered"
          hitSlop={8}
          style={styles.mark}
        >
          <Picture name="message_failed" width={18} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  joined: { marginBottom: 2 },
  last: { marginBottom: 12 },
  mark: { alignSelf: 'flex-end', marginTop: 4, marginRight: 4 },
});
