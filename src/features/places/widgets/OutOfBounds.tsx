import { useAppDispatch } from '@/store/hooks';
import { EmptyNote } from '@/ui/EmptyComponent';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { View } from '@/ui/UiKit';
import { changePlace, type PlaceTab } from '../actions';

/** Fills a tab whose player is where nothing is served. */
export const OutOfBounds = ({ from }: { from: PlaceTab }) => {
  const dispatch = useAppDispatch();
  return (
    <View f={1} animate delay={250} ai="center" ph={32} pt={72}>
      <EmptyNote
        icon="out_of_bounds"
        width={220}
        text="Out of bounds!"
        subtext="We are currently not available at this location. We’ll be there soon"
      />
      <View w={220} mt={28}>
        <PrimaryButton text="Pick another place" height={48} onPress={() => dispatch(changePlace(from))} />
      </View>
    </View>
  );
};
