import { Colors, Text, Typo, View } from '@/ui/UiKit';

/** Nobody was found under this name. */
export const EmptyRequest = ({ text }: { text: string }) => (
  <View center h={400} ph={16}>
    <Text ta="center" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
      {`Coudn't find "${text}"`}
    </Text>
    <Text
      numberOfLines={2}
      ta="center"
      mt={10}
      c={Colors.WHITE_WHITE_3}
      style={[Typo.BODY_NEXA_TEXT_REGULAR_16, { width: '75%' }]}
    >
      Try searching again using a different spelling or keyword
    </Text>
  </View>
);
