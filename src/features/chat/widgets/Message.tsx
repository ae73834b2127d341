import { StyleSheet } from 'react-native';
import { push } from '@/platform/navigation';
import { useWasReadable } from '@/ui/flight';
import { Picture } from '@/ui/Picture';
import { Colors, Image, View } from '@/ui/UiKit';
import type { Join } from '../rules';
import { Bubble } from './Bubble';

interface MessageProps {
  /** Empty for none. */
  name?: string;
  /** See `Bubble`. */
  writer?: string;
  url?: string;
  message: string;
  /** The player's own stand at the right. */
  type?: 'SENDER' | 'RECEIVER';
  press?: () => void;
  repliedTo?: string;
  repliedMessage?: string;
  borderStyle?: Join;
  authorId?: string;
  onProfileClick?: (userId: string) => void;
}

/** A bubble on its author's side, with their picture beside the first one of a run. */
export const Message = ({
  name,
  writer,
  url,
  message,
  type = 'SENDER',
  press,
  repliedTo,
  repliedMessage,
  borderStyle = 'NONE',
  authorId = '',
  onProfileClick,
}: MessageProps) => {
  const isOwn = type === 'SENDER';
  const isFirst = borderStyle === 'BOTTOM' || borderStyle === 'NONE';
  const wasReadable = useWasReadable();
  return (
    <View style={[styles.row, isOwn ? styles.own : !isFirst && styles.inset]}>
      {!isOwn && isFirst && !wasReadable && <View style={styles.author} />}
      {!isOwn && isFirst && wasReadable && (
        <View
          onPress={() => onProfileClick?.(authorId)}
          testID="author-profile"
          aria-label={writer ? `Profile of ${writer}` : 'Profile'}
          style={styles.author}
        >
          {url ? (
            <Image uri={url} resizeMode="cover" style={styles.picture} />
          ) : (
            <Picture name="empty_user_profile" width={30} />
          )}
        </View>
      )}
      <Bubble
        name={name}
        writer={writer}
        text={message}
        gradient={isOwn}
        type={type}
        press={wasReadable ? press : undefined}
        repliedTo={repliedTo}
        repliedMessage={repliedMessage}
        borderStyle={borderStyle}
      />
    </View>
  );
};

export const openProfile = (userId: string) => {
  // The support has no profile.
  if (userId && userId !== 'support') push('UserProfile', { user_id: userId });
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  own: { justifyContent: 'flex-end' },
  inset: { paddingLeft: 40 },
  author: { width: 40 },
  // Plainer than the kit's: a chat has thousands of them.
  picture: { width: 30, height: 30, overflow: 'hidden', borderRadius: 15, backgroundColor: Colors.DARK_GREY },
});
