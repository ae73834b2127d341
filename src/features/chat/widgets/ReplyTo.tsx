import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface ReplyToProps {
  receiver: string;
  message: string;
  cancel?: () => void;
}

/** The message that is being answered. */
export const ReplyTo = ({ receiver, message, cancel }: ReplyToProps) => (
  <View row ai="center" style={styles.strip}>
    <View f={1}>
      <Text numberOfLines={1} fs={14} lh={19} c={Colors.WHITE_WHITE_3}>
        Replying to{' '}
        <Text ff="Nexa-Bold" fs={14} lh={19} c={Colors.WHITE_WHITE_3}>
          {receiver}
        </Text>
      </Text>
      <Text numberOfLines={2} fs={15} lh={20} c={Colors.WHITE_WHITE_1}>
        {message}
      </Text>
    </View>
    <View onPress={() => cancel?.()} testID="cancel-reply" aria-label="Cancel reply" hitSlop={12}>
      <Picture name="close" width={18} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  strip: {
    marginBottom: 8,
    paddingLeft: 12,
    paddingRight: 14,
    paddingVertical: 8,
    gap: 12,
    borderLeftWidth: 3,
    borderLeftColor: Colors.BLUE_BLUE_1,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
});
