import type { MessageType, NoticeType } from '@/domain/records';
import { duesOf } from '../gameMoney';
import type { State, StoredGame, StoredMessage } from '../state';
import { ago, day, hour } from './ago';
import { chance } from './random';

const talk = [
  'Who is in for this weekend?',
  'Count me in.',
  'I can bring two friends.',
  'Same place as last time?',
  'Yes, I will book the slot tonight.',
  'Running ten minutes late, start without me.',
  'Good game everyone!',
  'Someone left a blue bottle at the venue.',
  'That is mine, thank you!',
  'Can we start half an hour earlier next time?',
];

/** Before a game. */
const plans = [
  'Count me in.',
  'Who takes the metro with me?',
  'I do. Half an hour before?',
  'Perfect.',
  'I will bring water for everyone.',
  'And something sweet for afterwards?',
  'Only for the winners.',
  'See you there!',
];

/** What two friends write in a day; every second line is the other's. */
const days = [
  ['Good game yesterday!', 'My legs disagree.', 'You will thank them on Sunday.', 'Sunday? I am in.'],
  [
    'Did you see the new turf in Kilpauk?',
    'Not yet. Any good?',
    'Quick ground, bad parking.',
    'So we take the metro.',
    'And carry the balls?',
    'You carry the balls.',
  ],
  ['I booked six to seven.', 'Perfect, I will tell the others.', 'Karthik says he is in.'],
  ['Can you bring the green bibs?', 'They are in the wash.', 'Still?', 'Since March.'],
  ['Rain at five, they say.', 'They always say that.', 'Bring a towel.'],
  [
    'Who keeps goal tonight?',
    'Not me.',
    'Not me either.',
    'Then it is Arjun again.',
    'He will be delighted.',
  ],
];

/** The first players' talks with each other, with their clubs and about their games. */
export const seedChats = (state: State, now: Date, messages = 0) => {
  const [first, second] = Object.keys(state.users);
  for (const { channel, members } of Object.values(state.clubs)) chatter(state, channel, members, now);

  const friends = state.users[first].following.filter((id) => id !== second).slice(0, 3);
  for (const friend of friends) chatter(state, openSolo(state, first, friend), [friend, first], now);
  longTalk(state, openSolo(state, first, second), [second, first], now, messages);

  const own = Object.values(state.games).filter(({ users }) => users.includes(first));
  const coming = own.filter(({ start_time }) => Date.parse(start_time) > now.getTime());
  for (const { channel, users } of coming.slice(0, 5)) chatter(state, channel, users, now, plans);
  const old = own.find(({ name }) => name === 'The old times');
  if (old) wholeStory(state, old.channel, old.users, now);
  for (const game of own.filter((each) => duesOf(state, each).some(({ status }) => status === 'pending')))
    billNotice(state, game, now);

  // Of the newest few, the last two messages wait.
  const newest = Object.keys(state.messages)
    .sort((one, other) => lastTime(state, other).localeCompare(lastTime(state, one)))
    .slice(0, 3);
  for (const { _id, read } of Object.values(state.channels)) {
    const last = newest.includes(_id) ? state.messages[_id].at(-3)?.created_at : now.toISOString();
    for (const user of [first, second]) {
      // Whoever answers has read what came before.
      const own = state.messages[_id]?.findLast(({ author }) => author === user)?.created_at ?? '';
      read[user] = last && last > own ? last : own;
    }
  }
};

const lastTime = (state: State, channel: string) => state.messages[channel].at(-1)?.created_at ?? '';

const openSolo = (state: State, ...members: string[]) => {
  const _id = `channel_${members.join('_')}`;
  state.channels[_id] = { _id, type: 'solo', members, read: {} };
  return _id;
};

interface Line {
  author: string;
  message: string;
  type?: MessageType;
  message_type?: NoticeType;
}

/** Lines of a chat, the last one so many minutes ago and each so many after the one before. */
const write = (
  state: State,
  channel: string,
  now: Date,
  lines: Line[],
  last: number,
  gap: (at: number) => number,
) => {
  let minutes = last;
  const messages: StoredMessage[] = lines.toReversed().map((line, at) => {
    const message = {
      _id: `${channel.replace('channel', 'message')}_${lines.length - at}`,
      type: 'text' as const,
      ...line,
      created_at: ago(now, minutes),
      is_deleted: false,
    };
    minutes += gap(lines.length - at);
    return message;
  });
  state.messages[channel] = messages.reverse();
};

