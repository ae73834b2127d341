import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { SportKey } from '@/domain/records';
import { fetchLocationBasedSports } from '@/features/venues/actions/nearby';
import { useOtherSports } from '@/features/venues/useOtherSports';
import { userConstants } from '@/store/actionTypes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Keeps Home's venues those around the player's place, of their favourite sports. */
export const useNearbyVenues = (usualSports: SportKey[] = []) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const place = useAppSelector(({ locationReducer }) => locationReducer.user_lat_lng);
  const favourites = useAppSelector(({ loginReducer }) => loginReducer.user.fav_sports);
  const sport = favourites?.length ? favourites : usualSports;
  const isOutside = useAppSelector(({ gameReducer }) => gameReducer.out_of_bounds);
  const { location_loading, locaiton_changed } = useAppSelector(({ userReducer }) => userReducer);
  const { home_venues, failures } = useAppSelector(({ venueReducer }) => venueReducer);
  const [isRefreshing, setRefreshing] = useState(false);

  const load = () =>
    dispatch(fetchLocationBasedSports({ latLong: place ?? [], sport, limit: 10, from: 'home' }));

  useOtherSports(sport, { type: userConstants.NEW_LOCATION, payload: true });

  const isDue = Boolean(place) && !isOutside && !location_loading && locaiton_changed;
  useEffect(() => {
    // One that failed is tried again when the player comes back to Home.
    if (isFocused && isDue) load();
  }, [isFocused, isDue, place, String(sport)]);

  const refresh = async () => {
    setRefreshing(true);
    await load();
    setRefreshing(false);
  };

  return {
    /** None before the first load for this place has ended well. */
    venues: locaiton_changed ? undefined : home_venues,
    failure: locaiton_changed ? failures.home : '',
    load,
    isRefreshing,
    refresh,
  };
};
