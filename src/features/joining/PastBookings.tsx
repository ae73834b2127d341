import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { SwipeTabs } from '@/ui/SwipeTabs';
import { Colors, View } from '@/ui/UiKit';
import { pastTabs } from './widgets/pastTabs';

/** The player's games that are over or were cancelled, out of the settings. */
const PastBookings = () => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading="Past Bookings" onPress={() => back()} />
    <SwipeTabs wide tabs={tabs} />
  </View>
);

export default PastBookings;

const tabs = pastTabs('Games you leave or cancel will show up here.', true);
