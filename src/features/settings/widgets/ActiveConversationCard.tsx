import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface ActiveConversationCardProps {
  title: string;
  lines?: string[];
  /** Name of a picture. */
  icon?: string;
  /** Something in it is unread. */
  hasDot?: boolean;
  onPress?: () => void;
}

/** A conversation with the support, or what one could be about. */
export const ActiveConversationCard = ({
  title,
  lines = [],
  icon,
  hasDot,
  onPress,
}: ActiveConversationCardProps) => (
  <View row ai="center" onPress={onPress} testID={title} style={styles.card}>
    {icon && <Picture name={icon} width={24} />}
    <View f={1}>
      <Text numberOfLines={1} ff="Nexa-Bold" fs={16} lh={23} c={Colors.WHITE_WHITE_1}>
        {title}
      </Text>
      {lines.map((line) => (
        <Text key={line} numberOfLines={1} fs={15} lh={22} c={Colors.WHITE_WHITE_2}>
          {line}
        </Text>
      ))}
    </View>
    {hasDot && <View style={styles.dot} />}
    <Picture name="front-button-white" width={14} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    minHeight: 63,
    padding: 17,
    gap: 14,
    borderRadius: 8,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#EC5D69' },
});
