import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { followedBy } from '@/domain/pages';
import type { ListedGame } from '@/domain/records';
import type { Answer } from '@/server/ask';
import { useTask } from '@/ui/useTask';

export interface Page {
  skip: number;
  limit: number;
}

const pageSize = 50;

/** A list of games that grows to its last page, and is read anew whenever it comes into view. */
export const useGameList = (loadPage?: (page: Page) => Promise<Answer<ListedGame[]>>) => {
  const isFocused = useIsFocused();
  const [games, setGames] = useState<ListedGame[]>();
  const [hasMore, setMore] = useState(false);
  const { failure, run } = useTask();

  const load = (page: Page, held: ListedGame[] = []) =>
    run(async () => {
      const answer = await loadPage?.(page);
      if (!answer?.ok) return answer;
      const all = followedBy(held, answer.data);
      setGames(all);
      setMore(answer.data.length >= page.limit && all.length > held.length);
      return answer;
    });
  const reload = () => load({ skip: 0, limit: Math.max(pageSize, games?.length ?? 0) });

  useEffect(() => {
    if (isFocused) reload();
  }, [isFocused]);

  return {
    games,
    hasMore,
    failure,
    reload,
    loadMore: () => load({ skip: games?.length ?? 0, limit: pageSize }, games),
  };
};
