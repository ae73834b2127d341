import { india } from '@/domain/time';
import { useAppSelector } from '@/store/hooks';
import { SupportCard } from './SupportCard';

/** What the support is most likely asked about. */
export const RecentBooking = ({ onPress }: { onPress?: () => void }) => {
  const handle = useAppSelector(({ loginReducer }) => loginReducer.user.handle);
  return (
    <SupportCard
      title={`${handle}'s game`}
      lines={[india().format('Do, MMM  •  hh:mm a')]}
      onPress={onPress}
    />
  );
};
