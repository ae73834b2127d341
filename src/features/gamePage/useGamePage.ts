import { useEffect } from 'react';
import { isAmong, isSplitKnown } from '@/domain/games';
import type { Routes } from '@/domain/routes';
import { turnAway } from '@/doors/game';
import { getGame2 } from '@/features/games/actions';
import { joinRoom } from '@/server/rooms';
import { gameOfChannel, getGameInfoNew, loadGame } from '@/store/actions/games';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { notLoaded } from '@/store/slices/game';
import { useLoad } from '@/ui/useLoad';

/** What a game's page shows. It is loaded anew whenever the game's chat tells of a change. */
export const useGamePage = ({ _id: channelId, game: glimpse }: Routes['GameInfo']['channel']) => {
  const dispatch = useAppDispatch();
  const own = useAppSelector(
    ({ gameReducer: { games } }) => games[glimpse?._id ?? ''] ?? gameOfChannel(games, channelId) ?? notLoaded,
  );
  const userId = useUserId();
  const { failure, isLoading, load } = useLoad(async () => {
    const answer = await dispatch(getGameInfoNew(channelId, glimpse?._id));
    // An old push or alert has led here.
    if (answer.ok && !isAmong(answer.data.users, userId)) turnAway(channelId);
    return answer;
  }, [channelId]);

  useEffect(() => {
    let wasLost = false;
    const room = joinRoom(channelId, {
      // What has happened before, or during a break, was not heard.
      joined: () => {
        dispatch(wasLost ? getGame2(channelId) : loadGame({ channelId }));
      },
      lost: () => {
        wasLost = true;
      },
      refused: () => {
        if (wasLost) dispatch(getGame2(channelId, userId));
      },
      message: ({ type, message_type, author }) => {
        // A player may leave on another phone, or while the reply to it gets lost.
        const isGone = message_type === 'kick_player' || message_type === 'left_the_game';
        if (type !== 'text') dispatch(getGame2(channelId, isGone ? author : undefined));
      },
    });
    return room.close;
  }, [channelId]);

  return {
    ...own,
    split: own.game && isSplitKnown(own.game, own.split) ? own.split : undefined,
    /** Why there is nothing to show. */
    failure: own.game ? '' : failure,
    isLoading,
    load,
  };
};
