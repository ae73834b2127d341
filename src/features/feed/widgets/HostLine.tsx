import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { GamePlayer } from '@/domain/records';
import { push } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface HostLineProps {
  /** None once they have left. */
  host?: GamePlayer;
  /** Marks an invite that the player has not seen yet. */
  isUnread?: boolean;
  /** At the right end. */
  children?: ReactNode;
}

/** Above a game's card: who hosts it, and the way to their profile. */
export const HostLine = ({ host, isUnread = false, children }: HostLineProps) => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  if (!host) return <View h={42} mb={12} />;
  const { _id, handle, name, profile_picture, super_host } = host;

  const open = () => {
    if (_id === userId) return push('ProfilePage');
    push('UserProfile', { user_id: _id });
    const player = { 'Other User Handle': handle, 'Other User Name': name };
    dispatch(storeMixPanelEvent('Other Vesk ID', { ...player, From: 'Lumo' }));
  };

  return (
    <View row ai="center" h={42} mb={12} style={{ gap: 10 }} onPress={open} testID={`host ${handle}`}>
      {isUnread && <View testID="unread" role="img" aria-label="New" style={styles.unread} />}
      <CircularImage url={profile_picture} size={42} defaultImage="empty_user_profile" />
      <View f={1}>
        <Text numberOfLines={1} says={`Hosted by ${handle}`} style={styles.host}>
          {handle.toLowerCase()}
        </Text>
        {super_host && (
          <View row ai="center" style={{ gap: 4 }}>
            <Picture name="super_host" width={16} />
            <Text style={styles.superHost}>Super Host</Text>
          </View>
        )}
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  unread: { width: 12, height: 12, borderRadius: 6, backgroundColor: '#EC5D69' },
  host: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  superHost: { fontFamily: 'Nexa-TextRegular', fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_3 },
});
