import type { NoticeType } from '@/domain/records';
import { newId } from '../ids';
import { chance } from '../random';
import type { State, StoredMessage } from '../state';
import { ago, day, hour, later } from './ago';
import { userId } from './players';

interface Line {
  author: string;
  message: string;
  /** After the line before, in minutes. */
  pause: number;
}

/** What comes and goes in a chat while they talk. */
const asides: (NoticeType | undefined)[] = [
  undefined,
  'joined',
  'left_the_game',
  'kick_player',
  'mvp_vote',
  'club_joined',
  'left_the_club',
  'club_kickout',
];

/**
 * Adds a talk to a chat, written as one reads it: "who: what", by user name or by number among `people`. After an empty
 * line they go on the next day. After dashes they talk of the next thing that the chat tells: the game is over, or
 * cancelled, or its bill is split. What is later than now isn't said yet, and who isn't there says nothing.
 */
export const addTalk = (
  state: State,
  now: Date,
  channel: string,
  people: string[],
  talk: string,
  /** So long ago was the last line, where the chat has told nothing. */
  last = chance(`${channel} last`).whole(20, 280),
) => {
  const luck = chance(`${channel} talk`);
  const messages = state.messages[channel];
  const told = messages
    .filter(({ message_type }) => !asides.includes(message_type))
    .map(({ created_at }) => created_at);
  const said = talk.split(/^ *-+ *$/m).flatMap((part, at): StoredMessage[] => {
    const lines = readLines(part, people, luck);
    if (at > 0 && !told[at - 1]) return [];
    const end = told[0] ? ago(told[0], luck.whole(hour + 2, hour + 50)) : ago(now, last);
    const whole = lines.reduce((sum, { pause }) => sum + pause, 0);
    let time = at === 0 ? ago(end, whole) : later(told[at - 1], luck.whole(2, 15));
    return lines.map(({ author, message, pause }) => {
      time = later(time, pause);
      return {
        _id: newId('message'),
        type: 'text',
        author,
        message,
        created_at: time,
        is_deleted: false,
      };
    });
  });
  state.messages[channel] = [
    ...messages,
    ...said.filter(({ created_at }) => created_at < now.toISOString()),
  ].sort((one, other) => one.created_at.localeCompare(other.created_at));
};

const readLines = (text: string, people: string[], luck: ReturnType<typeof chance>): Line[] => {
  let pause = 0;
  return text
    .trim()
    .split('\n')
    .flatMap((line) => {
      const [, who, message] = /^ *(\w+): (.+)$/.exec(line) ?? [];
      if (!who) {
        pause = day - luck.whole(0, 4 * hour);
        return [];
      }
      const author = people[Number(who) - 1] ?? userId(who);
      if (!people.includes(author)) return [];
      const read = { author, message, pause };
      pause = luck.whole(1, 6);
      return [read];
    });
};
