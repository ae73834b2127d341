import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { pickRandomColor } from '@/domain/colors';
import { Picture } from '@/ui/Picture';
import { playerItemStyles } from '@/ui/PlayerItem';
import { Text, View } from '@/ui/UiKit';

interface GuestUserItemProps {
  name?: string;
  /** The place among the guests, which gives the colour. */
  index?: number;
  paid?: boolean;
  onPress?: () => void;
}

/** A player without an account, whom the host has brought along. */
export const GuestUserItem = ({ name = '', index = 0, paid = false, onPress }: GuestUserItemProps) => (
  <View row onPress={onPress} ao={1} testID={`guest ${name}`} style={playerItemStyles.row}>
    <LinearGradient colors={pickRandomColor(index)} style={styles.avatar}>
      <Picture name="guest-image-bg" width={26} />
    </LinearGradient>
    <View f={1}>
      <Text numberOfLines={1} style={playerItemStyles.handle}>
        {name}
      </Text>
      <Text style={playerItemStyles.name}>Offline player</Text>
      {paid && <Text style={[playerItemStyles.capsule, playerItemStyles.paid]}>Paid</Text>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  avatar: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
