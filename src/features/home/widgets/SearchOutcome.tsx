import { Colors, Text, Typo, View } from '@/ui/UiKit';

export const NothingFound = ({ text }: { text: string }) => (
  <View ph={16} pt={32}>
    <Text c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
      Couldn’t find “{text}”
    </Text>
    <Text mt={8} c={Colors.WHITE_2_5} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
      Try searching again using a different spelling or keyword.
    </Text>
  </View>
);

/** Whose map the places come from. */
export const PoweredBy = () => (
  <View center pv={24}>
    <Text c={Colors.WHITE_WHITE_3} fs={12} lh={16}>
      Powered by
    </Text>
    <Text mt={2} c={Colors.WHITE_2_5} ff="Nexa-ExtraBold" fs={16} lh={22}>
      MapmyIndia
    </Text>
  </View>
);
