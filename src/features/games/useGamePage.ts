import { useEffect, useState } from 'react';
import type { Routes } from '@/domain/routes';
import { joinRoom } from '@/server/rooms';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { OwnGame } from '@/store/slices/game';
import { gameOfChannel, getGame2, getGameInfoNew } from './actions';

const nothing: OwnGame = {};

/** What a game's page shows. It is loaded anew whenever the game's chat tells of a change. */
export const useGamePage = ({ _id: channelId, game: glimpse }: Routes['GameInfo']['channel']) => {
  const dispatch = useAppDispatch();
  const own = useAppSelector(
    ({ gameReducer: { games } }) => games[glimpse?._id ?? ''] ?? gameOfChannel(games, channelId) ?? nothing,
  );
  const [failure, setFailure] = useState('');
  const [isLoading, setLoading] = useState(false);

  const load = async () => {
    setLoading(true);
    const answer = await dispatch(getGameInfoNew(channelId, glimpse?._id));
    setLoading(false);
    setFailure(answer.ok ? '' : answer.message);
  };

  useEffect(() => {
    load();
    const refresh = () => dispatch(getGame2(channelId));
    const room = joinRoom(channelId, {
      // What happened before, or while the connection was gone, was not heard.
      joined: refresh,
      message: ({ type, message_type, author }) => {
        if (type !== 'text')
          dispatch(getGame2(channelId, message_type === 'kick_player' ? author : undefined));
      },
    });
    return room.close;
  }, [channelId]);

  return {
    ...own,
    /** Why there is nothing to show. */
    failure: own.game ? '' : failure,
    isLoading,
    load,
  };
};
