/*
 * Plays a chat between the store and a backend in the same process, and compares what the screen
 * would show with what the backend has stored. `start` opens a session, a game channel and its
 * room, and returns helpers that write, read and compare. The tests then spoil either the line, by
 * wrapping `backendRooms`, or the requests, by replacing the axios adapter, and let `deliver` or a
 * fresh read put things right. As little is awaited on the way, `rest` has to run before a result
 * is looked at.
 */
import { addGame } from '@tests/addGame';
import { backendRooms } from '@tests/backendRooms';
import { walkWithMishaps } from '@tests/mishaps';
import { player } from '@tests/player';
import { cutOff, delayReply, loseReplies, startSession } from '@tests/session';
import { AxiosError, getAdapter } from 'axios';
import { expect, test } from 'vitest';
import { getData } from '@/platform/storage';
import { instance } from '@/server/client';
import { changeRoomLines, type OpenRoomLine } from '@/server/rooms';
import { store } from '@/store/store';
import { deleteMessage, deliver, loadNewest, loadOlder, nameOf, openThread, startChat } from './actions';
import { enterRoom } from './room';
import { newMessage, threadRows } from './rules';
import { keepUnsent, restoreUnsent } from './unsent';

const { dispatch, getState } = store;

/** Each walks a road many times. */
const timeout = 60_000;

/** Everything runs in this process: once it has had its turns, it rests. */
const rest = async () => {
  // Each `setImmediate` lets the waiting promise callbacks run first, so thirty turns carry a
  // chain of requests and answers to its end without waiting on a clock.
  for (let turns = 0; turns < 30; turns += 1) await new Promise((resolve) => setImmediate(resolve));
};

/** Asha in the chat of a game with Meera. */
const start = (lines = backendRooms) => {
  // The session comes first, since game, players and lines are built on its backend. The lines are
  // set before `enterRoom`, which joins at once.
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
    // The text serves as `messageId` too. The backend stores the same id once, so Meera's texts
    // within a chat have to differ.
    meeraSays: (message: string) =>
      meera.post('v3/dm/failed', { messages: [{ channel, message, messageId: message }] }),
    // A deleted message stays in the backend's state with a flag, so it is filtered out here.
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

/**
 * What has arrived bears no mark, so `shown` can equal `stored` only when nothing is pending or
 * refused any more.
 */
const marks = { '': '', PENDING: ' …', FAILED: ' !' };

type Chat = ReturnType<typeof start>;

const talk = async ({ say, meeraSays }: Chat) => {
  // The room is not open yet: this one goes another way than the others.
  say('At six?');
  // Without a mishap the room has joined and caught up after this, so the two later texts go
  // straight over the line, while the first one needed a delivery.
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
  // A mishap may change which text arrives first, so only the sorted texts are fixed. The screen
  // still has to follow the backend's order, both before and after a fresh read.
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
      // There is no channel yet: the text is kept under the name made from `opens`, and carries
      // `opens` along so that its chat can be started later.
      dispatch(keepUnsent({ ...newMessage(me, nameOf(opens), 'Hi Karthik'), opens }));
      await dispatch(startChat(opens));
      await dispatch(deliver());
    },
    end: async ({ backend: { state } }) => {
      // A mishap on the road may have left the text unsent, so it gets one more delivery before
      // anything is counted.
      await dispatch(deliver());
      const chats = Object.values(state.channels).filter(
        ({ type, members }) =>
          type === 'solo' && ['user_asha', 'user_karthik'].every((id) => members.includes(id)),
      );
      expect(chats).toHaveLength(1);
      // `toMatchObject` compares the length of an array too, so a text that was stored twice would
      // fail here.
      expect(state.messages[chats[0]._id]).toMatchObject([{ author: 'user_asha', message: 'Hi Karthik' }]);
      expect(getState().chatRoomReducer.unsent).toEqual({});
    },
  }),
);

test('a first text is on the device at every moment, should the app end there', async () => {
  const { me } = startSession();
  const opens = { user: 'user_karthik' };
  dispatch(keepUnsent({ ...newMessage(me, nameOf(opens), 'Hi Karthik'), opens }));
  await rest();
  const stored = async () => Object.keys((await getData<object>('unsentMessage')) ?? {});
  dispatch(startChat(opens));
  const seen = [];
  // Reads the storage over and over while the chat starts, until one entry is left and it no
  // longer bears the provisional name. Counts of 1, 2, 1 are fine, as the text may stand under
  // both names for a while; 1, 0, 1 would mean a moment at which closing the app loses it.
  while (seen.at(-1) !== 1 || (await stored())[0] === nameOf(opens)) seen.push((await stored()).length);
  expect(seen).not.toContain(0);
});

