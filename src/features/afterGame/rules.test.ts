/*
 * Checks who is offered for rating, who for review and what is sent, and how names are joined. The
 * game has asha as the rater, three others who came, and divya, who didn't.
 */
import { expect, test } from 'vitest';
import type { Game, PlayerRatingEntry } from '@/domain/records';
import { nameList, ratingsOf } from './rules';

/**
 * Id and name are the same, which keeps the expected rows short.
 */
const player = (_id: string) => ({ _id, name: _id, handle: _id, profile_picture: '' });
const game = {
  _id: 'today',
  users: ['asha', 'vikram', 'karthik', 'meera', 'divya'].map(player),
  no_shows: [{ user: 'divya' }],
} as unknown as Game;
const given = (receiver: string, after: string): PlayerRatingEntry => ({ receiver, rating: 3, game: after });

test('a player rates whom they do not know yet, looks over earlier ratings, and sends all that hold', () => {
  // Karthik's stars come from another game and are up for review; meera's come from this one, so
  // they are sent but not shown.
  const earlier = [given('karthik', 'last week'), given('meera', 'today')];
  const look = (stars: Record<string, number>) => {
    const { toRate, review, rated_body } = ratingsOf(game, 'asha', earlier, stars);
    const ids = (rows: typeof toRate) => rows.map((row) => `${row.player._id} ${row.rating}`);
    return [ids(toRate), ids(review), rated_body.map(({ userId, rating }) => `${userId} ${rating}`)];
  };
  // With nothing pressed, vikram has 0 stars and is left out of what is sent.
  expect(look({})).toEqual([['vikram 0'], ['karthik 3'], ['karthik 3', 'meera 3']]);
  // Pressed stars go before earlier ones: karthik's 3 becomes 1. The star for divya has no effect,
  // since she has no row.
  expect(look({ vikram: 5, karthik: 1, divya: 1 })).toEqual([
    ['vikram 5'],
    ['karthik 1'],
    ['vikram 5', 'karthik 1', 'meera 3'],
  ]);
  // A pressed 0 is the same as no rating.
  expect(look({ vikram: 0 })).toEqual(look({}));
});

test.each([
  [['asha'], 'asha'],
  [['asha', 'vikram'], 'asha and vikram'],
  [['asha', 'vikram', 'divya'], 'asha, vikram and divya'],
])('%j is "%s"', (names, words) => expect(nameList(names)).toBe(words));
