import { useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { usePlace } from './usePlace';
import { useSessionStart } from './useSessionStart';
import { HomeContent } from './widgets/HomeContent';
import { LnadingShimmer } from './widgets/LnadingShimmer';
import { LocationHeader } from './widgets/LocationHeader';
import { OutOfBounds } from './widgets/OutOfBounds';

/** The first tab: where the player is, and the ways into the app from there. */
const HomeScreen = () => {
  const { isKnown, failure, retry } = usePlace();
  const isOutside = useAppSelector(({ gameReducer }) => gameReducer.out_of_bounds);
  useSessionStart();

  const content = () => {
    if (failure) return <LoadFailed message={failure} onRetry={retry} />;
    if (!isKnown) return <LnadingShimmer />;
    return isOutside ? <OutOfBounds from="Home" /> : <HomeContent />;
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <LocationHeader from="Home" />
      {content()}
    </View>
  );
};

export default HomeScreen;
