import type { StoredComment, StoredGame } from '@backend/state';
import { addPostedGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { findSeen } from '@tests/seen';
import { cutOff } from '@tests/session';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { GameCollection, GameComment } from '@/domain/records';
import type { RouteName, Routes } from '@/domain/routes';
import { back } from '@/platform/navigation';

/** The only game on the feed, of Vikram's and Asha's. */
const withGame = (given: Partial<StoredGame> = {}) => {
  const backend = newBackend();
  backend.state.posts = {};
  return { backend, game: addPostedGame(backend, ['vikram', 'asha'], given) };
};

const field = () => document.querySelector('textarea')?.value;

interface Way {
  as: string;
  at: RouteName;
  params: Routes[RouteName];
  /** What leads to the comments. */
  link?: string;
  /** What tells that there are two, or one. */
  two?: string;
  one?: string;
}

const openPage = { screen: 'GameInfo', params: { tab: 0, channel: { _id: 'channel_game_one' } } } as const;
const details = { link: 'Write a comment', two: 'See all', one: 'Who brings the ball?' };

test.each<[string, Way]>([
  ["the game's page", { as: 'asha', at: 'GameInfoScreen', params: openPage }],
  ["the game's details", { as: 'divya', at: 'GameDetails', params: { gameId: 'game_one' }, ...details }],
  [
    'its card on the feed',
    { as: 'divya', at: 'GameDrop', params: { collection: { _id: 'last_call' } as GameCollection } },
  ],
])(
  'who comes back to %s finds the new number of comments, also after a deletion',
  async (_, { link = 'comments', two = '2 comments', one = '1 comment', ...start }) => {
    const app = await openApp({ backend: withGame({ limit: 3 }).backend, ...start });
    await app.press(link);
    await app.sees('Be the first to comment');
    for (const words of ['Who brings the ball?', 'And the pump?']) {
      await app.type('comment-input', words);
      await app.press('Post');
      await expect.poll(field).toBe('');
      await app.sees(words);
    }
    back();
    await app.sees(two);
    await app.press(link);
    await userEvent.click(await app.sees('And the pump?'), { delay: 700 });
    await app.press('Delete comment');
    await app.seesNo('And the pump?');
    back();
    await app.sees(one);
    await app.seesNo(two);
  },
);

test('keys alone delete a comment, too', async () => {
  const { backend, game } = withGame();
  const params = { game: { _id: game._id, game } } as unknown as Routes['PostComments'];
  const app = await openApp({ backend, as: 'asha', at: 'PostComments', params });
  await app.type('comment-input', 'Bibs?');
  await app.press('Post');
  await expect.poll(field).toBe('');
  const comment = page.getByRole('button', { name: 'Bibs?', exact: true });
  await expect.element(comment).toBeVisible();
  (comment.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await app.press('Delete comment');
  await app.seesNo('Bibs?');
});

test('what was written stays with its mentions until it is accepted', async () => {
  const { backend, game } = withGame();
  const params = { game: { _id: game._id, game } } as unknown as Routes['PostComments'];
  const app = await openApp({ backend, as: 'asha', at: 'PostComments', params });
  await app.type('comment-input', 'Bibs?\n@div');
  await app.press('mention-divya');
  await expect.poll(field).toBe('Bibs?\n@divya ');
  const reconnect = cutOff('v3/comment/');
  await app.press('Post');
  await app.sees('No connection');
  expect(field()).toBe('Bibs?\n@divya ');
  reconnect();
  await app.press('Post');
  await expect.poll(field).toBe('');
  await app.sees('a few seconds ago');
  expect(backend.state.alerts.user_divya[0]).toMatchObject({ alertType: 'commentMention' });
});

test.each([
  ['asha', 'UserProfile'],
  ['vikram', 'ProfilePage'],
])("the host's name above the comments leads %s to %s", async (as, profile) => {
  const { backend, game } = withGame();
  const params = { game: { _id: game._id, game } } as unknown as Routes['PostComments'];
  const app = await openApp({ backend, as, at: 'PostComments', params });
  await app.press('host vikram');
  await expect.poll(() => openRoute().name).toBe(profile);
});

test('after a game its comments can only be answered, also below an answer', async () => {
  const { backend, game } = withGame();
  const [asha, vikram] = ['asha', 'vikram'].map((handle) => player(backend, handle));
  const { data } = await vikram.post('v3/comment', { game: game._id, message: 'Well played' });
  await asha.post('v3/comment/reply', { parent: (data as GameComment)._id, message: 'You too' });
  game.end_time = '2024-01-01T10:00:00+05:30';
  const params = { game: { _id: game._id, game } } as unknown as Routes['PostComments'];
  const app = await openApp({ backend, as: 'divya', at: 'PostComments', params });
  await app.sees('Well played');
  expect(field()).toBeUndefined();

  await app.press('reply-vikram');
  await app.sees('You too');
  expect(openRoute().name).toBe('PostCommentThread');
  expect(field()).toBe('@vikram ');
  await userEvent.keyboard('and again on Sunday');
  expect(field()).toBe('@vikram and again on Sunday');
  await app.press('reply-asha');
  expect(field()).toBe('@asha and again on Sunday');
  await app.press('Post');
  await expect.poll(field).toBe('');
  expect(backend.state.alerts.user_asha[0]).toMatchObject({
    alertType: 'commentReply',
    message: '@asha and again on Sunday',
  });
  back();
  await app.sees('View 2 more replies');
});

test('all comments and replies can be read, also after writing another one', async () => {
  const { backend, game } = withGame();
  const said = (_id: string, parent?: string) =>
    ({
      _id,
      parent,
      user: 'user_vikram',
      message: `${_id}.`,
      created_at: '2026-03-10T10:00:00Z',
    }) as StoredComment;
  const [comments, replies] = ['comment', 'reply'].map((kind) =>
    Array.from({ length: 45 }, (_, at) => said(`${kind} ${at}`, kind === 'reply' ? 'comment 0' : undefined)),
  );
  backend.state.comments[game._id] = [...comments, ...replies];
  const params = { game: { _id: game._id, game } } as unknown as Routes['PostComments'];
  const app = await openApp({ backend, as: 'asha', at: 'PostComments', params });
  const readTo = (words: string) =>
    expect
      .poll(() => {
        const list = findSeen('comment-list', true);
        if (list) list.scrollTop = list.scrollHeight;
        return findSeen(words, false) !== null;
      })
      .toBe(true);

  await app.sees('comment 44.');
  await readTo('comment 0.');
  await app.type('comment-input', 'Me, too');
  await app.press('Post');
  await app.sees('a few seconds ago');
  await readTo('comment 0.');
  await app.press('View 45 more replies');
  await app.sees('reply 44.');
  await readTo('reply 0.');
});
