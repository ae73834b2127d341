import { expect, test } from 'vitest';
import type { SkillRating } from '@/domain/records';
import { bestSport, mutualsText, sportCards } from './rules';

test.each([
  [['kite'], 'Followed by kite'],
  [['kite', 'lark', 'moss'], 'Followed by kite, lark, moss'],
  [['kite', 'lark', 'moss', 'reed'], 'Followed by kite, lark, moss and 1 other'],
  [['kite', 'lark', 'moss', 'reed', 'rush', 'sage'], 'Followed by kite, lark, moss and 3 others'],
])('%j reads "%s"', (handles, text) => {
  expect(mutualsText(handles.map((handle) => ({ handle })))).toBe(text);
});

test.each([
  [0, 'Beginner', 0],
  [1, 'Beginner', 40],
  [3, 'Intermediate', 75],
  [4, 'Intermediate', 90],
  [4.5, 'Advanced', 90],
  [5.5, 'Pro', 100],
  [-1000, undefined, undefined],
  [undefined, undefined, undefined],
])('a rating of %s is %s and fills %s percent of the bar', (rating, tag, fill) => {
  const [{ skill }] = sportCards({
    sport_stats: [{ sport: 'football', total_games: 1, mvp_wins: 0 }],
    skill_rating: { football: rating },
    sports_interest: [],
  });
  expect([skill?.tag, skill?.fill]).toEqual([tag, fill]);
});

test('a player shows the sport that they are best at', () => {
  expect(bestSport({ cricket: 2, football: 3, tennis: 3 } as SkillRating)).toEqual({
    sport: 'football',
    rating: 3,
  });
  expect(bestSport({ badminton: -1000 })).toEqual({ sport: 'badminton', rating: -1000 });
  expect(bestSport(undefined)).toEqual({ rating: -1000 });
});
