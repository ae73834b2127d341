import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { commonFaceBookevent, storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { chosenPlaceName } from '../home/rules';
import { exploreData, getVenuesAroundYouExplore } from './actions/nearby';

/** Keeps the Venues tab filled for the player's place. */
export const useVenuesAround = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const place = useAppSelector(({ userReducer }) => userReducer);
  const { location, location_loading, new_location_added } = place;
  const explored = useAppSelector(({ venueReducer }) => venueReducer.explored);
  const favouriteSports = useAppSelector(({ loginReducer }) => loginReducer.user.fav_sports);
  const [isCutShort, setCutShort] = useState(false);
  const isNew = useRef(true);

  const request = { latLong: location, sport: favouriteSports ?? [], limit: 5, from: 'explore' as const };

  const load = () => {
    setCutShort(false);
    dispatch(exploreData(request));
  };

  const loadMore = async () => {
    setCutShort(false);
    const page = await dispatch(getVenuesAroundYouExplore({ ...request, limit: 15 }));
    if (page && !page.ok) setCutShort(true);
  };

  useEffect(() => {
    const hasMoved = new_location_added || String(location) !== String(explored);
    if (!isNew.current && !(isFocused && hasMoved && !location_loading)) return;
    load();
    dispatch(storeMixPanelEvent('Explore Tab Click', { location: chosenPlaceName(place) }));
    if (isNew.current) dispatch(commonFaceBookevent('Page view', { 'Page Name': 'Venues' }));
    isNew.current = false;
  }, [isFocused, location, location_loading, new_location_added]);

  return { load, loadMore, isCutShort };
};
