import { inRs } from '@/domain/money';
import type { PendingPlayerDue } from '@/domain/records';
import { CircularImage } from '@/ui/CircularImage';
import { GuestBadge } from '@/ui/GuestBadge';
import { playerItemStyles } from '@/ui/PlayerItem';
import { Colors, Text, View } from '@/ui/UiKit';

/** A player or a guest with their share. */
export const PlayerDue = ({ due, position }: { due: PendingPlayerDue; position: number }) => {
  const { handle, name } = { ...due, ...due.userDetails };
  return (
    <View accessible row ai="center" style={{ gap: 14 }}>
      {due.guestId ? (
        <GuestBadge position={position} />
      ) : (
        <CircularImage url={due.profile_picture} size={44} defaultImage="empty_user_profile" />
      )}
      <View f={1}>
        <Text numberOfLines={1} style={playerItemStyles.handle}>
          {handle || name}
        </Text>
        {handle && name ? (
          <Text numberOfLines={1} style={playerItemStyles.name}>
            {name}
          </Text>
        ) : null}
      </View>
      <Text numberOfLines={1} c={Colors.WHITE_WHITE_1} style={amount}>
        {inRs(due.amount)}
      </Text>
    </View>
  );
};

const amount = { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22 };
