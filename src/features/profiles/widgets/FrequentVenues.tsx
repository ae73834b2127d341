import { StyleSheet } from 'react-native';
import type { PlayerProfile, Venue } from '@/domain/records';
import { getVenueInfo } from '@/features/venues/actions/venuePage';
import { venueOpened } from '@/features/venues/events';
import { useAppDispatch } from '@/store/hooks';
import { PageSection } from '@/ui/PageSection';
import { Strip } from '@/ui/Strip';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { mostFirst } from '../rules';

const width = 168;

export const FrequentVenues = ({ user }: { user: PlayerProfile }) => {
  const dispatch = useAppDispatch();
  const open = (venue: Venue) => {
    dispatch(getVenueInfo(venue));
    dispatch(
      venueOpened(venue, {
        mixpanel: { From: 'Frequently Played at' },
        cleverTap: { From: 'Vesk ID' },
      }),
    );
  };
  return (
    <PageSection heading="Frequently plays at" wide>
      <Strip
        items={mostFirst(user.frequently_play_at).filter(({ venue }) => venue.status && venue.venue)}
        keyOf={({ venue }) => venue._id}
        itemWidth={width}
        renderItem={({ venue }) => (
          <View w={width} onPress={() => open(venue)} testID={`venue ${venue.venue.name}`}>
            <Image uri={venue.venue.venue_display_picture} resizeMode="cover" style={styles.picture} />
            <Text numberOfLines={1} style={styles.name}>
              {venue.venue.name}
            </Text>
            <Text numberOfLines={1} fs={14} lh={19} c={Colors.WHITE_WHITE_3}>
              {venue.venue.area}
            </Text>
          </View>
        )}
      />
    </PageSection>
  );
};

const styles = StyleSheet.create({
  picture: { width, height: 112, borderRadius: 12, backgroundColor: Colors.DARK_GREY },
  name: { marginTop: 10, fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
});
