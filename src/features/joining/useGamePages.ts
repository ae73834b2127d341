import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { followedBy } from '@/domain/pages';
import type { ListedGame } from '@/domain/records';
import type { Answer } from '@/server/ask';
import { useTask } from '@/ui/useTask';

export type LoadPage = (skip: number) => Promise<Answer<ListedGame[]>>;

interface Pages {
  games: ListedGame[];
  hasMore: boolean;
  /** Another one after each answer. */
  version: number;
}

/**
 * A list of games that grows page by page. Without a page's size the first reply holds them all. Whoever comes back to
 * it finds it as it is by then.
 */
export const useGamePages = (loadPage?: LoadPage, pageSize = Number.POSITIVE_INFINITY) => {
  const isFocused = useIsFocused();
  const [pages, setPages] = useState<Pages>();
  const { failure, run } = useTask();

  /** Adds to these games until there are as many as the player has come to see, and one page at least. */
  const read = (before: ListedGame[], wanted: number) =>
    run(async () => {
      let games = before;
      let hasMore = true;
      do {
        const answer = await loadPage?.(games.length);
        if (!answer?.ok) return answer;
        const all = followedBy(games, answer.data);
        hasMore = answer.data.length >= pageSize && all.length > games.length;
        games = all;
      } while (hasMore && games.length < wanted);
      setPages((last) => ({ games, hasMore, version: (last?.version ?? 0) + 1 }));
      return undefined;
    });
  useEffect(() => {
    if (isFocused) read([], pages?.games.length ?? 0);
  }, [isFocused]);

  return { ...pages, failure, load: () => read(pages?.games ?? [], 0) };
};
