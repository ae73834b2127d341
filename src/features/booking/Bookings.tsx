import { useEffect, useState } from 'react';
import type { Venue } from '@/domain/records';
import { back } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { SlotPicker } from './widgets/SlotPicker';

/** Where the player picks the slots of a venue: of the one that was open when they came. */
const BookingsScreen = () => {
  const open = useAppSelector(({ venueReducer }) => venueReducer.venue);
  const [venue] = useState(open);
  useEffect(() => {
    if (!venue._id) back();
  }, []);
  return venue._id ? <SlotPicker venue={venue as Venue} /> : null;
};

export default BookingsScreen;
