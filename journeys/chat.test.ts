import type { WebSocketRoute } from 'playwright';
import { expect, test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

type Phone = Awaited<ReturnType<typeof openPhone>>;

const write = async (phone: Phone, text: string) => {
  await phone.type('message-input', text);
  await phone.press('send-message');
};

/** Breaks the lines that carry messages, while everything else goes on; the result mends them. */
const cutLines = async ({ context }: Phone, open: Set<WebSocketRoute>, state: { isCut: boolean }) => {
  state.isCut = true;
  await context.route(/\/api\/v3\//, (request) => request.abort());
  for (const line of open) line.close();
  open.clear();
  return async () => {
    state.isCut = false;
    await context.unroute(/\/api\/v3\//);
  };
};

test('two players talk, and what one of them writes without a connection arrives by itself', async () => {
  const [asha, vikram] = [await openPhone(), await openPhone()];
  const lines = new Set<WebSocketRoute>();
  const state = { isCut: false };
  await vikram.context.routeWebSocket(/socket\.io/, (line) => {
    if (state.isCut) return line.close();
    lines.add(line);
    line.connectToServer();
  });
  await Promise.all([asha.enter('9000000001'), vikram.enter('9000000002')]);

  await asha.press('Messages');
  await asha.press('new-message');
  await asha.type('search-players', 'vikram');
  await asha.press('write-vikram');
  await write(asha, 'Turf at six?');

  // A banner, a dot, an unread chat.
  await vikram.sees('Turf at six?');
  await vikram.press('Messages');
  await vikram.press('chat-asha');
  await write(vikram, 'Fine with me');
  await asha.sees('Fine with me');

  const mend = await cutLines(vikram, lines, state);
  await write(vikram, 'Written in a tunnel');
  await vikram.page.getByLabel('Sending').first().waitFor();
  await write(asha, 'Bring the ball');
  // Even the page goes.
  await vikram.page.reload();
  await mend();
  await asha.sees('Written in a tunnel');

  await vikram.press('Messages');
  await vikram.press('chat-asha');
  const talk = ['Written in a tunnel', 'Bring the ball', 'Fine with me', 'Turf at six?'];
  for (const { page, sees } of [asha, vikram]) {
    await sees('Written in a tunnel');
    await page.getByLabel('Sending').first().waitFor({ state: 'detached' });
    const lines = (await page.getByTestId('messages').last().innerText()).split('\n');
    // Each once, and in one order for both.
    expect(lines.filter((line) => talk.includes(line))).toEqual(talk);
  }

  await vikram.press('back');
  const row = vikram.page.getByTestId('chat-asha').last();
  expect(await row.innerText()).toContain('Written in a tunnel');
  expect(await row.getByLabel('unread').count()).toBe(0);
});
