import { useState } from 'react';
import { clubNameAvailability } from './requests';
import { nameStatus } from './rules';

type Status = 'loading' | ReturnType<typeof nameStatus>;

/** What is known of each name, so that a late answer never speaks about what stands in the field by then. */
export const useNameCheck = () => {
  const [known, setKnown] = useState<Record<string, Status>>({});
  const note = (name: string, status: Status) => setKnown((held) => ({ ...held, [name]: status }));

  const check = async (name: string) => {
    note(name, 'loading');
    note(name, nameStatus(await clubNameAvailability(name)));
  };
  return { statusOf: (name: string) => known[name], check };
};
