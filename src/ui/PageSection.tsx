import type { ReactNode } from 'react';
import { LineComponent } from './LineComponent';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

interface PageSectionProps {
  heading?: string;
  onSeeAll?: () => void;
  /** For strips, which run off both edges of the screen. */
  wide?: boolean;
  /** Nothing is above that a line would have to part it from. */
  isFirst?: boolean;
  children?: ReactNode;
}

const margin = 16;

/** A block of a page, with a line that parts it from the one above. */
export const PageSection = ({ heading, onSeeAll, wide, isFirst, children }: PageSectionProps) => (
  <View ph={margin}>
    {!isFirst && <LineComponent />}
    <View pv={28} style={{ gap: 20 }}>
      {heading && (
        <View row ai="center" jc="space-between">
          <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
            {heading}
          </Text>
          {onSeeAll && (
            <View onPress={onSeeAll} testID="See All" aria-label={`See All ${heading}`} hitSlop={12}>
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
