/*
 * Checks the two scales a rating is read against: bands for name, picture and bar top, and
 * gradients for colours.
 */
import { expect, test } from 'vitest';
import {
  maxSkillRate,
  skillLevelAngle,
  skillLevelColors,
  skillLevelColors1,
  skillLevelImage,
  skillLevelLocations,
} from './skill';

test.each([
  [-1000, 'Beginner', 'beginner', 2.5],
  ['', 'Beginner', 'beginner', 2.5],
  ['2.5', 'Beginner', 'beginner', 2.5],
  [2.51, 'Intermediate', 'intermediate', 4],
  [4, 'Intermediate', 'intermediate', 4],
  [4.01, 'Advanced', 'advanced', 5],
  [5, 'Advanced', 'advanced', 5],
  [5.5, 'Pro', 'advanced', 1],
  ['unrated', 'Beginner', 'beginner', 1],
])('the band of the rating "%s"', (rating, tag, img, top) => {
  expect(skillLevelImage(rating)).toMatchObject({ tag, img });
  expect(maxSkillRate(rating)).toBe(top);
});

// Here a border goes to the upper gradient, so 4 looks like 5. 1.05 and 5.1 lie outside every
// gradient and get the fixed colours.
test.each([
  [5, 'rgba(167, 51, 141, 0.9)', 1.08, 180],
  [4, 'rgba(167, 51, 141, 0.9)', 1.08, 180],
  ['3', 'rgba(84, 123, 52, 0.9)', 1.27, 178.05],
  [2, 'rgba(38, 117, 142, 0.9)', 0.98, 182.41],
  [1.1, 'rgba(155, 111, 26, 0.9)', 0.98, 176.78],
  [1.05, '#9B6F1A', 1, 180],
  [5.1, '#9B6F1A', 1, 180],
])('the gradient of the rating "%s"', (rating, start, end, angle) => {
  expect(skillLevelColors(rating)[0]).toBe(start);
  // The fixed hex colour contains no '0.9', so the replacement leaves it unchanged and both
  // functions must agree on it.
  expect(skillLevelColors1(rating)[0]).toBe(start.replace('0.9', '1'));
  expect(skillLevelLocations(rating)[1]).toBe(end);
  expect(skillLevelAngle(rating)).toBe(angle);
});
