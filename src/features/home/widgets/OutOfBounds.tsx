import { useAppDispatch } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { changePlace, type PlaceTab } from '../actions';

/** Fills a tab whose player is where nothing is served. */
export const OutOfBounds = ({ from }: { from: PlaceTab }) => {
  const dispatch = useAppDispatch();
  return (
    <View f={1} animate delay={250} ai="center" ph={32} pt={72}>
      <Picture name="out_of_bounds" width={220} />
      <Text
        role="heading"
        ta="center"
        mt={28}
        c={Colors.WHITE_WHITE_1}
        style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
      >
        Out of bounds!
      </Text>
      <Text ta="center" mt={10} mb={28} c={Colors.WHITE_2_5} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
        We are currently not available at this location. We’ll be there soon
      </Text>
      <View w={220}>
        <PrimaryButton text="Pick another place" height={48} onPress={() => dispatch(changePlace(from))} />
      </View>
    </View>
  );
};
