import type { Game } from '@/domain/records';
import { india } from '@/domain/time';
import { storeMixPanelEvent } from '@/store/actions/analytics';

type HostingStep = 'Hosting - Customize your game' | 'Hosting - Finish';

export const hostingStep = (step: HostingStep, game: Game) => {
  const clock = (time: string) => india(time).format('hh:mm');
  return storeMixPanelEvent(step, {
    'Venue Name': game.venue.venue.name,
    'Venue Area': game.venue.venue.area,
    Sport: game.sport_name,
    Date: game.booking_date,
    'No. of Courts': game.courts,
    'Picked Time': `${clock(game.start_time)} - ${clock(game.end_time)}`,
    Format: game.venue_type,
    'No. of Players': game.limit,
    'Booking ID': game.booking_id,
    'Game name': game.name,
    'Game ID': game._id,
  });
};

export const playersInvited = ({ name, _id }: Game) =>
  storeMixPanelEvent('Invite Players - Share Sheet', {
    'Game name': name,
    'Game ID': _id,
    From: 'Hosting Flow',
  });
