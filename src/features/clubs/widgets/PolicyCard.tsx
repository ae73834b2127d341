import { StyleSheet } from 'react-native';
import type { ClubPolicy } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface PolicyCardProps {
  /** What the policy answers. */
  question: string;
  policy: ClubPolicy;
  onPress: () => void;
}

/** Tells a policy, and leads to where it is picked. */
export const PolicyCard = ({ question, policy, onPress }: PolicyCardProps) => (
  <View
    row
    ai="center"
    onPress={onPress}
    aria-label={`${question} ${policyName(policy)}`}
    style={styles.card}
  >
    <Text f={1} fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
      {policyName(policy)}
    </Text>
    <Text style={styles.edit}>Edit</Text>
    <Picture name="right_arrow" width={18} tint={Colors.BLUE_BLUE_1} />
  </View>
);

export const policyName = (policy: ClubPolicy) => (policy === 'all' ? 'All Members' : 'Only Captains');

const styles = StyleSheet.create({
  card: { height: 54, paddingHorizontal: 16, gap: 4, borderRadius: 12, backgroundColor: '#141619' },
  edit: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: Colors.BLUE_BLUE_1 },
});
