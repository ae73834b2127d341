import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

/** Leads to the screen where the host shapes the game. */
export const EditComponent = ({ editGame }: { editGame: () => void }) => (
  <View p={16} onPress={editGame} testID="editGame" style={styles.card}>
    <View row ai="center" style={{ gap: 10 }}>
      <Picture name="Edit_post" width={18} />
      <Text c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
        Customize your game
      </Text>
      <Picture name="front-button-white" width={12} />
    </View>
    <Text mt={8} fs={15} lh={21} c={Colors.WHITE_2_5}>
      Give a unique name and add a description to go with it.
    </Text>
  </View>
);

const styles = { card: { borderWidth: 1, borderColor: Colors.BUTTON_BUTTON_GREY, borderRadius: 14 } };
