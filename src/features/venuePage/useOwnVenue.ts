import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { Routes } from '@/domain/routes';
import { getVenueInfo, showVenue } from '@/features/venues/actions/venuePage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { rateVenue } from '@/store/rateVenue';
import type { OpenVenue, VenueState } from '@/store/slices/venue';

/**
 * What the page of one venue shows. The store has room for one open venue only, so each page keeps its own, and
 * whichever is in front puts it into the store, where the screens that it opens read it.
 */
export const useOwnVenue = ({ venue_id: _id, sport: type }: Routes['VenueScreen']) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const held = useAppSelector(({ venueReducer }) => openVenue(venueReducer, _id), shallowEqual);
  const failure = useAppSelector(({ venueReducer: { venue_id, isLoading, failures } }) =>
    venue_id === _id && !isLoading ? failures.venue : undefined,
  );
  const [last, setLast] = useState(held);
  const rated = useAppSelector(({ venueReducer }) => venueReducer.rated);
  const [lastRated, setLastRated] = useState(rated);
  if (rated && rated !== lastRated) {
    setLastRated(rated);
    setLast(last && rateVenue(last, rated));
  }
  if (held && held !== last) setLast(held);
  const page = held ?? last;

  const claim = () => dispatch(showVenue({ _id, type }, page));
  useEffect(() => {
    if (isFocused) claim();
  }, [isFocused]);

  return {
    page,
    /** Why there is nothing to show. */
    failure: page ? undefined : failure,
    retry: () => dispatch(getVenueInfo({ _id, type }, { open: false })),
    claim,
  };
};

const openVenue = (state: VenueState, id: string): OpenVenue | undefined => {
  const { venue, close_by_venues, public_venue_games, reviews, allow_to_review, edit_review } = state;
  if (venue._id !== id) return;
  return { venue, close_by_venues, public_venue_games, reviews, allow_to_review, edit_review };
};
