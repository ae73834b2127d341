import type { UserRecord } from '@/domain/records';
import { orAsItStands } from '@/server/asItStands';
import { type Answer, ask, type Needs } from '@/server/ask';
import type { requestConfig } from '@/server/client';
import { fillIn, record, wholeProfile } from '@/server/needs';

type Field = keyof UserRecord;

/** The signed-in player's own record, with all lists that are looked into. */
export const ownRecord: Needs<UserRecord> = (reply) => {
  const me = record<UserRecord>()(reply);
  return me && fillIn(wholeProfile(me), noLists);
};

const noLists = { followers: [], following: [], sent_requests: [], requests: [], sports_interest: [] };

export const readMe = (config?: typeof requestConfig) =>
  ask('post', 'v2/user/get_my_profile', {}, { needs: ownRecord, config });

/** A change of the account reads as done, also when only its answer got lost: `isDone` tells by how the account stands. */
export const orAsAccountStands = <T>(answer: Answer<T | UserRecord>, isDone: (me: UserRecord) => boolean) =>
  orAsItStands(answer, async () => {
    const me = await readMe();
    return me.ok && isDone(me.data) ? me : undefined;
  });

/** Whether the account says all this by now. The backend trims texts, writes some in small letters, and keeps one as a list. */
export const says = (me: UserRecord, fields: Partial<UserRecord>) =>
  Object.entries(fields).every(([field, value]) => plain(me[field as Field]) === plain(value));

const plain = (value: unknown) =>
  JSON.stringify(
    [value]
      .flat()
      .filter(Boolean)
      .map((part) => (typeof part === 'string' ? part.trim().toLowerCase() : part)),
  );

let saves = 0;
const savedLast = new Map<Field, number>();

/**
 * To be called before these fields are saved. The result lays the answer over the record as the app holds it by then: no
 * other field of it counts, for it may be older, and none that a later save has changed.
 */
export const newSave = (...fields: Field[]) => {
  saves += 1;
  const own = saves;
  return (held: UserRecord, answered: Partial<UserRecord>): UserRecord => {
    const current = fields.filter((field) => field in answered && own > (savedLast.get(field) ?? 0));
    for (const field of current) savedLast.set(field, own);
    return { ...held, ...Object.fromEntries(current.map((field) => [field, answered[field]])) };
  };
};