test('what the support was asked before the app was closed still reaches it', async () => {
  const { backend, me } = startSession();
  const opens = { support: 'general', id: undefined } as const;
  dispatch(keepUnsent({ ...newMessage(me, nameOf(opens), 'Where is my refund?', true), opens }));
  await rest();
  // Empties the memory as closing the app would. The copy on the device remains, which is why the
  // turns before this are needed: they let it be written.
  dispatch({ type: 'UNSENT_CHANGED', payload: {} });
  await dispatch(restoreUnsent());
  await dispatch(deliver());
  const chat = Object.values(backend.state.channels).find(({ type }) => type === 'support');
  expect(backend.state.messages[chat?._id ?? '']).toMatchObject([
    { message: 'Where is my refund?' },
    { author: 'support' },
  ]);
});

test('a text whose chat was refused reaches it once the chat can be started after all', async () => {
  const { backend, me } = startSession();
  const opens = { support: 'game', id: 'game_late' } as const;
  dispatch(keepUnsent({ ...newMessage(me, nameOf(opens), 'Nobody came', true), opens }));
  // No game has this id yet, so the chat can't be started and the text is marked as failed.
  await dispatch(deliver());
  expect(getState().chatRoomReducer.unsent[nameOf(opens)]).toMatchObject([{ failed: true }]);
  addGame(backend, ['asha'], { _id: opens.id });
  // A start that succeeds has to free the refused text as well, or the delivery after it would
  // leave it in `unsent`.
  const answer = await dispatch(startChat(opens));
  await dispatch(deliver());
  expect(backend.state.messages[answer.ok ? answer.data._id : '']).toMatchObject([
    { message: 'Nobody came' },
    { author: 'support' },
  ]);
  expect(getState().chatRoomReducer.unsent).toEqual({});
});

/** The `at`th event on the lines is lost with the connection, which comes back, or it comes twice. */
const badLines =
  (at: number, mishap: 'lost' | 'twice', count: { events: number }) =>
  (backend: Chat['backend']): OpenRoomLine =>
  (hear) => {
    // Both kinds of event that the backend sends are counted here, and those that the app emits
    // further down. All else in `hear` passes uncounted.
    const open = () =>
      backendRooms(backend)({ ...hear, join_room: pass('join_room'), send_message: pass('send_message') });
    const pass =
      (name: 'join_room' | 'send_message') =>
      (text = '') =>
        meet(() => hear[name](text));
    const meet = (event: () => void) => {
      // One count runs over both directions, from 1, so an `at` of 0 spoils nothing.
      count.events += 1;
      if (count.events !== at) return event();
      if (mishap === 'twice') {
        event();
        event();
      } else {
        // The event itself is dropped. The old line is closed before the room hears of the break,
        // and `line` then points to the new one, so that later calls of `emit` and `close` reach
        // it.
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
    // The first round runs undisturbed and finds out how many events there are; each later one
    // spoils the next event. The bound is read anew each time, since a lost connection joins again
    // and so adds events of its own.
    for (let at = 0; at <= count.events; at += 1) {
      count.events = 0;
      const chat = start(badLines(at, mishap, count));
      await talk(chat);
      await allIsThere(chat);
      chat.room.close();
    }
    // Guards the loop itself: were the events not counted, it would end after the first round and
    // prove nothing.
    expect(count.events).toBeGreaterThan(6);
  },
);

/** Asha in the chat, on a line that `breakOff` cuts until the function that it returns. */
const startOnThinLine = () => {
  // Does nothing until the room opens its line, which puts the real function in its place.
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
    // Looks up `line` at each call: after a break it is another one than at the start.
    return { emit: (name, text) => line.emit(name, text), close: () => line.close() };
  });
  // Calls through the variable rather than handing out its value, so the function that is set when
  // the line opens is found however late that happens.
  return { ...chat, breakOff: () => breakOff() };
};

/** The backend gives so many messages at most, whatever it is asked for. */
const limitPages = (longest: number) => {
  // `getAdapter` turns the configured default into a function that can be called, so the new
  // adapter can pass requests on and change only the answers.
  const usual = getAdapter(instance.defaults.adapter);
  instance.defaults.adapter = async (config) => {
    const response = await usual(config);
    // Pages run from new to old, so the cut below keeps the newest messages.
    const isPage = config.url?.startsWith('v3/dm') && Array.isArray(response.data?.data);
    return isPage
      ? { ...response, data: { ...response.data, data: response.data.data.slice(0, longest) } }
      : response;
  };
};

