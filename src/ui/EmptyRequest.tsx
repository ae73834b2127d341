import { SaidAloud } from './SaidAloud';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

/** A search for players found nobody. */
export const EmptyRequest = ({ text }: { text: string }) => (
  <View center h={400} ph={36} role="status">
    <SaidAloud words={`Coudn't find "${text}"`} />
    <Text role="heading" ta="center" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
      {`Coudn't find "${text}"`}
    </Text>
    <Text ta="center" mt={12} fs={16} lh={23} c={Colors.WHITE_WHITE_3}>
      Try searching again using a different spelling or keyword
    </Text>
  </View>
);
