/*
 * Checks the rules by which the player's place is settled, as plain state transitions without a
 * device, a server or a rendered screen. Each case feeds events through `settle` in order and
 * compares the state they lead to. Two players recur: a newcomer without a saved place and a
 * returning one saved at Adyar, both with a threshold of 5 km.
 */
import { describe, expect, test } from 'vitest';
import type { LatLong } from '@/domain/records';
import { settings } from '@/domain/settings';
import { begin, type Known, type Settling, type SettlingEvent, settle } from './settling';

const adyar = { lat: 13.0067, lng: 80.257, locality: 'Adyar' };
const atAdyar: LatLong = [13.0067, 80.257];
/** North of it, one degree being some 111.2 km. */
const near: LatLong = [13.0067 + 4.9 / 111.2, 80.257];
/**
 * 5.1 / 111.2 is about 0.046 of a degree, which puts this just beyond the 5 km threshold, while
 * `near` at 4.9 km stays just within it.
 */
const far: LatLong = [13.0067 + 5.1 / 111.2, 80.257];
const { defaultPlace } = settings;

const builtIn: LatLong = [defaultPlace.lat, defaultPlace.lng];

const newcomer: Known = { distance: 5 };
const returning: Known = { saved: adyar, distance: 5 };
/**
 * The names are the whole saved place, since keeping a place saves it anew with everything it
 * holds.
 */
const keepsAdyar = { step: 'save', at: atAdyar, names: adyar };
const takesDefault = { step: 'save', at: [defaultPlace.lat, defaultPlace.lng], names: defaultPlace };

test('who has just declined to tell where they are is not asked again, but may still say yes', () => {
  // isAsked is what later turns a successful save into `listen` instead of `done`, so a late yes
  // can still be heard.
  expect(begin(false, newcomer)).toEqual({ ...takesDefault, isAsked: true });
  expect(begin(false, returning)).toEqual({ ...keepsAdyar, isAsked: true });
  expect(begin(true, newcomer)).toEqual({ step: 'wait' });
});

/** Goes through what happens, and tells where it leads. */
const follow = (known: Known, ...events: SettlingEvent[]) =>
  events.reduce<Settling>((now, event) => settle(now, event, known), { step: 'wait' });

/**
 * These two events lead from `wait` through `ask` to `locate`, where a position is awaited.
 */
const asked = [{ type: 'at the front' }, { type: 'answered', granted: true }] as const;
const locatedAt = (at?: LatLong) => [...asked, { type: 'located', at } as const];

// Each row holds a title, what is known, the events and the final state. Some rows depend on the
// order of checks in isElsewhere: a missing locality counts as elsewhere even without a distance,
// and a null picked_from keeps the place however far the device is. In that last case the first
// position found replaces the null, so later moves are measured from there.
test.each<[string, Known, readonly SettlingEvent[], unknown]>([
  ['asks once a place is shown at the front', newcomer, [{ type: 'at the front' }], { step: 'ask' }],
  [
    'a refusal keeps the saved place',
    returning,
    [asked[0], { type: 'answered', granted: false }],
    keepsAdyar,
  ],
  ['a newcomer’s refusal', newcomer, [asked[0], { type: 'answered', granted: false }], takesDefault],
  ['a position that cannot be had', returning, locatedAt(), keepsAdyar],
  ['a newcomer’s that cannot be had', newcomer, locatedAt(), takesDefault],
  ['a position near the saved place', returning, locatedAt(near), keepsAdyar],
  ['one that is far from it', returning, locatedAt(far), { step: 'name', at: far }],
  [
    'a picked place, while the player is where they picked it',
    { saved: { ...adyar, picked_from: far }, distance: 5 },
    locatedAt(far),
    { ...keepsAdyar, names: { ...adyar, picked_from: far } },
  ],
  [
    'a place picked before the position was known',
    { saved: { ...adyar, picked_from: null }, distance: 5 },
    locatedAt(far),
    { ...keepsAdyar, names: { ...adyar, picked_from: far } },
  ],
  ['a newcomer’s position', newcomer, locatedAt(near), { step: 'name', at: near }],
  ['without a distance from outside', { saved: adyar }, locatedAt(far), keepsAdyar],
  [
    'a saved place without a name',
    { saved: { ...adyar, locality: '' } },
    locatedAt(near),
    { step: 'name', at: near },
  ],
  [
    'a position whose name is known',
    newcomer,
    [...locatedAt(near), { type: 'named', names: { locality: 'Guindy' } }],
    { step: 'save', at: near, names: { locality: 'Guindy' } },
  ],
  [
    'one whose name is not',
    newcomer,
    [...locatedAt(near), { type: 'named' }],
    { step: 'save', at: near, names: undefined },
  ],
  [
    'no answer by now',
    newcomer,
    [asked[0], { type: 'answered' }, { type: 'saved' }],
    { step: 'listen', at: builtIn },
  ],
])('%s', (_, known, events, expected) => {
  // toEqual treats a key holding undefined like a missing one, so the row with `names: undefined`
  // doesn't tell the two apart.
  expect(follow(known, ...events)).toEqual(expected);
});

describe('once the place is settled', () => {
  test('a failed save is repeated as it was', () => {
    const failed = follow(returning, ...locatedAt(), { type: 'failed', message: 'No connection' });
    expect(failed).toEqual({ ...keepsAdyar, step: 'failed', message: 'No connection' });
    // Only a partial match, because the retried state still carries the message of the failure
    // beside the save.
    expect(settle(failed, { type: 'retried' }, returning)).toMatchObject(keepsAdyar);
  });

  test('a pick or a link to elsewhere ends the search for a position', () => {
    // `near` is neither the saved position nor one being saved, so this counts as somebody else's
    // move, although it lies within 5 km. The position that arrives afterwards finds `done` and is
    // ignored.
    const picked = follow(returning, ...asked, { type: 'moved', to: near });
    expect(settle(picked, { type: 'located', at: far }, returning)).toEqual({ step: 'done' });
  });

  test('a move that failed and left no place at all begins with the built-in one', () => {
    const moved = follow(newcomer, { type: 'moved', to: far });
    // `done` is left only by a move without a position. The newcomer has nothing saved, so the
    // built-in place is saved instead.
    expect(settle(moved, { type: 'moved' }, newcomer)).toEqual(takesDefault);
  });

  test.each<[string, SettlingEvent[], unknown]>([
    ['yes still counts', [{ type: 'answered', granted: true }], { step: 'locate' }],
    ['no changes nothing', [{ type: 'answered', granted: false }], { step: 'done' }],
    [
      'yes comes too late for who has picked a place',
      [
        { type: 'moved', to: near },
        { type: 'answered', granted: true },
      ],
      { step: 'done' },
    ],
  ])('a late %s', (_, events, expected) => {
    // An unanswered question saves the built-in place, and the move to it is the save's own, so it
    // ends nothing. `saved` then leads to `listen`, where the repeated move to the same position
    // is again recognised as its own.
    const settled = [{ type: 'answered' }, { type: 'moved', to: builtIn }, { type: 'saved' }] as const;
    expect(follow(newcomer, asked[0], ...settled, { type: 'moved', to: builtIn }, ...events)).toEqual(
      expected,
    );
  });

  test('showing the saved place meanwhile does not', () => {
    // The move goes exactly to the saved position, so the search for the device goes on.
    expect(follow(returning, ...asked, { type: 'moved', to: atAdyar })).toEqual({ step: 'locate' });
  });
});
