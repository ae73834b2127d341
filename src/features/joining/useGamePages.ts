import { useEffect, useState } from 'react';
import { followedBy } from '@/domain/pages';
import type { ListedGame } from '@/domain/records';
import type { Answer } from '@/server/ask';
import { useTask } from '@/ui/useTask';

export type LoadPage = (skip: number) => Promise<Answer<ListedGame[]>>;

/** A list of games that grows page by page. Without a page's size the first reply holds them all. */
export const useGamePages = (loadPage: LoadPage, pageSize = Number.POSITIVE_INFINITY) => {
  const [games, setGames] = useState<ListedGame[]>();
  const [hasMore, setMore] = useState(true);
  const { failure, run } = useTask();

  const load = () =>
    run(async () => {
      const answer = await loadPage(games?.length ?? 0);
      if (answer.ok) {
        setGames(followedBy(games, answer.data));
        setMore(answer.data.length >= pageSize);
      }
      return answer;
    });
  useEffect(() => {
    load();
  }, []);

  return { games, hasMore, failure, load };
};
