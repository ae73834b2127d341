import { expect, test } from 'vitest';
import { changeRoomLines, type OpenRoomLine } from '@/server/rooms';
import { store } from '@/store/store';
import { addGame } from '../../../tests/addGame';
import { backendRooms } from '../../../tests/backendRooms';
import { walkWithMishaps } from '../../../tests/mishaps';
import { player } from '../../../tests/player';
import { cutOff, startSession } from '../../../tests/session';
import { deleteMessage, deliver, loadNewest, nameOf, openThread, retryMessage, startChat } from './actions';
import { enterRoom } from './room';
import { newMessage, threadRows } from './rules';
import { keepUnsent, restoreUnsent } from './unsent';

const { dispatch, getState } = store;

/** Each walks a road many times. */
const timeout = 60_000;

/** Everything runs in this process: once it has had its turns, it rests. */
const rest = async () => {
  for (let turns = 0; turns < 30; turns += 1) await new Promise((resolve) => setImmediate(resolve));
};

/** Asha in the chat of a game with Meera. */
const start = (lines = backendRooms) => {
  const { backend, me } = startSession();
  const { channel } = addGame(backend, ['asha', 'meera']);
  const meera = player(backend, 'meera');
  changeRoomLines(lines(backend));
  dispatch(openThread(channel));
  const room = dispatch(
    enterRoom(channel, { loaded: () => {}, caughtUp: () => {}, message: () => {}, refused: () => {} }),
  );
  const write = (text: string) => newMessage(me, channel, text);
  return {
    backend,
    channel,
    room,
    write,
    say: (text: string) => room.send(write(text)),
    meeraSays: (message: string) =>
      meera.post('v3/dm/failed', { messages: [{ channel, message, messageId: message }] }),
    stored: () =>
      backend.state.messages[channel].filter(({ is_deleted }) => !is_deleted).map(({ message }) => message),
    /** As on screen, oldest first, with a mark for what is on its way or was refused. */
    shown: () =>
      threadRows({
        arrived: getState().chatRoomReducer.threads[channel]?.messages ?? [],
        unsent: getState().chatRoomReducer.unsent[channel] ?? [],
        userId: me._id,
        isComplete: false,
      })
        .flatMap((row) => (row.kind === 'message' ? [`${row.message.message}${marks[row.status]}`] : []))
        .reverse(),
  };
};

const marks = { '': '', PENDING: ' …', FAILED: ' !' };

type Chat = ReturnType<typeof start>;

const talk = async ({ say, meeraSays }: Chat) => {
  // The room is not open yet: this one goes another way than the others.
  say('At six?');
  await rest();
  await meeraSays('Rather at seven');
  say('Fine');
  say('See you there');
  await rest();
};

const allIsThere = async ({ shown, stored, channel }: Chat) => {
  // The app does so by itself every few seconds.
  await dispatch(deliver());
  await rest();
  expect([...stored()].sort()).toEqual(['At six?', 'Fine', 'Rather at seven', 'See you there']);
  expect(shown()).toEqual(stored());
  await dispatch(loadNewest(channel));
  expect(shown()).toEqual(stored());
};

test('whatever happens to a request, everybody has each message once', { timeout }, () =>
  walkWithMishaps({ start, road: talk, end: allIsThere }),
);

test('a first text opens the chat that it is meant for, and only that one', { timeout }, () =>
  walkWithMishaps({
    start: () => startSession(),
    road: async ({ me }) => {
      const opens = { user: 'user_karthik' };
      dispatch(keepUnsent({ ...newMessage(me, nameOf(opens), 'Hi Karthik'), opens }));
      await dispatch(startChat(opens));
      await dispatch(deliver());
    },
    end: async ({ backend: { state } }) => {
      await dispatch(deliver());
      const chats = Object.values(state.channels).filter(
        ({ type, members }) => type === 'solo' && members.includes('user_karthik'),
      );
      expect(chats).toHaveLength(1);
      expect(state.messages[chats[0]._id]).toMatchObject([{ author: 'user_asha', message: 'Hi Karthik' }]);
      expect(getState().chatRoomReducer.unsent).toEqual({});
    },
  }),
);

test('what the support was asked before the app was closed still reaches it', async () => {
  const { backend, me } = startSession();
  const opens = { support: 'general', id: undefined } as const;
  dispatch(keepUnsent({ ...newMessage(me, nameOf(opens), 'Where is my refund?', true), opens }));
  await rest();
  dispatch({ type: 'UNSENT_CHANGED', payload: {} });
  await dispatch(restoreUnsent());
  await dispatch(deliver());
  const chat = Object.values(backend.state.channels).find(({ type }) => type === 'support');
  expect(backend.state.messages[chat?._id ?? '']).toMatchObject([
    { message: 'Where is my refund?' },
    { author: 'support' },
  ]);
});

