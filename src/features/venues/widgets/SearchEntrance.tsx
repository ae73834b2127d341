import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

/** Looks like a search box and opens the search. */
export const SearchEntrance = ({ onPress }: { onPress: () => void }) => (
  <View row onPress={onPress} testID="explore-search-box" style={styles.box}>
    <Picture name="search_icon" width={20} />
    <Text ml={10} c={Colors.WHITE_WHITE_3} style={Typo.SUB_NEXA_REGULAR_16}>
      Venues, Lumoies and Clubs
    </Text>
  </View>
);

const styles = {
  box: {
    height: 48,
    marginTop: 10,
    marginHorizontal: 16,
    paddingHorizontal: 18,
    borderRadius: 24,
    alignItems: 'center',
    backgroundColor: '#1C1E21',
  },
} as const;
