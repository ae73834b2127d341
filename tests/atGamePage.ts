import type { StoredGame } from '@backend/state';

/** For `openApp`: the page of a game, at its information or at its messages. */
export const atGamePage = ({ _id, channel }: Pick<StoredGame, '_id' | 'channel'>, tab: 0 | 1 = 0) =>
  ({
    at: 'GameInfoScreen',
    params: { screen: 'GameInfo', params: { tab, channel: { _id: channel, game: { _id } } } },
  }) as const;
