import type { Game, GuestPlayer } from '@/domain/records';

/** A guest on the host's screen; those who aren't saved yet have no id. */
export interface ListedGuest extends Partial<GuestPlayer> {
  key: string;
  name: string;
}

export const listedGuests = ({ offline_users = [] }: Pick<Game, 'offline_users'>): ListedGuest[] =>
  offline_users.map((guest, at) => ({ ...guest, index: at + 1, key: guest._id ?? `guest ${at + 1}` }));

/** One more guest, whose name no other has. */
export const withNewGuest = (guests: ListedGuest[]): ListedGuest[] => {
  let number = guests.length + 1;
  const isTaken = () => guests.some(({ name, key }) => [name, key].includes(`Guest ${number}`));
  while (isTaken()) number += 1;
  return [...guests, { key: `Guest ${number}`, name: `Guest ${number}`, index: number }];
};

/** As they are saved. */
export const guestsToSave = (guests: ListedGuest[]): Partial<GuestPlayer>[] =>
  guests.map(({ key: _, ...guest }) => guest);

export const areGuestsChanged = (guests: ListedGuest[], game: Pick<Game, 'offline_users'>): boolean => {
  const identity = (list: ListedGuest[]) => JSON.stringify(list.map(({ _id, name }) => [_id, name]));
  return identity(guests) !== identity(listedGuests(game));
};
