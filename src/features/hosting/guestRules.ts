import { newGuestNames } from '@/domain/games';
import type { Game, GuestPlayer } from '@/domain/records';

/** A guest on the host's screen; those who aren't saved yet have no id. */
export interface ListedGuest extends Partial<GuestPlayer> {
  key: string;
  name: string;
}

/** What a host has done to the guests and not saved yet. Other hosts change the same guests meanwhile. */
export interface GuestEdits {
  /**
   * `sentAs`: a save has taken the guest along under this name, and its answer may be lost. `id`: a later one has found
   * them in the game.
   */
  added: { key: string; name: string; sentAs?: string; id?: string }[];
  /** By key, as the names. */
  removed: string[];
  names: Record<string, string>;
}

export const noEdits: GuestEdits = { added: [], removed: [], names: {} };

type Guests = Pick<Game, 'offline_users'>;

/** The game's guests as they are now, with the edits laid over them. */
export const listedGuests = ({ offline_users = [] }: Guests, edits = noEdits): ListedGuest[] => {
  const { added, removed, names } = edits;
  // An added guest who was saved after all stands among the others, and isn't added again.
  const places = added.map((guest) => offline_users.findIndex(isSavedAs(guest, edits)));
  const stored = offline_users.map((guest, at) => ({
    ...guest,
    key: added[places.indexOf(at)]?.key ?? guest._id ?? `guest ${at + 1}`,
  }));
  const isListed = ({ key }: { key: string }) => !removed.includes(key);
  const guests: ListedGuest[] = stored
    .filter(isListed)
    .map((guest) => ({ ...guest, name: names[guest.key] ?? guest.name }));
  for (const { key, name } of added.filter(({ id }, at) => !id && places[at] < 0).filter(isListed)) {
    const isTaken = guests.some((guest) => guest.name === name);
    guests.push({ key, name: names[key] ?? (isTaken ? newName(guests) : name) });
  }
  return guests.map((guest, at) => ({ ...guest, index: at + 1 }));
};

/**
 * Tells an added guest among the game's own. By name only one counts that this host hasn't had in hand: a lost save leaves
 * their old names in the game, and the new guest may have got one of them.
 */
const isSavedAs =
  ({ id, sentAs }: GuestEdits['added'][number], { added, removed, names }: GuestEdits) =>
  ({ _id = '', name }: GuestPlayer): boolean => {
    if (id) return _id === id;
    const isInHand = _id in names || removed.includes(_id) || added.some((other) => other.id === _id);
    return name === sentAs && !isInHand;
  };

/** One more guest than these, with a name that no other has. */
export const withNewGuest = (edits: GuestEdits, guests: ListedGuest[]): GuestEdits => {
  const guest = { key: `new ${edits.added.length + 1}`, name: newName(guests) };
  return { ...edits, added: [...edits.added, guest] };
};

const newName = (guests: ListedGuest[]): string => newGuestNames(guests, 1)[0];

export const withoutGuest = (edits: GuestEdits, key: string): GuestEdits => ({
  ...edits,
  removed: [...edits.removed, key],
});

export const withGuestName = (edits: GuestEdits, key: string, name: string): GuestEdits => ({
  ...edits,
  names: { ...edits.names, [key]: name },
});

/** The same edits, while these guests are being saved. */
export const withSent = (
  edits: GuestEdits,
  guests: ListedGuest[],
  { offline_users = [] }: Guests = {},
): GuestEdits => ({
  ...edits,
  added: edits.added.map((guest) => ({
    ...guest,
    id: guest.id ?? offline_users.find(isSavedAs(guest, edits))?._id,
    sentAs: guests.find(({ key }) => key === guest.key)?.name,
  })),
});

/** As they are saved. */
export const guestsToSave = (guests: ListedGuest[]): Partial<GuestPlayer>[] =>
  guests.map(({ key: _, ...guest }) => guest);

/** Whether the edits would change the game's guests. */
export const changesGuests = (edits: GuestEdits, game: Guests): boolean => {
  const identity = (guests: ListedGuest[]) => JSON.stringify(guests.map(({ _id, name }) => [_id, name]));
  return identity(listedGuests(game, edits)) !== identity(listedGuests(game));
};
