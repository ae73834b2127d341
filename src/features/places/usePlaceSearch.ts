import { useState } from 'react';
import type { Answer } from '@/server/ask';
import { latest } from '@/store/actions/latest';

type Search<Found> =
  /** Too little is typed to search for. */
  | { state: 'idle' }
  | { state: 'searching' }
  | { state: 'failed'; message: string }
  | { state: 'found'; places: Found[] };

/** Searches while the player types. Only the answer to the newest text counts. */
export const usePlaceSearch = <Found>(ask: (text: string) => Promise<Answer<Found[]>>) => {
  const [text, setText] = useState('');
  const [search, setSearch] = useState<Search<Found>>({ state: 'idle' });
  const [newSearch] = useState(latest);

  const change = async (typed: string) => {
    setText(typed);
    const isLatest = newSearch();
    const wanted = typed.trim();
    if (wanted.length < shortest) return setSearch({ state: 'idle' });
    setSearch({ state: 'searching' });
    const answer = await ask(wanted);
    if (!isLatest()) return;
    setSearch(
      answer.ok ? { state: 'found', places: answer.data } : { state: 'failed', message: answer.message },
    );
  };

  return { text, change, search };
};

const shortest = 3;
