import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { chosenPlaceName } from '@/features/places/rules';
import { commonFaceBookevent, storeMixPanelEvent } from '@/store/actions/analytics';
import { userConstants, venueConstants } from '@/store/actionTypes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { batch } from '@/store/store';
import { exploreData, getVenuesAroundYouExplore } from './actions/nearby';
import { useOtherSports } from './useOtherSports';

/** Keeps the Venues tab filled for the player's place. */
export const useVenuesAround = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const place = useAppSelector(({ userReducer }) => userReducer);
  const { location, location_loading, new_location_added } = place;
  const explored = useAppSelector(({ venueReducer }) => venueReducer.explored);
  const sport = useAppSelector(({ loginReducer }) => loginReducer.user.fav_sports) ?? [];
  const [isCutShort, setCutShort] = useState(false);
  const isNew = useRef(true);
  /** What the load asks for that is under way, until the player leaves the tab. */
  const asked = useRef<string>(undefined);

  const request = { latLong: location, sport, limit: 5, from: 'explore' as const };
  const question = `${location} ${sport}`;

  const load = async () => {
    setCutShort(false);
    asked.current = question;
    await dispatch(exploreData(request));
    if (asked.current === question) asked.current = undefined;
  };

  const loadMore = async () => {
    setCutShort(false);
    const page = await dispatch(getVenuesAroundYouExplore({ ...request, limit: 15 }));
    if (page && !page.ok) setCutShort(true);
  };

  useOtherSports(
    sport,
    batch(
      { type: userConstants.NEW_LOCATION_ADDED, payload: true },
      { type: venueConstants.LOAD_COLLECTION, payload: true },
    ),
  );

  useEffect(() => {
    if (!isFocused) asked.current = undefined;
    // The place is saved anew at each start, often while its venues load.
    if (asked.current === question) return;
    const hasMoved = new_location_added || String(location) !== String(explored);
    if (!isNew.current && !(isFocused && hasMoved && !location_loading)) return;
    load();
    dispatch(storeMixPanelEvent('Explore Tab Click', { location: chosenPlaceName(place) }));
    if (isNew.current) dispatch(commonFaceBookevent('Page view', { 'Page Name': 'Venues' }));
    isNew.current = false;
  }, [isFocused, location, location_loading, new_location_added, String(sport)]);

  return { load, loadMore, isCutShort };
};
