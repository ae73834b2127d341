import type { Routes } from '@/domain/routes';
import { close, type OpenScreen } from '@/platform/navigation';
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

const channelOf = ({ name, params }: OpenScreen): string | undefined =>
  name === 'GameInfoScreen' ? (params as Routes['GameInfoScreen'])?.params.channel._id : undefined;
