import { useState } from 'react';
import { checkUserHandle } from '@/store/actions/profiles';

type Lookup = 'running' | 'free' | 'taken';

/** What is known of each handle, so that a late answer never speaks about what stands in the field by then. */
export const useHandleLookup = (userId: string) => {
  const [lookups, setLookups] = useState<Record<string, Lookup | undefined>>({});
  const note = (handle: string, lookup?: Lookup) => setLookups((held) => ({ ...held, [handle]: lookup }));

  const lookUp = async (handle: string) => {
    note(handle, 'running');
    const answer = await checkUserHandle({ handle, id: userId });
    if (answer.ok) note(handle, answer.data.length > 0 ? 'taken' : 'free');
    else note(handle);
    return answer;
  };
  return { lookups, note, lookUp };
};
