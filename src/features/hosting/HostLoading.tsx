import { useEffect } from 'react';
import { push, thisScreen, useParams } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { useAppDispatch } from '@/store/hooks';
import { View } from '@/ui/UiKit';
import { resetPage } from '../venues/actions/slots';
import { HostingAnimation } from './widgets/HostingAnimation';

/** Plays while a booking is looked up, and then shows it. */
const HostLoading = () => {
  const { gameId } = useParams('HostLoading');
  const dispatch = useAppDispatch();
  useEffect(() => {
    const isHere = thisScreen();
    dispatch(resetPage());
    wait(2750).then(() => isHere() && push('GameSuccess', { gameId }));
  }, []);
  return (
    <View f={1} center bg="#0C0C0D">
      <HostingAnimation />
    </View>
  );
};

export default HostLoading;
