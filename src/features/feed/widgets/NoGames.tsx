import { StyleSheet } from 'react-native';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

/** Stands for the public games while there are none around. */
export const NoGames = () => (
  <View h={noGamesHeight} center style={styles.card}>
    <Text role="heading" ta="center" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
      No games to join!
    </Text>
    <Text ta="center" mt={10} c={Colors.WHITE_2_5} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
      This wont be empty for long. Follow friends & join clubs to start seeing games.
    </Text>
  </View>
);

export const noGamesHeight = 168;

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderColor: Colors.CARD_BORDER,
    borderRadius: 18,
    backgroundColor: '#121315',
  },
});
