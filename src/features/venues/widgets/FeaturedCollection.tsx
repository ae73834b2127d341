import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView } from 'react-native';
import type { Venue, VenueCollection } from '@/domain/records';
import { SectionTitle } from '@/ui/SectionTitle';
import { Colors, Image, View } from '@/ui/UiKit';

type FeaturedCollectionProps = {
  collection: VenueCollection;
  onPress: (venue: Venue, index: number) => void;
  onSeeAll: () => void;
};

/** The collection that the backend puts first, as banners to swipe through. */
export const FeaturedCollection = ({ collection, onPress, onSeeAll }: FeaturedCollectionProps) => {
  const [current, setCurrent] = useState(0);
  const { name, venues } = collection;

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // Under another screen the browser gives it no width, and it seems to be back at the first banner.
    if (layoutMeasurement.width === 0) return;
    // The last banner never reaches the left edge.
    const isAtEnd = contentOffset.x + layoutMeasurement.width >= contentSize.width - 8;
    setCurrent(isAtEnd ? venues.length - 1 : Math.round(contentOffset.x / pitch));
  };

  return (
    <View>
      <SectionTitle text={name} onSeeAll={onSeeAll} testID="featured-collection-seell" />
      <ScrollView
        horizontal
        onScroll={follow}
        scrollEventThrottle={32}
        snapToInterval={pitch}
        decelerationRate={0.91}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.banners}
      >
        {venues.map(({ venue_id: venue, venue_ad }, index) => (
          <View
            key={venue._id}
            onPress={() => onPress(venue, index)}
            testID={`featured-collection-${venue.venue.name}-${venue.venue.area}`}
            // A venue may have a banner for each of its sports.
            aria-label={`${venue.venue.name}, ${venue.venue.area}, ${venue.type}`}
            style={styles.banner}
          >
            <Image uri={venue_ad?.image ?? ''} resizeMode="cover" style={styles.picture} />
          </View>
        ))}
      </ScrollView>
      <View row style={styles.dots}>
        {venues.map(({ venue_id }, index) =>
          index === current ? (
            <LinearGradient
              key={venue_id._id}
              colors={[Colors.BLUE_BLUE_1, Colors.BLUE_BLUE_2]}
              style={[styles.dot, styles.currentDot]}
            />
          ) : (
            <View key={venue_id._id} style={styles.dot} />
          ),
        )}
      </View>
    </View>
  );
};

const width = 313;
const gap = 16;
const pitch = width + gap;

const styles = {
  banners: { paddingHorizontal: 16, gap },
  banner: { width, height: 195, borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.DARK_GREY },
  picture: { width, height: 195 },
  dots: { height: 4, marginTop: 16, justifyContent: 'center', gap: 6 },
  dot: { width: 10, height: 4, borderRadius: 2, backgroundColor: Colors.BUTTON_BUTTON_GREY },
  currentDot: { width: 20 },
} as const;
