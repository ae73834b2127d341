import { useOwnVenue } from '@/features/venues/useOwnVenue';
import { back, useParams } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, List, View } from '@/ui/UiKit';
import { Rule } from './widgets/Rule';

/** All rules of a venue. */
const ShowmoreRules = () => {
  const { venue } = useOwnVenue(useParams('ShowmoreRules'));
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Venue Rules" onPress={() => back()} />
      <List
        data={venue?.venue_rules}
        renderItem={({ item }) => <Rule text={item} />}
        ccStyle={{ gap: 20, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 100 }}
      />
    </View>
  );
};

export default ShowmoreRules;
