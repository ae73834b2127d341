import { back } from '@/platform/navigation';
import { Button } from '@/ui/Button';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';
import { ThankYouStars } from './widgets/ThankYouStars';

/** Thanks for a new review. It stands in the place of the form, so any way back leads to the venue. */
const ReviewSuccess = () => (
  <View f={1} ph={16} pb={Math.max(useInsets().bottom, 16) + 12} bg={Colors.BLACK_BG_BLACK}>
    <View f={1} center>
      <ThankYouStars />
      <Text
        role="heading"
        ta="center"
        mt={40}
        c={Colors.WHITE_WHITE_1}
        style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
      >
        Thank you for your review!
      </Text>
      <Text ta="center" mt={12} fs={16} lh={24} c={Colors.WHITE_2_5}>
        Your word makes Zendaro a better place for other players.
      </Text>
    </View>
    <Button text="Close" actionActive w="100%" h={54} onPress={() => back()} />
  </View>
);

export default ReviewSuccess;
