import { back } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, List, View } from '@/ui/UiKit';
import { Rule } from './widgets/Rule';

/** All rules of the open venue. */
const ShowmoreRules = () => {
  const { venue } = useAppSelector((state) => state.venueReducer);
  const rules = venue._id ? venue.venue_rules : [];
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Venue Rules" onPress={() => back()} />
      <List
        data={rules}
        renderItem={({ item }) => <Rule text={item} />}
        ccStyle={{ gap: 20, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 100 }}
      />
    </View>
  );
};

export default ShowmoreRules;
