import { usePlace } from '@/features/places/usePlace';
import { useSessionStart } from './useSessionStart';
import { HomeContent } from './widgets/HomeContent';
import { HomeFrame } from './widgets/HomeFrame';

/** The first tab: where the player is, and the ways into the app from there. */
const HomeScreen = () => {
  useSessionStart();
  return (
    <HomeFrame place={usePlace()}>
      <HomeContent />
    </HomeFrame>
  );
};

export default HomeScreen;
