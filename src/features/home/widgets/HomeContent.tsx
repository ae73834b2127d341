import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import type { ReactNode } from 'react';
import { Animated, RefreshControl } from 'react-native';
import type { SportKey } from '@/domain/records';
import { useAppDispatch } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { SearchBar } from '@/ui/SearchBar';
import { SectionTitle } from '@/ui/SectionTitle';
import { Colors, View } from '@/ui/UiKit';
import { useFadeIn } from '@/ui/useFadeIn';
import { enter } from '../actions';
import { useNearbyVenues } from '../useNearbyVenues';
import { EntranceCard } from './EntranceCard';
import { NearbyVenuesStrip } from './NearbyVenuesStrip';
import { WinBig } from './WinBig';

interface HomeContentProps {
  children?: ReactNode;
  /** For who has no favourites. */
  usualSports?: SportKey[];
}

/** The ways into the app, with `children` below the two large ones. */
export const HomeContent = ({ children, usualSports }: HomeContentProps) => {
  const dispatch = useAppDispatch();
  const { venues, failure, load, isRefreshing, refresh } = useNearbyVenues(usualSports);
  const opacity = useFadeIn(120);
  const tabBar = useBottomTabBarHeight();
  return (
    <Animated.ScrollView
      style={{ opacity }}
      contentContainerStyle={{ paddingTop: 20, paddingBottom: tabBar + 24 }}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={Colors.WHITE_WHITE_1} />
      }
    >
      <View mh={16}>
        <SearchBar setFocus={() => dispatch(enter('search'))} testID="explore-search-box" />
      </View>
      <EntranceCard
        title="Join"
        text="Find a group to play with"
        offer="UPTO 50% OFF"
        picture="home_join"
        height={157}
        colors={['#2563D9', '#0E2A66']}
        onPress={() => dispatch(enter('join'))}
      />
      <EntranceCard
        title="Host"
        text="Book a game and gather players"
        picture="home_host"
        height={134}
        colors={['#12836B', '#0A3A3A']}
        onPress={() => dispatch(enter('host'))}
      />
      {children}
      <View mt={36}>
        <SectionTitle
          text="Book a nearby venue"
          testID="See All"
          onSeeAll={() => dispatch(enter('venues'))}
        />
        <NearbyVenuesStrip venues={venues} failure={failure} onRetry={load} />
      </View>
      <WinBig onPress={() => dispatch(enter('rewards'))} />
      <View animate center mt={48}>
        <View style={{ opacity: 0.6 }}>
          <Picture name="live_to_play" width={220} />
        </View>
      </View>
    </Animated.ScrollView>
  );
};
