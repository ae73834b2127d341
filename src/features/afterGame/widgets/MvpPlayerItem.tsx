import type { ReactNode } from 'react';
import { CircularImage } from '@/ui/CircularImage';
import { Colors, Text, View } from '@/ui/UiKit';
import type { ViewProps } from '@/ui/View';

interface MvpPlayerItemProps extends Pick<ViewProps, 'onPress' | 'role' | 'aria-checked' | 'testID'> {
  imageUrl?: string;
  /** The handle. */
  nickName?: string;
  name?: string;
  /** Before the photo. */
  left?: ReactNode;
  /** After the names, and pressed with them. */
  right?: ReactNode;
  /** Of the photo. */
  onProfilePress?: () => void;
}

/** A player in the vote for the best one. */
export const MvpPlayerItem = ({
  imageUrl = '',
  nickName = '',
  name = '',
  left,
  right,
  onProfilePress,
  ...names
}: MvpPlayerItemProps) => (
  <View row f={1} ai="center" style={{ gap: 14 }}>
    {left}
    <View
      onPress={onProfilePress}
      testID={`avatar-${nickName}`}
      aria-label={onProfilePress && `Profile of ${nickName}`}
    >
      <CircularImage url={imageUrl} size={56} defaultImage="empty_user_profile" />
    </View>
    <View row f={1} ai="center" minh={56} style={{ gap: 12 }} {...names}>
      <View f={1}>
        <Text numberOfLines={1} ff="Nexa-Bold" fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
          {nickName}
        </Text>
        <Text numberOfLines={1} fs={15} lh={20} c={Colors.WHITE_WHITE_3}>
          {name}
        </Text>
      </View>
      {right}
    </View>
  </View>
);
