import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { FavouriteVenue } from '@/domain/records';
import { AccountField, accountLabel } from '@/features/profiles/widgets/AccountField';
import { FavouriteSports } from '@/features/profiles/widgets/FavouriteSports';
import { back, push } from '@/platform/navigation';
import { userFavouriteVenus } from '@/store/actions/favourites';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { Divider } from '@/ui/Divider';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import { FavouriteVenueRow } from './widgets/FavouriteVenueRow';

/** What only the player sees of their account. */
const Account = () => {
  const dispatch = useAppDispatch();
  const { phone, email } = useUser();
  const venues = useShownFavourites();
  useEffect(() => {
    dispatch(userFavouriteVenus());
  }, []);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Account" onPress={() => back()} />
      <View scroll f={1} cStyle={styles.page}>
        <Text fs={15} lh={21} c={Colors.WHITE_WHITE_3}>
          Personal information wont be part of your public profile
        </Text>
        <AccountField muted label="NUMBER" text={`+91 ${phone}`} testID="numberTextbox" />
        <Divider />
        <AccountField
          label="EMAIL"
          text={email || 'Email ID'}
          muted={!email}
          onPress={() => push('EmailUpdation')}
          testID="emailTextBox"
        />
        <Divider />
        <FavouriteSports />
        {venues.length > 0 && (
          <>
            <Divider />
            <View style={styles.venues}>
              <Text role="heading" style={accountLabel}>
                FAVOURITE VENUES
              </Text>
              {venues.map(({ venue }) => (
                <FavouriteVenueRow key={venue._id} venue={venue} />
              ))}
            </View>
          </>
        )}
      </View>
    </View>
  );
};

/** One that is taken out stays in its place, so that it can be put back. */
const useShownFavourites = (): FavouriteVenue[] => {
  const favourites = useAppSelector(({ userReducer }) => userReducer.user_fav_venues) ?? [];
  const [shown, setShown] = useState(favourites);
  const added = favourites.filter(({ venue }) => !shown.some((each) => each.venue._id === venue._id));
  if (added.length > 0) setShown([...shown, ...added]);
  return shown;
};

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 28, paddingBottom: 100, gap: 28 },
  venues: { gap: 20 },
});

export default Account;
