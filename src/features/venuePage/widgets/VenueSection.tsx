import type { ReactNode } from 'react';
import { LineComponent } from '@/ui/LineComponent';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface VenueSectionProps {
  heading?: string;
  onSeeAll?: () => void;
  /** For strips, which run off both edges of the screen. */
  wide?: boolean;
  children?: ReactNode;
}

const margin = 16;

/** A block of the venue's page, with a line that parts it from the one above. */
export const VenueSection = ({ heading, onSeeAll, wide, children }: VenueSectionProps) => (
  <View ph={margin}>
    <LineComponent />
    <View pv={28} style={{ gap: 20 }}>
      {heading && (
        <View row ai="center" jc="space-between">
          <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
            {heading}
          </Text>
          {onSeeAll && (
            <View onPress={onSeeAll} testID="See All" hitSlop={12}>
              <Text c={Colors.BLUE_BLUE_1} style={Typo.C_3_SEE_ALL_NEXA_BOLD_14_1}>
                See All
              </Text>
            </View>
          )}
        </View>
      )}
      <View mh={wide && -margin}>{children}</View>
    </View>
  </View>
);
