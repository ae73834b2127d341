import { StyleSheet } from 'react-native';
import { push } from '@/platform/navigation';
import { CircularImage } from '@/ui/CircularImage';
import { View } from '@/ui/UiKit';
import type { Join } from '../rules';
import { Bubble } from './Bubble';

interface MessageProps {
  /** Empty for none. */
  name?: string;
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
  return (
    <View row jc={isOwn ? 'flex-end' : 'flex-start'}>
      {!isOwn && (
        <View w={40}>
          {(borderStyle === 'BOTTOM' || borderStyle === 'NONE') && (
            <View onPress={() => onProfileClick?.(authorId)} testID="author-profile">
              <CircularImage url={url} size={30} defaultImage="empty_user_profile" />
            </View>
          )}
        </View>
      )}
      <View ai={isOwn ? 'flex-end' : 'flex-start'} style={styles.column}>
        <Bubble
          name={name}
          text={message}
          gradient={isOwn}
          type={type}
          press={press}
          repliedTo={repliedTo}
          repliedMessage={repliedMessage}
          borderStyle={borderStyle}
        />
      </View>
    </View>
  );
};

export const openProfile = (userId: string) => {
  // The support has no profile.
  if (userId && userId !== 'support') push('UserProfile', { user_id: userId });
};

const styles = StyleSheet.create({ column: { width: '80%' } });
