import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

/** In place of a game that is over, called off or gone. */
export const GameInvalidView = () => (
  <View f={1}>
    <View animate delay={180} f={1} center ph={40} pb={96}>
      <Picture name="invalid_game" width={96} />
      <Text role="heading" c={Colors.WHITE_WHITE_1} mt={28} mb={12} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
        Game invalid
      </Text>
      <Text ta="center" fs={16} lh={24} c={Colors.WHITE_2_5}>
        This game is no longer available for you to join.
      </Text>
    </View>
  </View>
);