/** The `at`th event on the lines is lost with the connection, which comes back, or it comes twice. */
const badLines =
  (at: number, mishap: 'lost' | 'twice', count: { events: number }) =>
  (backend: Chat['backend']): OpenRoomLine =>
  (hear) => {
    const open = () =>
      backendRooms(backend)({ ...hear, join_room: pass('join_room'), send_message: pass('send_message') });
    const pass =
      (name: 'join_room' | 'send_message') =>
      (text = '') =>
        meet(() => hear[name](text));
    const meet = (event: () => void) => {
      count.events += 1;
      if (count.events !== at) return event();
      if (mishap === 'twice') {
        event();
        event();
      } else {
        line.close();
        hear.disconnect();
        line = open();
      }
    };
    let line = open();
    return { emit: (name, text) => meet(() => line.emit(name, text)), close: () => line.close() };
  };

test.each(['lost', 'twice'] as const)(
  'an event of the line that is %s changes nothing',
  { timeout },
  async (mishap) => {
    const count = { events: 0 };
    for (let at = 0; at <= count.events; at += 1) {
      count.events = 0;
      const chat = start(badLines(at, mishap, count));
      await talk(chat);
      await allIsThere(chat);
      chat.room.close();
    }
    expect(count.events).toBeGreaterThan(6);
  },
);

test('what was said during a break is read as soon as the backend answers again', async () => {
  let breakOff = () => () => {};
  const chat = start((backend) => (hear) => {
    let line = backendRooms(backend)(hear);
    breakOff = () => {
      line.close();
      hear.disconnect();
      return () => {
        line = backendRooms(backend)(hear);
      };
    };
    return { emit: (name, text) => line.emit(name, text), close: () => line.close() };
  });
  await rest();
  const mend = breakOff();
  await chat.meeraSays('Are you there?');
  const reconnect = cutOff('v3/dm/');
  mend();
  await rest();
  expect(chat.shown()).toEqual([]);
  reconnect();
  await expect.poll(chat.shown).toEqual(['Are you there?']);
});

test('what was written offline goes out first, in order, also after the app was closed', async () => {
  const chat = start(() => () => ({ emit: () => {}, close: () => {} }));
  chat.say('One');
  chat.say('Two');
  await rest();
  expect(chat.shown()).toEqual(['One …', 'Two …']);
  store.dispatch({ type: 'UNSENT_CHANGED', payload: {} });
  expect(chat.shown()).toEqual([]);
  await dispatch(restoreUnsent());
  expect(chat.shown()).toEqual(['One …', 'Two …']);
  await dispatch(deliver());
  expect(chat.stored()).toEqual(['One', 'Two']);
  expect(chat.shown()).toEqual(['One', 'Two']);
});

test('a refused message is marked and holds up nothing; it can be sent again or deleted', async () => {
  const chat = start(() => () => ({ emit: () => {}, close: () => {} }));
  const long = 'x'.repeat(6000);
  chat.say(long);
  chat.say('Short');
  await dispatch(deliver());
  expect(chat.shown()).toEqual(['Short', `${long} !`]);
  const [refused] = getState().chatRoomReducer.unsent[chat.channel];
  await dispatch(retryMessage(refused, chat.write(long)));
  expect(chat.shown()).toEqual(['Short', `${long} !`]);
  const [again] = getState().chatRoomReducer.unsent[chat.channel];
  await dispatch(deleteMessage(again));
  expect(chat.shown()).toEqual(['Short']);
});

test('a message that is deleted while it is on its way is deleted for everyone once it has arrived', async () => {
  const chat = start();
  await rest();
  chat.say('Oops');
  const [oops] = getState().chatRoomReducer.unsent[chat.channel];
  await dispatch(deleteMessage(oops));
  expect(chat.shown()).toEqual([]);
  await rest();
  expect(chat.shown()).toEqual([]);
  expect(chat.stored()).toEqual([]);
  expect(getState().chatRoomReducer.unsent).toEqual({});

  // Chosen while it was on its way, and deleted once it has arrived.
  chat.say('Hello');
  const [hello] = getState().chatRoomReducer.unsent[chat.channel];
  await rest();
  expect(chat.stored()).toEqual(['Hello']);
  expect(await dispatch(deleteMessage(hello))).toBeUndefined();
  expect([chat.shown(), chat.stored()]).toEqual([[], []]);
});
