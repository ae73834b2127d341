import { useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import type { Venue } from '@/domain/records';
import { go } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { favouriteVenue } from '@/store/actions/favourites';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';
import { type HeartAnimation, heartBreakAnimation, heartFillAnimation, heartSize } from './heartAnimations';

interface FavouriteHeartProps {
  venue: Venue;
  testID?: string;
  /** Colour of the disc that the heart lies on. */
  ground?: string;
  /** Tells the analytics nothing. */
  silent?: boolean;
}

/** Fills or breaks at once, and is as it was when the backend refuses. */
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
  const [animation, setAnimation] = useState<{ draw: HeartAnimation }>();
  const [time] = useState(() => new Animated.Value(0));
  const isFilled = wanted ?? isFavourite;

  const toggle = async () => {
    if (isGuest) return go('MobileNumber');
    if (wanted !== undefined) return;
    setWanted(!isFavourite);
    play(isFavourite ? heartBreakAnimation : heartFillAnimation);
    if (!silent) report();
    const answer = await dispatch(favouriteVenue(venue._id, !isFavourite));
    setWanted(undefined);
    if (!answer.ok) say(answer.message);
  };
  const play = (draw: HeartAnimation) => {
    setAnimation({ draw });
    time.setValue(0);
    Animated.timing(time, {
      toValue: 1,
      duration: 900,
      easing: Easing.out(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => finished && setAnimation(undefined));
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
      aria-label={`Favourite ${venue.venue.name}`}
      aria-pressed={isFilled}
      hitSlop={8}
      style={[styles.heart, { backgroundColor: ground }]}
    >
      <View>
        <Picture name={isFilled && !animation ? 'heart' : 'heart-outline'} width={heartSize} />
        {animation?.draw(time)}
      </View>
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
