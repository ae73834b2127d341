import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface KnowMoreProps {
  title?: string;
  onClick: () => void;
}

/** A note with the way to the whole story. */
export const KnowMore = ({ title = '', onClick }: KnowMoreProps) => (
  <View onPress={onClick} testID="Know more" mv={24} style={styles.box}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    <View row ai="center" style={styles.link}>
      <Text style={styles.more}>Know more</Text>
      <Picture name="chevron-right" width={18} tint={Colors.BLUE_BLUE_1} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: { padding: 16, gap: 12, borderWidth: 1, borderColor: '#2E3336', borderRadius: 8 },
  title: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_2_5 },
  link: { gap: 4 },
  more: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: Colors.BLUE_BLUE_1 },
});
