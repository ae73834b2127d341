import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Text, View } from '@/ui/UiKit';

interface NoticeCardProps {
  /** A picture's name. */
  icon: string;
  text: string;
  /** The colour of the frame. */
  frame: string;
  /** Joined under the card. */
  button?: { text: string; color: string; background: string; onPress: () => void };
  children?: ReactNode;
}

/** A card in the middle of a chat that tells how its game stands, and what the player can do about it. */
export const NoticeCard = ({ icon, text, frame, button, children }: NoticeCardProps) => (
  <View style={styles.place}>
    <View row ai="center" style={[styles.card, { borderColor: frame }, button && styles.open]}>
      <Picture name={icon} width={30} />
      <Text style={styles.text}>{text}</Text>
    </View>
    {button && (
      <View
        row
        center
        onPress={button.onPress}
        testID={button.text}
        style={[styles.button, { borderColor: frame, backgroundColor: button.background }]}
      >
        <Text ff="Nexa-Bold" fs={16} lh={22} c={button.color}>
          {button.text}
        </Text>
        <Picture name="white_arrow_icon" width={18} tint={button.color} />
      </View>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  place: { width: '86%', alignSelf: 'center', marginTop: 8, marginBottom: 16 },
  card: { padding: 14, gap: 12, borderWidth: 1, borderRadius: 16 },
  open: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  text: { flex: 1, fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 21, color: '#C7C7C7' },
  button: {
    height: 48,
    gap: 8,
    borderWidth: 1,
    borderTopWidth: 0,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
  },
});
