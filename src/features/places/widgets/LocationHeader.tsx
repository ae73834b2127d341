import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { changePlace, openOwnProfile, type PlaceTab } from '../actions';
import { chosenPlaceName } from '../rules';

/** The top of a tab whose content depends on the player's place. What scrolls below it fades out. */
export const LocationHeader = ({ from, isEarlierHome }: { from: PlaceTab; isEarlierHome?: boolean }) => {
  const dispatch = useAppDispatch();
  const place = useAppSelector(({ userReducer }) => userReducer);
  const photo = useAppSelector(({ loginReducer }) => loginReducer.user.profile_picture);
  const top = Math.max(useSafeAreaInsets().top, 12);

  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <StatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      <LinearGradient
        colors={['#0A3FA6', '#0B1B39', Colors.BLACK_BG_BLACK]}
        locations={[0, 0.55, 1]}
        style={StyleSheet.absoluteFill}
      />
      <View row ai="center" jc="space-between">
        <View
          testID="your-location"
          style={styles.place}
          onPress={() => dispatch(changePlace(from, isEarlierHome))}
        >
          <Text style={styles.label}>YOUR LOCATION</Text>
          <View row ai="center">
            <Picture name="location" width={20} />
            <Text numberOfLines={1} style={styles.name}>
              {place.location_loading ? 'Loading... ' : chosenPlaceName(place)}
            </Text>
            <Picture name="chevron-down" width={20} />
          </View>
        </View>
        <View
          testID="user-profile-avatar"
          aria-label="Your profile"
          onPress={() => dispatch(openOwnProfile(from))}
        >
          <CircularImage url={photo} size={40} defaultImage="empty_user_profile" />
        </View>
      </View>
      <LinearGradient
        pointerEvents="none"
        colors={[Colors.BLACK_BG_BLACK, 'rgba(12, 12, 13, 0)']}
        style={styles.fade}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { zIndex: 1, paddingHorizontal: 16, paddingBottom: 12 },
  place: { flexShrink: 1, paddingVertical: 6, paddingRight: 16 },
  label: {
    marginBottom: 3,
    fontFamily: 'Nexa-TextBold',
    fontSize: 11,
    lineHeight: 15,
    letterSpacing: 0.8,
    color: Colors.WHITE_2_5,
  },
  name: {
    flexShrink: 1,
    marginLeft: 4,
    marginRight: 2,
    fontFamily: 'Nexa-Bold',
    fontSize: 19,
    lineHeight: 26,
    color: Colors.WHITE_WHITE_1,
  },
  fade: { position: 'absolute', top: '100%', left: 0, right: 0, height: 20 },
});
