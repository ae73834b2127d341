import { isOriginalHost, leaveBy } from '@/domain/games';
import { isWithinFeePeriod, leavingCard, type Viewed } from '@/features/games/rules';
import { countdown } from '../countdown';
import { CancelCard } from './CancelCard';

/** How long the viewer can leave the game, or cancel it, without a fee. */
export const CancelationSection = ({ viewed }: { viewed: Viewed }) => {
  const card = leavingCard(viewed);
  const { game, userId, now } = viewed;
  const hosts = isOriginalHost(game, userId);
  const deadline = leaveBy(game, userId);
  const day = deadline.format('DD MMM, hh:mm a');
  switch (card) {
    case 'countdown':
      return (
        <CancelCard
          title={`Safe to ${hosts ? 'cancel' : 'leave'} within`}
          time={countdown(deadline.valueOf() - now.getTime())}
          note={
            hosts
              ? `Cancel by ${day} to avoid being charged a cancellation fee.`
              : `Leave by ${day} to avail a refund of your share.`
          }
        />
      );
    case 'expired':
      return (
        <CancelCard
          isOver
          title="Safe cancellation has expired!"
          note={
            hosts
              ? 'Cancellation fee will be charged if you cancel this booking.'
              : 'If you leave you will be charged a cancellation fee.'
          }
        />
      );
    case 'free':
      return (
        <CancelCard
          title="Game is safe to leave"
          note={`Until the host books the slot, you may leave at any time and avail a refund.${
            isWithinFeePeriod(viewed)
              ? ' If you leave after the slot is booked, you will be charged a cancellation fee.'
              : ''
          }`}
        />
      );
    default:
      return null;
  }
};
