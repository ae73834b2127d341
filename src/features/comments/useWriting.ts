import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import type { PlayerSummary } from '@/domain/records';
import { type Draft, withPicked } from './rules';

const nothing: Draft = { text: '', picked: [] };

/** What the player writes, and whom they mention in it. `start` stands there already. */
export const useWriting = (start = '') => {
  const field = useRef<TextInput>(null);
  const [draft, setDraft] = useState<Draft>({ ...nothing, text: start });
  return {
    field,
    draft,
    /** The player has come here to write. */
    isPrepared: start !== '',
    change: (text: string) => setDraft((before) => ({ ...before, text })),
    pick: (player: PlayerSummary) => {
      setDraft(({ text, picked }) => ({
        text: withPicked(text, player.handle),
        picked: [...picked, player],
      }));
      field.current?.focus();
    },
    clear: () => setDraft(nothing),
  };
};

export type Writing = ReturnType<typeof useWriting>;
