import { useEffect } from 'react';
import { resetPage } from '@/features/venues/actions/slots';
import { push, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { View } from '@/ui/UiKit';
import { useLeadOn } from '@/ui/useLeadOn';
import { HostingAnimation } from './widgets/HostingAnimation';

/** Plays while a booking is looked up, and then shows it. */
const HostLoading = () => {
  const { gameId } = useParams('HostLoading');
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(resetPage());
  }, []);
  useLeadOn(2750, () => push('GameSuccess', { gameId }));
  return (
    <View f={1} center bg="#0C0C0D">
      <HostingAnimation />
    </View>
  );
};

export default HostLoading;
