import { useState } from 'react';
import { Animated, Platform } from 'react-native';
import type { Venue } from '@/domain/records';
import { go } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { favouriteVenue } from '@/store/actions/favourites';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { Colors, View } from '@/ui/UiKit';

interface FavouriteHeartProps {
  venue: Venue;
  testID?: string;
  /** Colour of the disc that the heart lies on. */
  ground?: string;
  /** Tells the analytics nothing. */
  silent?: boolean;
}

/** Fills at once, and empties again when the backend refuses. */
export const FavouriteHeart = ({
  venue,
  testID = `favourite ${venue.venue.name}`,
  ground = 'rgba(12, 12, 13, 0.55)',
  silent = false,
}: FavouriteHeartProps) => {
  const dispatch = useAppDispatch();
  const isFavourite = useAppSelector(({ userReducer: { user_fav_venues }, loginReducer: { user } }) =>
    user_fav_venues
      ? user_fav_venues.some((favourite) => favourite.venue._id === venue._id)
      : Boolean(user.fav_venues?.includes(venue._id)),
  );
  const isGuest = useAppSelector(({ loginReducer }) => !loginReducer.token);
  const [wanted, setWanted] = useState<boolean>();
  const [size] = useState(() => new Animated.Value(1));
  const isFilled = wanted ?? isFavourite;

  const toggle = async () => {
    if (isGuest) return go('MobileNumber');
    if (wanted !== undefined) return;
    setWanted(!isFavourite);
    size.setValue(0.6);
    Animated.spring(size, { toValue: 1, friction: 3, useNativeDriver: Platform.OS !== 'web' }).start();
    if (!silent) report();
    const answer = await dispatch(favouriteVenue(venue._id, !isFavourite));
    setWanted(undefined);
    if (!answer.ok) say(answer.message);
  };
  const report = () =>
    dispatch(
      storeMixPanelEvent(`Venue - Favourite ${isFavourite ? 'Removed' : 'Added'}`, {
        'Venue Name': venue.venue.name,
        Sport: venue.type,
        Area: venue.venue.area,
      }),
    );

  return (
    <View
      onPress={toggle}
      testID={testID}
      aria-pressed={isFilled}
      hitSlop={8}
      style={[styles.heart, { backgroundColor: ground }]}
    >
      <Animated.View style={{ transform: [{ scale: size }] }}>
        <Picture
          name={isFilled ? 'heart' : 'heart-outline'}
          width={20}
          tint={isFilled ? Colors.COMPLEMENTARY_COLORS_HEART_RED : '#fff'}
        />
      </Animated.View>
    </View>
  );
};

const styles = {
  heart: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
} as const;
