import { ScrollView } from 'react-native';
import type { ShareTarget } from '@/platform/sharing';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface SocialLinkProps {
  handleShare: (target: ShareTarget) => void;
}

/** The ways to hand a link to somebody. */
export const SocialLink = ({ handleShare }: SocialLinkProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {targets.map(({ key, label, picture, size }) => (
      <View key={key} ai="center" onPress={() => handleShare(key)} testID={label}>
        <View center style={styles.circle}>
          <Picture name={picture} width={size} />
        </View>
        <Text style={styles.label}>{label}</Text>
      </View>
    ))}
  </ScrollView>
);

const targets: { key: ShareTarget; label: string; picture: string; size: number }[] = [
  { key: 'WHATSAPP', label: 'WhatsApp', picture: 'share_whatsapp', size: 56 },
  { key: 'SMS', label: 'Message', picture: 'share_sms', size: 56 },
  { key: 'copy_link', label: 'Copy link', picture: 'copy_link', size: 28 },
  { key: 'share', label: 'Share via', picture: 'share_blue', size: 28 },
];

const styles = {
  row: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: 20,
    paddingTop: 32,
    paddingBottom: 8,
    paddingHorizontal: 16,
  },
  circle: { width: 56, height: 56, borderRadius: 28, backgroundColor: Colors.BLACK_CARD_BLACK },
  label: { marginTop: 8, fontSize: 15, lineHeight: 20, color: Colors.WHITE_2_5 },
} as const;
