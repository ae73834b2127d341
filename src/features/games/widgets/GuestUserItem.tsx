import { GuestBadge } from '@/ui/GuestBadge';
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
    <GuestBadge position={index} />
    <View f={1}>
      <Text numberOfLines={1} style={playerItemStyles.handle}>
        {name}
      </Text>
      <Text style={playerItemStyles.name}>Offline player</Text>
      {paid && <Text style={[playerItemStyles.capsule, playerItemStyles.paid]}>Paid</Text>}
    </View>
  </View>
);