/** A few messages; the last one came from the first of the people, some hours ago. */
const chatter = (state: State, channel: string, people: string[], now: Date, says = talk) => {
  const luck = chance(channel);
  const start = luck.whole(0, says.length - 1);
  const length = luck.whole(2, 8);
  const lines = Array.from({ length }, (_, at) => ({
    message: says[(start + at) % says.length],
    author: people[(length - 1 - at) % people.length],
  }));
  write(state, channel, now, lines, luck.whole(5, 2000), () => luck.whole(1, 300));
};

/** Weeks of it, or until there are so many messages. The last one came from the first of the people. */
const longTalk = (state: State, channel: string, people: string[], now: Date, messages: number) => {
  const luck = chance(channel);
  const length = Math.max(24, Math.ceil((messages / days.flat().length) * days.length));
  const weeks = Array.from({ length }, (_, at) => days[at % days.length]).flat();
  const begins = new Set(days.map(([line]) => line));
  const lines = weeks.map((message, at) => ({ message, author: people[(weeks.length - 1 - at) % 2] }));
  write(state, channel, now, lines, 40, (at) =>
    begins.has(lines[at - 1].message) ? day - luck.whole(10, 90) : luck.whole(1, 4),
  );
};

/** Whoever owes a share can pay it from the chat, too. */
const billNotice = (state: State, { channel, host: [author], end_time }: StoredGame, now: Date) => {
  const message = `${state.users[author].handle} has split the bill`;
  const minutesAgo = (now.getTime() - Date.parse(end_time)) / 60_000 - hour;
  const notice: Line = { type: 'system_message', message_type: 'split_bill', message, author };
  write(state, channel, now, [notice], minutesAgo, () => 0);
};

/** A game in whose chat everything has happened that can be told there. */
const wholeStory = (state: State, channel: string, [host, player, other]: string[], now: Date) => {
  const handle = (id: string) => state.users[id].handle;
  const notices: [NoticeType, string, string?][] = [
    ['game_request', `${handle(other)} asked to join the game`, other],
    ['joined', `${handle(other)} joined the game`, other],
    ['joined', `${handle(player)} joined the game`, player],
    ['game_edited', `${handle(host)} changed the game: 6 v 6, up to 12 players`],
    ['game_bookedout', 'Another group has booked this slot.'],
    ['slot_available', 'The slot of your game is free again. Book it before somebody else does.'],
    ['game_expired', 'Nobody booked the slot in time.'],
    [
      'vm_cancellation',
      'The venue had to cancel: the floodlights are broken. Your money is on its way back.',
    ],
    ['cancellation', `${handle(host)} has cancelled the game.`],
    ['game_booked', 'The slot of this game is booked.'],
    ['left_the_game', `${handle(other)} left the game`, other],
    ['kick_player', `${handle(other)} was removed from the game`, other],
    ['split_bill', `${handle(host)} has split the bill. Pay your share to settle it.`],
    ['mvp_open', 'Who was the best player of the game? Vote now.'],
    ['mvp_vote', `${handle(host)} voted for ${handle(player)}`],
    ['mvp_closed', `${handle(player)} is the MVP of the game!`],
    ['no_mvp', 'Nobody voted: this game has no MVP.'],
    ['club_joined', `${handle(other)} joined the club`, other],
    ['left_the_club', `${handle(other)} left the club`, other],
    ['club_kickout', `${handle(other)} was removed from the club`, other],
  ];
  const lines: Line[] = [
    { message: 'The old gang is back!', author: host },
    ...notices.map(([message_type, message, author = host]) => ({
      type: 'system_message' as const,
      message_type,
      message,
      author,
    })),
    { type: 'mvp_poll', message: 'Vote for the best player of the game.', author: host },
    { type: 'mvp_delare', message: 'The votes are counted.', author: host },
    { message: 'What a story. Same time next month?', author: player },
  ];
  write(state, channel, now, lines, 9 * day, () => 2 * hour);
};
