/*
 * Shows the booking button and decides on a press where the player goes. A guest is sent to enter
 * a mobile number; for others the app first asks whether earlier games are paid, then opens the
 * slots or the dialog about dues. The booking events are reported only when the slots open.
 */
import { useState } from 'react';
import type { Venue } from '@/domain/records';
import { customCleverTapEvent } from '@/platform/analytics';
import { go, push, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { commonFaceBookevent } from '@/store/actions/analytics';
import { fetchUserPaidState } from '@/store/actions/refunds';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { Deferred } from '@/store/store';
import { DuesDialog } from '@/ui/DuesDialog';
import { venueEvent, venueProperties } from '../events';
import { venueRoute } from '../rules';
import { VenueBookButton } from './VenueBookButton';

/** The way to the venue's slots, for players who have paid for their earlier games. */
export const BookVenue = ({ venue }: { venue: Venue }) => {
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(({ loginReducer }) => !loginReducer.token);
  const [isChecking, setChecking] = useState(false);
  const [hasDues, setDues] = useState(false);

  const book = async () => {
    if (isGuest) return go('MobileNumber');
    // Taken before the request, because it has to remember the screen of the press. If the player
    // has left by the time the answer comes, nothing may open or pop up elsewhere.
    const isStillOpen = thisScreen();
    setChecking(true);
    const answer = await dispatch(fetchUserPaidState());
    setChecking(false);
    if (!isStillOpen()) return;
    // A failed request shows its message and must not pass for unpaid dues, so it is handled
    // before the data is read.
    if (!answer.ok) return say(answer.message);
    if (!answer.data) return setDues(true);
    push('Bookings', venueRoute(venue));
    dispatch(reportBooking(venue));
  };

  return (
    <>
      <VenueBookButton sport={venue.type} onPress={book} isLoading={isChecking} testID="hostagame-button" />
      <DuesDialog visible={hasDues} onClose={() => setDues(false)} />
    </>
  );
};

const reportBooking =
  (venue: Venue): Deferred =>
  (dispatch) => {
    // The outer record holds sport and id, the inner venue its name and area.
    const { name, area } = venue.venue;
    customCleverTapEvent('Venue - Host a Game', {
      'Venue Name': name,
      'Venue Sport': venue.type,
      'Venue Area': area,
      'Venue ID': venue._id,
    });
    dispatch(venueEvent('Venue - Host a Game', venue));
    dispatch(commonFaceBookevent('Slot Picker', venueProperties(venue)));
  };
