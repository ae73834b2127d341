import type { ReactNode } from 'react';
import { LineComponent } from '@/ui/LineComponent';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface VenueSectionProps {
  heading: string;
  children?: ReactNode;
}

/** A block of the venue's page, with a line that parts it from the one above. */
export const VenueSection = ({ heading, children }: VenueSectionProps) => (
  <View ph={16}>
    <LineComponent />
    <Text role="heading" mt={28} mb={20} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
      {heading}
    </Text>
    <View mb={28}>{children}</View>
  </View>
);
