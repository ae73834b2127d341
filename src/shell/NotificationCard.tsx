import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { PanResponder, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PushNotification } from '@/domain/records';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { SaidAloud } from '@/ui/SaidAloud';
import { SlideFromTop } from '@/ui/SlideFromTop';
import { Colors, Text, View } from '@/ui/UiKit';

interface NotificationCardProps {
  push: Partial<PushNotification>;
  onPress: () => void;
  onSwipeUp: () => void;
}

/** A push as it lies over the screen. */
export const NotificationCard = ({
  push: { title = 'Zendaro', message = '', data = {} },
  onPress,
  onSwipeUp,
}: NotificationCardProps) => {
  const [swipe] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dy }) => {
        if (dy < -swipeLength) onSwipeUp();
        return false;
      },
    }),
  );
  const [, sender, rest] = /^([^:]*:)(.*)$/s.exec(message) ?? [undefined, '', message];

  return (
    <SlideFromTop
      duration={600}
      stay={0}
      pointerEvents="box-none"
      role="alert"
      style={[styles.place, { paddingTop: Math.max(useSafeAreaInsets().top, 46) }]}
      {...swipe.panHandlers}
    >
      <SaidAloud words={`${title}. ${message}`} />
      <Pressable testID="notification" role="button" aria-label={`${title}. ${message}`} onPress={onPress}>
        <LinearGradient colors={['#36383C', '#202123']} style={styles.card}>
          {data.profile_picture ? (
            <CircularImage url={data.profile_picture} size={pictureSize} />
          ) : (
            <Picture name={icons[data.notif_type ?? ''] ?? 'notification_logo'} width={pictureSize} />
          )}
          <View f={1}>
            <Text numberOfLines={1} c={Colors.WHITE_WHITE_1} ff="Nexa-Bold" fs={16} lh={22}>
              {title}
            </Text>
            <Text numberOfLines={2} c={Colors.WHITE_WHITE_1} fs={15} lh={20}>
              <Text c={Colors.WHITE_WHITE_1} ff="Nexa-Bold" fs={15} lh={20}>
                {sender}
              </Text>
              {rest}
            </Text>
          </View>
        </LinearGradient>
      </Pressable>
    </SlideFromTop>
  );
};

const pictureSize = 38;

/** A finger that taps moves a little, too. */
const swipeLength = 6;

const icons: Record<string, string | undefined> = {
  solo_chat: 'message_chat_invite',
  game_chat: 'message_chat_invite',
  club_chat: 'message_chat_invite',
  game_invite: 'game_invite_notif',
  game_accepted: 'alert_notif',
  alert: 'alert_notif',
};

const styles = StyleSheet.create({
  // A mouse that pushes it away would else select its words.
  place: {
    position: 'absolute',
    top: 0,
    left: 12,
    right: 12,
    zIndex: 1000,
    elevation: 10,
    userSelect: 'none',
    // A finger in the browser would scroll the page behind it, too.
    ...({ touchAction: 'none' } as object),
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 70,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 16,
  },
});
