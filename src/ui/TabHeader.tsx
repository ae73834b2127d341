import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar, StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { CircularImage } from './CircularImage';
import { atAngle } from './gradient';
import { HeaderFade } from './HeaderFade';
import { Picture } from './Picture';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { useInsets } from './useInsets';
import { View } from './View';

interface TabHeaderProps {
  header: string;
  /** A press on the player's own picture. */
  onPress?: () => void;
  /** "Alerts" has no such button. */
  onClickNewMessage?: () => void;
}

/** The top of the tabs "Messages" and "Alerts". What scrolls below it fades out. */
export const TabHeader = ({ header, onPress, onClickNewMessage }: TabHeaderProps) => {
  const { top } = useInsets();
  const picture = useAppSelector(({ loginReducer }) => loginReducer.user.profile_picture);
  return (
    <View style={styles.header}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <LinearGradient
        colors={['rgba(7, 69, 186, 0.9)', 'rgba(11, 27, 57, 1)', 'rgba(12, 12, 13, 1)']}
        locations={[0, 0.51, 0.7]}
        {...atAngle(174)}
        style={StyleSheet.absoluteFill}
      />
      <View row ai="center" style={[styles.row, { marginTop: Math.max(65, top + 12) }]}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {header}
        </Text>
        {header !== 'Alerts' && (
          <View
            center
            onPress={() => onClickNewMessage?.()}
            testID="new-message"
            aria-label="New message"
            hitSlop={6}
            style={styles.round}
          >
            <Picture name="new_message" width={17} />
          </View>
        )}
        <View onPress={() => onPress?.()} testID="my-profile" aria-label="Your profile" hitSlop={6}>
          <CircularImage url={picture} size={32} defaultImage="empty_user_profile" />
        </View>
      </View>
      <HeaderFade />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { width: '100%', paddingBottom: 14, zIndex: 1 },
  row: { paddingHorizontal: 16, gap: 14 },
  title: { ...Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1, flex: 1, color: Colors.WHITE_WHITE_1 },
  round: { width: 32, height: 32, borderRadius: 16, backgroundColor: '#272A2E' },
});
