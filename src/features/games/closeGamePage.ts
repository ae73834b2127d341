import type { Routes } from '@/domain/routes';
import { close, type OpenScreen } from '@/platform/navigation';

/**
 * Closes the page of a game, by its chat, with what was opened from it. Another game's page on top was opened by a
 * push or a link, and stays with all that lies above it.
 */
export const closeGamePage = (channelId: string) =>
  close((screens) => {
    const start = screens.findIndex((screen) => channelOf(screen) === channelId);
    if (start < 0) return [];
    const rest = screens.slice(start + 1);
    const next = rest.findIndex((screen) => channelOf(screen));
    return screens.slice(start, next < 0 ? undefined : start + 1 + next);
  });

const channelOf = ({ name, params }: OpenScreen): string | undefined =>
  name === 'GameInfoScreen' ? (params as Routes['GameInfoScreen'])?.params.channel._id : undefined;