test.each([100, 20])(
  'whoever was away while a busy group talked finds all of it there, in order, by pages of %i',
  async (longest) => {
    const { breakOff, meeraSays, say, shown, stored, channel } = startOnThinLine();
    limitPages(longest);
    await meeraSays('Who is in?');
    await rest();
    const mend = breakOff();
    for (let at = 1; at <= 145; at += 1) await meeraSays(`Line ${at}`);
    // What goes out by itself comes back before the chat has caught up.
    say('I am back');
    await dispatch(deliver());
    // The 145 lines between these two are still unknown to the app: only the answer to the
    // delivery has come in.
    expect(shown()).toEqual(['Who is in?', 'I am back']);
    await meeraSays('At last');
    mend();
    await rest();
    expect(shown()).toEqual(stored().slice(-longest));

    const thread = () => getState().chatRoomReducer.threads[channel];
    // The last message held is the oldest, and each round asks for those before it. If
    // `isComplete` were set too early, the comparison below would miss the start of the talk.
    while (!thread()?.isComplete) await dispatch(loadOlder(channel, thread()?.messages.at(-1)?._id ?? ''));
    expect(shown()).toEqual(stored());
    expect(stored()).toHaveLength(148);

    // After a short break nothing of it is lost again.
    const mendAgain = breakOff();
    // Only this one is missed, so the newest page overlaps what is held. The older pages then have
    // to stay, and all 149 messages remain in sight.
    await meeraSays('See you');
    mendAgain();
    await rest();
    expect(shown()).toEqual(stored());
  },
);

// In the first case 70 messages are newer than the deleted one, 40 from before the break and 30
// from during it. In the second it is the oldest of all, with 20 after it and none added.
test.each([
  [45, 'Line 5', 30],
  [21, 'Line 1', 0],
])('of %i messages what was deleted during a break is gone: %s', async (before, deleted, after) => {
  const { breakOff, meeraSays, shown, stored, channel, backend } = startOnThinLine();
  for (let at = 1; at <= before; at += 1) await meeraSays(`Line ${at}`);
  await rest();
  const mend = breakOff();
  const { _id } = backend.state.messages[channel].find(({ message }) => message === deleted)!;
  // The line is down, so the app can notice the deletion only from what it reads after the break.
  await player(backend, 'meera').post(`v3/dm/clear/failed/${_id}`);
  for (let at = 1; at <= after; at += 1) await meeraSays(`Later ${at}`);
  mend();
  await rest();
  expect(shown()).toEqual(stored());
});

test('what was said during a break is read as soon as the backend answers again', async () => {
  const { breakOff, ...chat } = startOnThinLine();
  await rest();
  const mend = breakOff();
  await chat.meeraSays('Are you there?');
  // The line comes back before the backend answers: the room joins, but its read fails and there
  // is nothing to show.
  const reconnect = cutOff('v3/dm/');
  mend();
  await rest();
  expect(chat.shown()).toEqual([]);
  reconnect();
  // The room repeats its read until it gets an answer, which may take longer than a few turns, so
  // this polls.
  await expect.poll(chat.shown).toEqual(['Are you there?']);
});

