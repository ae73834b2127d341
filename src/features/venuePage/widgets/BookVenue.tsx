import { useState } from 'react';
import type { Venue } from '@/domain/records';
import { customCleverTapEvent } from '@/platform/analytics';
import { go, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { commonFaceBookevent } from '@/store/actions/analytics';
import { fetchUserPaidState } from '@/store/actions/refunds';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { Deferred } from '@/store/store';
import { ModalComponent } from '@/ui/ModalComponent';
import { placeOf, venueEvent } from '../events';
import { VenueBookButton } from './VenueBookButton';

interface BookVenueProps {
  venue: Venue;
  /** Runs just before the slots of the open venue are shown. */
  onOpen: () => void;
}

/** The way to the venue's slots, for players who have paid for their earlier games. */
export const BookVenue = ({ venue, onOpen }: BookVenueProps) => {
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(({ loginReducer }) => !loginReducer.token);
  const [isChecking, setChecking] = useState(false);
  const [hasDues, setDues] = useState(false);

  const book = async () => {
    if (isGuest) return go('MobileNumber');
    const isStillOpen = thisScreen();
    setChecking(true);
    const answer = await dispatch(fetchUserPaidState());
    setChecking(false);
    if (!isStillOpen()) return;
    if (!answer.ok) return say(answer.message);
    if (!answer.data) return setDues(true);
    onOpen();
    go('Bookings');
    dispatch(reportBooking(venue));
  };

  const close = () => setDues(false);

  return (
    <>
      <VenueBookButton sport={venue.type} onPress={book} isLoading={isChecking} testID="hostagame-button" />
      <ModalComponent
        valid={hasDues}
        heading="Clear pending payments!"
        body_1="Payments from your previous games are still pending."
        body_2="Please clear the dues to continue hosting and joining on Zendaro."
        button_text_2="Ok"
        continue={close}
        onBackPress={close}
      />
    </>
  );
};

const reportBooking =
  (venue: Venue): Deferred =>
  (dispatch) => {
    const { name, area } = venue.venue;
    customCleverTapEvent('Venue - Host a Game', {
      'Venue Name': name,
      'Venue Sport': venue.type,
      'Venue Area': area,
      'Venue ID': venue._id,
    });
    dispatch(venueEvent('Venue - Host a Game', venue));
    dispatch(commonFaceBookevent('Slot Picker', placeOf(venue)));
  };
