import { useEffect } from 'react';
import type { OfVenue } from '@/domain/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { OwnVenue } from '@/store/slices/venue';
import { getVenueInfo } from './actions/venuePage';

const nothing: OwnVenue = {};

/**
 * The venue that a screen was opened for, with what belongs to it, whatever other venue a tap or a link has opened
 * meanwhile. It is loaded if nobody has tried yet.
 */
export const useOwnVenue = ({ venue_id, sport }: OfVenue) => {
  const dispatch = useAppDispatch();
  const own = useAppSelector(({ venueReducer }) => venueReducer.pages[venue_id]) ?? nothing;
  const load = () => dispatch(getVenueInfo({ _id: venue_id, type: sport }, { open: false }));

  useEffect(() => {
    if (!own.venue && !own.isLoading && !own.failure) load();
  }, [venue_id]);

  return { ...own, load };
};
