import { useState } from 'react';
import type { GameCollection, SportKey } from '@/domain/records';
import { india, type Time } from '@/domain/time';
import { useAppSelector } from '@/store/hooks';
import { useLoadInView } from '@/ui/useLoad';
import { fetchGameDrops } from './requests';

export interface DropFilter {
  sports: SportKey[];
  /** Without one, every day. */
  day?: Time;
}

const noFilter: DropFilter = { sports: [] };

/**
 * The games of a collection by day and sport. They are read anew whenever the screen comes into view, and once the
 * player is done with one of them.
 */
export const useGameDrop = (given: GameCollection, isJoining: boolean) => {
  const loc = useAppSelector(({ userReducer }) => userReducer.location);
  const [filter, setFilter] = useState(noFilter);
  const [collection, setCollection] = useState(given);

  const read = async () => {
    const askedAt = Date.now();
    const answer = await fetchGameDrops({
      collectionId: given._id,
      sport: filter.sports,
      date: filter.day === undefined ? null : india(filter.day).startOf('day').format(),
      loc,
    });
    if (!answer.ok) return answer;
    if (answer.data.collection) setCollection(answer.data.collection);
    return { ...answer, data: { games: answer.data.feed, askedAt } };
  };
  const { data, failure, load } = useLoadInView(
    () => (isJoining ? undefined : read()),
    [filter],
    [isJoining],
  );

  return {
    collection,
    isFirst: !data && filter === noFilter,
    games: data?.games,
    askedAt: data?.askedAt ?? 0,
    failure: data ? '' : failure,
    load,
    filter,
    change: (part: Partial<DropFilter>) => setFilter((before) => ({ ...before, ...part })),
  };
};
