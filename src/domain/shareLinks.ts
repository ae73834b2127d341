import { pathId } from './ids';
import type { Game } from './records';
import { settings } from './settings';
import { india } from './time';

type Origins = Record<'backendOrigin' | 'socketOrigin', string>;

/** Where shared links lead: to the public host as soon as either origin is the real one. */
export const shareUrl = ({ backendOrigin, socketOrigin }: Origins = settings): string =>
  backendOrigin === settings.productionBackendOrigin || socketOrigin === settings.productionSocketOrigin
    ? settings.productionShareHost
    : settings.stagingShareHost;

export const venueLink = (sport: string, venueId: string) =>
  `${shareUrl()}/venue/${sport}/${pathId(venueId)}`;

export const clubLink = (clubId: string, channelId: string) =>
  `${shareUrl()}/club/${pathId(clubId)}/${pathId(channelId)}`;

export const playerLink = (userId: string) => `${shareUrl()}/player/${pathId(userId)}`;

export const gameUrl = (gameId: string) => `${shareUrl()}/game/${pathId(gameId)}`;

type SharedGame = Pick<Game, '_id' | 'sport_name' | 'start_time' | 'end_time'> & {
  host: { handle: string }[];
  venue: { venue: { name: string; area: string } };
};

/** The text that invites to a game, with a link to it and one to the support chat. */
export const gameLink = ({ _id, host, sport_name, start_time, end_time, venue }: SharedGame): string => {
  const start = india(start_time);
  const when = `${start.format('Do MMM')} from ${start.format('h:mm a')} - ${india(end_time).format('h:mm a')}`;
  const where = `${venue.venue.name}, ${venue.venue.area}`;
  const chat = `${settings.clickToChat}/91${settings.supportNumber}`;
  return [
    `Join ${host[0]?.handle}’s ${sport_name} game happening on ${when} at ${where}.`,
    '',
    'Click here to join via Zendaro:',
    gameUrl(_id),
    '',
    'Click here to join via Whatsapp:',
    `${chat}?text=Hit+the+send+icon+to+join+this+game+(${pathId(_id)}).+`,
  ].join('\n');
};
