import { addPostedGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { beforeEach, expect, test } from 'vitest';
import type { AlertsPage, GameComment } from '@/domain/records';
import type { Backend } from '../backend';
import type { StoredGame } from '../state';

let now: Date;
let backend: Backend;
let game: StoredGame;
let asha: Player;
let vikram: Player;
let divya: Player;

beforeEach(() => {
  now = new Date('2030-03-10T10:00:00+05:30');
  backend = newBackend({ clock: () => now });
  [asha, vikram, divya] = ['asha', 'vikram', 'divya'].map((handle) => player(backend, handle));
  backend.state.alerts = {};
  // Vikram hosts it.
  game = addPostedGame(backend, ['vikram', 'asha']);
});

const pass = (seconds: number) => {
  now = new Date(now.getTime() + seconds * 1000);
};

const comment = async (who: Player, message: string, mentions: string[] = []) =>
  (await who.post('v3/comment/', { message, mentions, game: game._id })).data as GameComment;
const reply = async (who: Player, { _id }: GameComment, message: string, mentions: unknown = null) =>
  (await who.post('v3/comment/reply', { parent: _id, message, mentions, game: game._id }))
    .data as GameComment;
const ask = ({ token }: Player, method: string, path: string) =>
  backend.handle({ method, path, headers: { 'x-access-token': token } });
const remove = async (who: Player, { _id }: GameComment) =>
  (await ask(who, 'DELETE', `v3/comment/${_id}`)).status;
const record = async () => (await ask(asha, 'GET', `v2/game/${game._id}`)).body.data;

const read = async (body: object = {}) =>
  (await asha.post('v3/comment/fetch', { game: game._id, ...body })).data as GameComment[];
const readReplies = async ({ _id }: GameComment, body: object = {}) =>
  (await asha.post('v3/comment/fetch/replies', { parent: _id, limit: 10, ...body })).data as GameComment[];
const words = (list: GameComment[]) => list.map(({ message }) => message);

const told = async (who: Player) =>
  ((await who.post('v2/alerts', { batch: 1 })).data as AlertsPage).alerts.map(({ alertType }) => alertType);

test('everybody whom a comment concerns is told once, of what concerns them most', async () => {
  // Meera was picked, but is not in the text any more.
  const first = await comment(asha, 'Bibs, @divya?\n@vikram.', ['user_divya', 'user_vikram', 'user_meera']);
  expect(await told(divya)).toEqual(['commentMention']);
  expect(await told(vikram)).toEqual(['commentMention']);
  expect(await told(player(backend, 'meera'))).toEqual([]);

  const answer = await reply(vikram, first, '@asha blue ones', 'user_asha');
  expect(await told(asha)).toEqual(['commentReply']);
  // The host is only answered here; who wrote the comment above hears nothing.
  await reply(divya, answer, '@vikram thanks @asha', ['user_vikram']);
  expect(await told(vikram)).toEqual(['commentReply', 'commentMention']);
  expect(await told(asha)).toHaveLength(1);

  await comment(divya, 'See you all');
  expect(await told(vikram)).toEqual(['commentOnGame', 'commentReply', 'commentMention']);
  await comment(vikram, 'See you');
  expect(await told(vikram)).toHaveLength(3);
});

test('comments come with the newest first, replies with the newest last, both in pages', async () => {
  const first = await comment(asha, 'one');
  await comment(vikram, 'two');
  const last = await comment(asha, 'three');
  expect(words(await read())).toEqual(['three', 'two', 'one']);
  expect(words(await read({ limit: 1, last_comment: last._id }))).toEqual(['two']);

  const answer = await reply(vikram, first, 'a');
  // An answer to a reply stands below the same comment.
  await reply(asha, answer, 'b');
  const newest = await reply(vikram, first, 'c');
  expect(words(await readReplies(first))).toEqual(['a', 'b', 'c']);
  expect(words(await readReplies(first, { limit: 2, last_reply: newest._id }))).toEqual(['a', 'b']);
  expect((await read()).map(({ replies }) => replies.length)).toEqual([0, 0, 3]);
});

test('the same words of one player in the same place within a minute are one comment', async () => {
  const first = await comment(asha, 'On my way');
  pass(50);
  expect(await comment(asha, ' On my way ')).toEqual(first);
  await comment(vikram, 'On my way');
  await reply(asha, first, 'On my way');
  expect(await read()).toHaveLength(2);
  expect(await told(vikram)).toEqual(['commentOnGame']);
  pass(20);
  await comment(asha, 'On my way');
  expect(await read()).toHaveLength(3);
});

test('comments belong to the game: they outlive its post, and after the game only replies are taken', async () => {
  const first = await comment(asha, 'Who brings the ball?');
  await comment(asha, 'And the pump?');
  expect(await record()).toMatchObject({
    completed: false,
    comments: 2,
    feed_data: { comments: 2, last_comment: { message: 'And the pump?', user: { handle: 'asha' } } },
  });
  await vikram.post('v2/feed/remove_post_on_lumo', { game: game._id });
  expect(await read()).toHaveLength(2);
  await comment(asha, 'Never mind');
  // What the alert opens knows them by the game then.
  expect(backend.state.alerts.user_vikram[0]).toMatchObject({ post: game._id });

  now = new Date(Date.parse(game.end_time) + 1);
  expect(await comment(asha, 'Good game')).toBeNull();
  await reply(vikram, first, 'I did');
  expect((await read()).map(({ replies }) => replies.length)).toEqual([0, 0, 1]);
  expect(await record()).toMatchObject({ completed: true, comments: 3 });
});

test('only who wrote a comment deletes it, together with its replies', async () => {
  const first = await comment(asha, 'Wrong game');
  const answer = await reply(vikram, first, 'It happens');
  expect(await remove(vikram, first)).toBe(403);
  expect(await remove(vikram, answer)).toBe(200);
  expect(await readReplies(first)).toEqual([]);
  await reply(vikram, first, 'Sure?');
  expect(await remove(asha, first)).toBe(200);
  expect(await remove(asha, first)).toBe(404);
  expect(backend.state.comments[game._id]).toEqual([]);
});
