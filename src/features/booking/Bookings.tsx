import { useOwnVenue } from '@/features/venues/useOwnVenue';
import { back, useParams } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, View } from '@/ui/UiKit';
import { useToday } from '@/ui/useToday';
import { SlotPicker } from './widgets/SlotPicker';

/** Where the player picks the slots of a venue. */
const BookingsScreen = () => {
  const { venue, failure, load } = useOwnVenue(useParams('Bookings'));
  // What was free yesterday says nothing, whichever day is picked.
  const today = useToday();
  if (venue) return <SlotPicker key={today} venue={venue} />;
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent onPress={() => back()} />
      {failure ? <LoadFailed message={failure} onRetry={load} /> : <LoadingCover />}
    </View>
  );
};

export default BookingsScreen;
