import { expect, test } from 'vitest';
import { isMentioned } from '@/domain/comments';
import { addressedTo, searchedName, withPicked } from './rules';

test.each([
  ['@a', 'a', '@asha '],
  ['Hi @as', 'as', 'Hi @asha '],
  ['Hi\n@as', 'as', 'Hi\n@asha '],
  ['@vikram @vikram', 'vikram', '@vikram @asha '],
  ['Hi @', ''],
  ['see you @..', ''],
  ['Hi @as ', ''],
  ['mail a@b', ''],
])('%j searches for %j, which a pick replaces', (text, name, picked = '') => {
  expect(searchedName(text)).toBe(name);
  if (name) expect(withPicked(text, 'asha')).toBe(picked);
});

test('an answer to somebody else keeps what was written', () => {
  expect(addressedTo('', 'asha')).toBe('@asha ');
  expect(addressedTo('@asha see you', 'vikram', 'asha')).toBe('@vikram see you');
  expect(addressedTo('see you', 'vikram', 'asha')).toBe('@vikram see you');
});

test.each([
  ['@asha', true],
  ['so,\n@Asha!', true],
  ['@ashana', false],
  ['@asha.k', false],
  ['asha@asha', false],
])('whether %j mentions asha: %s', (text, isSo) => expect(isMentioned(text, 'asha')).toBe(isSo));
