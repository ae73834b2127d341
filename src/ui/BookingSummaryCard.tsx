import type { AnyGame, VenuePlace } from '@/domain/records';
import { takenSpots } from '@/domain/spots';
import { india } from '@/domain/time';
import { useAppSelector } from '@/store/hooks';
import { CartBookingSummary } from './CartBookingSummary';
import { useAsOfNow } from './useNow';

/** A game, or a booking that never became one. */
interface Booking
  extends Partial<Pick<AnyGame, 'name' | 'sport_name' | 'users' | 'offline_users' | 'limit'>> {
  start_time: string;
  end_time?: string;
  venue?: { venue: Pick<VenuePlace, 'name' | 'area' | 'venue_display_picture'> };
}

interface BookingSummaryCardProps {
  /** Without it the card stands for any booking. */
  booking?: Booking;
  onClick?: () => void;
}

/** What a refund or a question to the support is about. */
export const BookingSummaryCard = ({ booking, onClick }: BookingSummaryCardProps) => {
  const handle = useAppSelector(({ loginReducer }) => loginReducer.user.handle);
  const start_time = useAsOfNow((now) => booking?.start_time ?? india(now).startOf('minute').format());
  const { name, end_time, venue, sport_name } = booking ?? {};
  const players = booking && playersOf(booking);
  const times = end_time ? [start_time, end_time] : [start_time];
  return (
    <CartBookingSummary
      name={name || `${handle}'s game`}
      booking_data={{
        booking_date: india(start_time).format(),
        sport_name: players ? sport_name : undefined,
      }}
      timeSelected={times.map((time) => india(time).format('hh:mm a')).join(' - ')}
      venue={venue}
      players={players}
      onPress={onClick}
    />
  );
};

/** Only a game has any. */
const playersOf = ({ users, offline_users, limit }: Booking) =>
  users && limit ? `${takenSpots({ users, offline_users, limit })}/${limit}` : undefined;
