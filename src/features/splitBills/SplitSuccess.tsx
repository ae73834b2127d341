import { replace, useParams } from '@/platform/navigation';
import { Celebration } from '@/ui/Celebration';

/** The bill is split. What is still to be paid comes next. */
const SplitSuccess = () => {
  const { gameId } = useParams('SplitSuccess');
  return (
    <Celebration
      heading="Hold On!"
      text="The bill is split."
      stays={2400}
      onEnd={() => replace('PendingPayments', { gameId })}
    />
  );
};

export default SplitSuccess;
