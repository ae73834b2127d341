import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Device, Text, View } from '@/ui/UiKit';

interface ClubItemProps {
  name?: string;
  url?: string;
  message?: string;
  time?: string;
  noOfMessages?: number;
  /** Behind the name: the game's sport, or the sign of a club. */
  icon?: string;
  /** What that picture tells. */
  kind?: string;
  isPlayer?: boolean;
  is_deleted?: boolean;
  onPress: () => void;
}

export const rowHeight = 84;

/** A chat with its last message, and how many are unread. */
export const ClubItem = ({
  name = '',
  url,
  message,
  time,
  noOfMessages = 0,
  icon,
  kind,
  isPlayer = false,
  is_deleted = false,
  onPress,
}: ClubItemProps) => (
  <View row ai="center" onPress={onPress} ao={0.9} testID={`chat-${name}`} style={styles.row}>
    <CircularImage
      url={url}
      size={52}
      defaultImage={isPlayer ? 'empty_user_profile' : 'club_empty_profile'}
    />
    <View f={1} style={styles.column}>
      <View row ai="center" style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {icon && <Picture name={icon} width={15} label={kind} />}
        <Text numberOfLines={1} ml="auto" fs={13} lh={18} c={Colors.WHITE_WHITE_3} style={styles.time}>
          {time}
        </Text>
      </View>
      <View row ai="center" style={styles.line}>
        <Text numberOfLines={1} style={[styles.message, noOfMessages > 0 && styles.unread]}>
          {is_deleted ? 'This message has been deleted' : message}
        </Text>
        {noOfMessages > 0 && (
          <View center aria-label={`${noOfMessages} unread`} style={styles.badge}>
            <LinearGradient colors={['#EC5D69', '#A5353E']} style={StyleSheet.absoluteFill} />
            <Text ff="Nexa-ExtraBold" fs={12} lh={16} c={Colors.BLACK_BG_BLACK}>
              {noOfMessages > 99 ? '99+' : noOfMessages}
            </Text>
          </View>
        )}
      </View>
    </View>
  </View>
);

export const ClubItemLoading = () => (
  <View row ai="center" style={styles.row}>
    <ShimmerBlock disc={52} />
    <View style={{ gap: 8 }}>
      <ShimmerBlock w={Device.width * 0.3} h={18} />
      <ShimmerBlock w={Device.width * 0.5} h={18} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { height: rowHeight, paddingHorizontal: 16, gap: 14 },
  column: { gap: 4, minWidth: 0 },
  line: { gap: 7, minHeight: 22 },
  name: {
    flexShrink: 1,
    fontFamily: 'Nexa-Bold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
  // However long the name is.
  time: { flexShrink: 0 },
  message: {
    flex: 1,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 15,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_3,
  },
  unread: { color: Colors.WHITE_WHITE_1 },
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 6,
    overflow: 'hidden',
    borderRadius: 10,
  },
});
