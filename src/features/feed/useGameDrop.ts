import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { GameCollection, ListedGame, SportKey } from '@/domain/records';
import { india, type Time } from '@/domain/time';
import { latest } from '@/store/actions/latest';
import { useAppSelector } from '@/store/hooks';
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
  const isFocused = useIsFocused();
  const loc = useAppSelector(({ userReducer }) => userReducer.location);
  const [filter, setFilter] = useState(noFilter);
  const [shown, setShown] = useState<{ filter: DropFilter; games: ListedGame[]; askedAt: number }>();
  const [collection, setCollection] = useState(given);
  const [failure, setFailure] = useState('');
  const [newQuestion] = useState(latest);

  const load = async () => {
    const isLatest = newQuestion();
    const askedAt = Date.now();
    setFailure('');
    const answer = await fetchGameDrops({
      collectionId: given._id,
      sport: filter.sports,
      date: filter.day === undefined ? null : india(filter.day).startOf('day').format(),
      loc,
    });
    if (!isLatest()) return;
    if (!answer.ok) return setFailure(answer.message);
    setShown({ filter, games: answer.data.feed, askedAt });
    if (answer.data.collection) setCollection(answer.data.collection);
  };

  useEffect(() => {
    if (isFocused && !isJoining) load();
  }, [isFocused, filter, isJoining]);

  // Games of another day or sport are none of those that were asked for.
  const games = shown?.filter === filter ? shown.games : undefined;
  return {
    collection,
    isFirst: !shown,
    games,
    askedAt: shown?.askedAt ?? 0,
    failure: games ? '' : failure,
    load,
    filter,
    change: (part: Partial<DropFilter>) => setFilter((before) => ({ ...before, ...part })),
  };
};
