/*
 * Reads the sources as text and holds their imports to the order of areas in GUIDE.md. Paths from
 * one recursive listing feed the tests, which gather offending imports as sentences and expect
 * none, so a failure names file and import.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';

/** The areas from the top down: the one block of the guide. */
const lines = readFileSync('GUIDE.md', 'utf8')
  .split('```')[1]
  .trim()
  .split('\n')
  .map((line) => line.split(', '));
/**
 * An area the guide doesn't name gives -1, which is above each line, so importing it counts as
 * upward.
 */
const lineOf = (area: string) => lines.findIndex((line) => line.includes(area));

const paths = readdirSync('src/features', { recursive: true, encoding: 'utf8' });

test('each area has its place in the order', () => {
  const areas = paths.filter((path) => /^\w+$/.test(path));
  // Compares whole lists, so an area written twice in the guide fails as well as a missing one.
  expect(lines.flat().sort()).toEqual(areas.sort());
});

test('an area uses only what stands below its own line', () => {
  const modules = paths.filter((path) => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path));
  const upward = modules.flatMap((path) => {
    const own = lineOf(path.split(/[\\/]/)[0]);
    const used = readFileSync(`src/features/${path}`, 'utf8').matchAll(/'@\/features\/(\w+)\/[^']+'/g);
    // With <= neighbours on one line can't import each other, and an area reaches its own modules
    // by relative paths.
    return [...used].filter(([, area]) => lineOf(area) <= own).map(([name]) => `${path} imports ${name}`);
  });
  expect(upward).toEqual([]);
});

test('nobody but the table of routes imports a screen', () => {
  const named = readFileSync('src/shell/routes.ts', 'utf8').matchAll(/import\('@\/features\/([^']+)'\)/g);
  const screens = new Set(Array.from(named, ([, path]) => path));
  const importing = paths
    .filter((path) => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path))
    .flatMap((path) => {
      const text = readFileSync(`src/features/${path}`, 'utf8');
      // Both spellings become a path below src/features: './cards' in payments/AddCard.tsx turns
      // into payments/cards.
      const used = Array.from(text.matchAll(/from '([^']+)'/g), ([, name]) =>
        name.startsWith('.') ? join(dirname(path), name) : name.replace('@/features/', ''),
      );
      return used.filter((name) => screens.has(name)).map((name) => `${path} imports ${name}`);
    });
  expect(importing).toEqual([]);
});
