import type { Venue } from '@/domain/records';
import { push } from '@/platform/navigation';
import { PageSection } from '@/ui/PageSection';
import { Colors, Text, View } from '@/ui/UiKit';
import { venueRoute } from '../rules';
import { Rule } from './Rule';

const most = 4;

/** The section "Venue Rules": the first few, and the way to all of them. Absent without rules. */
export const VenueRules = ({ venue }: { venue: Venue }) => {
  const { venue_rules = [] } = venue;
  if (venue_rules.length === 0) return null;
  return (
    <PageSection heading="Venue Rules">
      <View style={{ gap: 12 }}>
        {venue_rules.slice(0, most).map((rule, index) => (
          <Rule key={index} text={rule} />
        ))}
      </View>
      {venue_rules.length > most && (
        <View
          as="flex-start"
          pv={12}
          ao={1}
          onPress={() => push('ShowmoreRules', venueRoute(venue))}
          testID="Show More"
        >
          <Text fs={16} lh={22} c={Colors.BLUE_BLUE_1}>
            Show More
          </Text>
        </View>
      )}
    </PageSection>
  );
};