test('what was written offline stays in sight once it has gone out, also where no answer brings it back', async () => {
  // This line never confirms a join, so the room never catches up, and what is said waits in
  // `unsent` for a delivery.
  const chat = start(() => () => ({ emit: () => {}, close: () => {} }));
  chat.say('One');
  await rest();
  const usual = getAdapter(instance.defaults.adapter);
  instance.defaults.adapter = async (config) => {
    const response = await usual(config);
    // The text is stored, but the answer lists no message. The app has to show it as arrived from
    // its own copy.
    return config.url === 'v3/dm/failed' ? { ...response, data: { status: 'success' } } : response;
  };
  await dispatch(deliver());
  expect(chat.shown()).toEqual(['One']);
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

/** The backend breaks down over the next request of a path. */
const breakDown = (path: string) => {
  const usual = getAdapter(instance.defaults.adapter);
  let isWhole = true;
  instance.defaults.adapter = async (config) => {
    if (!isWhole || config.url !== path) return usual(config);
    // Set before the throw, so that only one request fails and the next delivery gets through.
    isWhole = false;
    const response = { status: 500, statusText: '', headers: {}, config, data: null };
    // A custom adapter has to reject by itself: axios checks the status inside its own adapters,
    // so a 500 that was merely returned would count as a success.
    throw new AxiosError('', AxiosError.ERR_BAD_RESPONSE, config, null, response);
  };
  // There is nothing to undo, but the test calls what it gets here, as it does with `delayReply`.
  return () => {};
};

// With a server error the request never reaches the backend, so nothing is stored. With a late
// answer 'One' is stored already, and 'Two' still waits behind it.
test.each([
  ['ends in a server error', breakDown, []],
  ['is answered late', delayReply, ['One']],
])('a text that %s holds up no other chat', async (_, spoilNext, arrived) => {
  const chat = start(() => () => ({ emit: () => {}, close: () => {} }));
  const { backend, say, write, stored } = chat;
  const other = addGame(backend, ['asha', 'vikram'], { _id: 'game_two', channel: 'channel_two' });
  say('One');
  say('Two');
  dispatch(keepUnsent({ ...write('Elsewhere'), channel: other.channel }));
  const goOn = spoilNext('v3/dm/failed');
  // Not awaited: with a late answer it can't end before `goOn` is called.
  const delivery = dispatch(deliver());
  await rest();
  expect(stored()).toEqual(arrived);
  expect(backend.state.messages[other.channel]).toMatchObject([{ message: 'Elsewhere' }]);
  goOn();
  await delivery;
  await dispatch(deliver());
  expect(stored()).toEqual(['One', 'Two']);
});

test('a refused message says why, and holds up nothing', async () => {
  const chat = start(() => () => ({ emit: () => {}, close: () => {} }));
  const long = 'x'.repeat(6000);
  chat.say(long);
  chat.say('Short');
  await dispatch(deliver());
  // The refused text was written first, yet it stands below the other and did not keep it back.
  expect(chat.shown()).toEqual(['Short', `${long} !`]);
  const [refused] = getState().chatRoomReducer.unsent[chat.channel];
  expect(refused.failure).toBe('This text is longer than 5000 characters.');
  await dispatch(deleteMessage(refused));
  expect(chat.shown()).toEqual(['Short']);
});

test.each([
  ['before', true],
  ['after', false],
])('a text that was deleted without an echo is read by nobody, if it arrives %s that', async (_, isFirst) => {
  const late: (() => void)[] = [];
  const chat = start((backend) => (hear) => {
    // The backend's echo is swallowed, so the app can't tell whether the text that it sent has
    // arrived.
    const line = backendRooms(backend)({ ...hear, send_message: () => {} });
    const emit: typeof line.emit = (name, text) => {
      // Joining has to get through in both cases, or the room would never send over the line. In
      // the second case the text itself is held back until after the deletion.
      if (name === 'join_room' || isFirst) line.emit(name, text);
      else late.push(() => line.emit(name, text));
    };
    return { ...line, emit };
  });
  await rest();
  chat.say('Oops');
  await rest();
  expect(chat.stored()).toEqual(isFirst ? ['Oops'] : []);
  await dispatch(deleteMessage(getState().chatRoomReducer.unsent[chat.channel][0]));
  await dispatch(deliver());
  // The late text meets a backend that has already heard of the deletion, and must not bring the
  // message back.
  for (const arrive of late) arrive();
  await rest();
  expect([chat.stored(), getState().chatRoomReducer.unsent]).toEqual([[], {}]);
  // A text that came first has left one entry in the outbox before it was deleted; one that comes
  // after the deletion must leave none.
  expect(chat.backend.state.outbox.filter(({ text }) => text.includes('Oops'))).toHaveLength(isFirst ? 1 : 0);
});

test('a text that was deleted without an echo goes out once more, also where no answer tells of it', async () => {
  const chat = start(() => () => ({ emit: () => {}, close: () => {} }));
  chat.say('Oops');
  const restore = loseReplies('v3/dm/failed');
  await dispatch(deliver());
  restore();
  await dispatch(deleteMessage(getState().chatRoomReducer.unsent[chat.channel][0]));
  const usual = getAdapter(instance.defaults.adapter);
  // From here on the handover is answered without reaching the backend: a success that names no
  // message. The deletion still has to leave nothing behind on either side.
  instance.defaults.adapter = async (config) => {
    if (config.url !== 'v3/dm/failed') return usual(config);
    const response = { status: 200, statusText: '', headers: {}, config, data: { status: 'success' } };
    return response;
  };
  await dispatch(deliver());
  await rest();
  expect([chat.stored(), getState().chatRoomReducer.unsent]).toEqual([[], {}]);
});

test('a message that is deleted while it is on its way is deleted for everyone once it has arrived', async () => {
  const chat = start();
  await rest();
  chat.say('Oops');
  const [oops] = getState().chatRoomReducer.unsent[chat.channel];
  await dispatch(deleteMessage(oops));
  // Gone from the screen at once, before the backend knows of it; its echo must not bring it back
  // either.
  expect(chat.shown()).toEqual([]);
  await rest();
  expect(chat.shown()).toEqual([]);
  expect(chat.stored()).toEqual([]);
  expect(getState().chatRoomReducer.unsent).toEqual({});

  // Chosen while it was on its way, and deleted once it has arrived.
  chat.say('Hello');
  // Taken while still unsent, so it is out of date once the echo has come. `deleteMessage` has to
  // find the arrived message by this older object.
  const [hello] = getState().chatRoomReducer.unsent[chat.channel];
  await rest();
  expect(chat.stored()).toEqual(['Hello']);
  expect(await dispatch(deleteMessage(hello))).toBeUndefined();
  expect([chat.shown(), chat.stored()]).toEqual([[], []]);
});
