import type { ReactNode } from 'react';
import { push } from '@/platform/navigation';
import { CircularImage } from './CircularImage';
import { playerItemStyles } from './PlayerItem';
import { Text } from './Text';
import { View } from './View';

interface PlayerRequestItemProps {
  imageUrl?: string;
  nickName?: string;
  name?: string;
  /** The player's id. */
  id?: string;
  /** Taps don't open the profile. */
  disable?: boolean;
  mb?: number;
  /** The buttons that answer the request. */
  children?: ReactNode;
}

export const PlayerRequestItem = ({
  imageUrl = '',
  nickName = '',
  name = '',
  id = '',
  disable = false,
  mb = 56,
  children,
}: PlayerRequestItemProps) => {
  const open = disable ? undefined : () => push('UserProfile', { user_id: id });
  return (
    <View row mb={mb} style={playerItemStyles.row}>
      <View isEcho onPress={open} ao={1} testID={`avatar-${nickName}`}>
        <CircularImage url={imageUrl} size={44} defaultImage="empty_user_profile" />
      </View>
      <View f={1}>
        <View onPress={open} ao={1} testID={`player-${nickName}`}>
          <Text numberOfLines={1} style={playerItemStyles.handle}>
            {nickName}
          </Text>
          <Text numberOfLines={1} style={playerItemStyles.name}>
            {name}
          </Text>
        </View>
        <View mt={20}>{children}</View>
      </View>
    </View>
  );
};
