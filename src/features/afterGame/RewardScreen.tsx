import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, View } from '@/ui/UiKit';

/** Keeps the place of an overview of all rewards. */
const RewardScreen = () => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading="Rewards" onPress={() => back()} />
  </View>
);

export default RewardScreen;
