import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { push } from '@/platform/navigation';
import { FaceStack } from '@/ui/FaceStack';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAlerts } from '../alertInfo';
import { askersInShort } from '../rules';

/** Above the alerts, for as long as somebody asks to follow the player. */
export const FollowRequestsCard = () => {
  const requests = useAlerts().page?.followRequests ?? [];
  if (requests.length === 0) return null;
  return (
    <View animate>
      <View onPress={() => push('FollowRequests')} testID="follow-requests" style={styles.card}>
        <LinearGradient colors={['#131F35', '#101B2F']} style={StyleSheet.absoluteFill} />
        <View f={1}>
          <View row ai="center" mb={4} style={styles.heading}>
            <Text ff="Nexa-Bold" fs={16} lh={24} c={Colors.WHITE_WHITE_1}>
              Follow requests
            </Text>
            <Picture name="front-button-white" width={14} />
          </View>
          <Text numberOfLines={2} fs={15} lh={21} c={Colors.WHITE_WHITE_2}>
            {askersInShort(requests)}
          </Text>
        </View>
        <FaceStack
          pictures={requests.map(({ profile_picture }) => profile_picture)}
          size={32}
          overlap={8}
          ring={2.5}
          ground="#121E33"
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 80,
    marginHorizontal: 16,
    marginBottom: 40,
    paddingHorizontal: 20,
    paddingVertical: 20,
    gap: 12,
    borderRadius: 8,
    overflow: 'hidden',
  },
  heading: { gap: 8 },
});
