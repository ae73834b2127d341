import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

type SectionTitleProps = {
  text: string;
  onSeeAll?: () => void;
  testID?: string;
};

export const SectionTitle = ({ text, onSeeAll, testID = `See All ${text}` }: SectionTitleProps) => (
  <View row ai="center" ph={16} h={sectionTitleHeight} pb={16}>
    <Text
      role="heading"
      numberOfLines={1}
      f={1}
      c={Colors.WHITE_WHITE_1}
      style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
    >
      {text}
    </Text>
    {onSeeAll && (
      <View onPress={onSeeAll} testID={testID} aria-label={`See All ${text}`} hitSlop={12} pl={16}>
        <Text c={Colors.BLUE_BLUE_1} style={Typo.C_3_SEE_ALL_NEXA_BOLD_14_1}>
          See All
        </Text>
      </View>
    )}
  </View>
);

export const sectionTitleHeight = 46;
