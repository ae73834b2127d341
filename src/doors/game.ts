import { isAmong } from '@/domain/games';
import type { AnyGame, Game } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { close, type OpenScreen, push, pushAnew, replace } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';

type Opened = Routes['GameInfo'];
type How = Omit<Opened, 'channel'>;

const pageOf = (params: Opened) => ({ screen: 'GameInfo', params }) as const;

/** Opens the page of a game for those who are in it, by its chat. What is known of the game shows at once. */
export const openGameChannel = (channel: Opened['channel'], how: How = {}) =>
  push('GameInfoScreen', pageOf({ ...how, channel }));

/** The same for a push: if the page is on top already, it starts anew. */
export const openGameChannelAnew = (channel: Opened['channel'], how: How) =>
  pushAnew('GameInfoScreen', pageOf({ ...how, channel }), ({ params }) => params.channel._id === channel._id);

export const openGamePage = (game: AnyGame, how?: How) => openGameChannel({ _id: game.channel, game }, how);

/** Opens a game for whoever looks at it: its page for those who are in it, the public one for all others. */
export const openGame = (game: AnyGame, userId: string, how?: How) => {
  if (isAmong(game.users, userId)) openGamePage(game, how);
  else push('GameDetails', { gameId: game._id });
};

/**
 * Closes the page of a game, by its chat, with what was opened from it. Another game's page on top was opened by a
 * push or a link, and stays with all that lies above it. False when it wasn't open.
 */
export const closeGamePage = (channelId: string): boolean => {
  let wasOpen = false;
  close((screens) => {
    const start = screens.findIndex((screen) => channelOf(screen) === channelId);
    wasOpen = start >= 0;
    if (!wasOpen) return [];
    const rest = screens.slice(start + 1);
    const next = rest.findIndex((screen) => channelOf(screen));
    return screens.slice(start, next < 0 ? undefined : start + 1 + next);
  });
  return wasOpen;
};

/** The same for a player who doesn't know yet that they are out. */
export const turnAway = (channelId: string) => {
  if (closeGamePage(channelId)) say('You are not in this game any more.');
};

/**
 * Shows the page of a game again, and closes what was opened from it. Where it wasn't open it takes the place of the
 * screen in front, opened in this way.
 */
export const returnToGamePage = ({ _id, channel }: Pick<Game, '_id' | 'channel'>, anew: How = { tab: 0 }) => {
  let isOpen = false;
  close((screens) => {
    const page = screens.map(channelOf).lastIndexOf(channel);
    isOpen = page >= 0;
    return isOpen ? screens.slice(page + 1) : [];
  });
  if (!isOpen) replace('GameInfoScreen', pageOf({ ...anew, channel: { _id: channel, game: { _id } } }));
};

const channelOf = ({ name, params }: OpenScreen): string | undefined =>
  name === 'GameInfoScreen' ? (params as Routes['GameInfoScreen'])?.params.channel._id : undefined;
