import type { Game } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { close, type OpenScreen, replace } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';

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
export const returnToGamePage = (
  { _id, channel }: Pick<Game, '_id' | 'channel'>,
  anew: Omit<Routes['GameInfo'], 'channel'> = { tab: 0 },
) => {
  let isOpen = false;
  close((screens) => {
    const page = screens.map(channelOf).lastIndexOf(channel);
    isOpen = page >= 0;
    return isOpen ? screens.slice(page + 1) : [];
  });
  if (!isOpen)
    replace('GameInfoScreen', {
      screen: 'GameInfo',
      params: { ...anew, channel: { _id: channel, game: { _id } } },
    });
};

const channelOf = ({ name, params }: OpenScreen): string | undefined =>
  name === 'GameInfoScreen' ? (params as Routes['GameInfoScreen'])?.params.channel._id : undefined;
