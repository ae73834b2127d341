import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** How friends hear of a game. Only shown here: there is nothing to share yet. */
export const ShareWays = () => (
  <View row jc="space-between">
    {ways.map(({ label, picture, size }) => (
      <View key={label} ai="center" style={{ gap: 8 }}>
        <View center style={styles.disc}>
          <Picture name={picture} width={size} />
        </View>
        <Text style={styles.label}>{label}</Text>
      </View>
    ))}
  </View>
);

const ways = [
  { label: 'Invite', picture: 'share_blue', size: 24 },
  { label: 'WhatsApp', picture: 'share_whatsapp', size: 50 },
  { label: 'Message', picture: 'share_sms', size: 50 },
  { label: 'Copy link', picture: 'copy_link', size: 24 },
];

const styles = StyleSheet.create({
  disc: { width: 50, height: 50, borderRadius: 25, backgroundColor: Colors.BLACK_CARD_BLACK },
  label: { fontSize: 14, lineHeight: 20, color: Colors.WHITE_2_5 },
});
