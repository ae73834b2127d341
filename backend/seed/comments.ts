import type { State, StoredComment } from '../state';
import { ago, hour } from './ago';

/** Who writes what, so many minutes before the talk's last word. Replies stand below the comment that they answer. */
interface Line {
  by: string;
  earlier: number;
  says: string;
  replies?: Line[];
}

/** About a game that the first player hosts: somebody answers them, mentions them, and all have something to say. */
const longTalk: Line[] = [
  {
    by: 'asha',
    earlier: 64 * hour,
    says: 'How many balls shall we bring?',
    replies: [{ by: 'vikram', earlier: 63 * hour, says: '@asha six is fine, I will be there at half past' }],
  },
  { by: 'arjun', earlier: 50 * hour, says: 'First time there for me. Is it real grass?' },
  { by: 'priya', earlier: 41 * hour, says: 'It was, once.' },
  {
    by: 'divya',
    earlier: 21 * hour,
    says: '@asha bring the orange bibs, the blue ones are @karthik only',
  },
  { by: 'karthik', earlier: 12 * hour, says: 'They are still in the wash. Orange it is.' },
  { by: 'divya', earlier: 2 * hour, says: 'I have room for two in the car.' },
  { by: 'vikram', earlier: 0, says: 'Warming up from half past two. Who is in?' },
];

const weeklyTalk: Line[] = [
  { by: 'divya', earlier: hour, says: 'Last one there carries the goals.' },
  { by: 'karthik', earlier: 0, says: 'Then I will be early for once.' },
];

const question = (by: string, asks: string, host: string, answers: string): Line[] => [
  { by, earlier: 3 * hour, says: asks, replies: [{ by: host, earlier: hour, says: `@${by} ${answers}` }] },
];

/** About public games, by name: somebody asks, the host answers. */
const questions: Record<string, [by: string, asks: string, answers: string]> = {
  'Under the tower': ['meera', 'Are studs allowed?', 'only flat soles, sorry'],
  'Smash and chai': ['nisha', 'Do we bring our own shuttles?', 'two are enough. The chai is on me'],
  'Last bus football': ['rahul', 'Which bus is the last one?', 'the 23C, ten minutes after the whistle'],
  'Looking for a court': ['meera', 'Is there a bat for me?', 'there are three'],
};

export const seedComments = (state: State, now: Date) => {
  for (const { _id, name, host, start_time } of Object.values(state.games)) {
    const asked = questions[name];
    if (name === 'Asha and friends') state.comments[_id] = written(_id, longTalk, now);
    else if (name.startsWith('Weekly football') && host.includes('user_asha'))
      state.comments[_id] = written(_id, weeklyTalk, new Date(Date.parse(start_time) - 20 * 3_600_000));
    else if (asked && Date.parse(start_time) > now.getTime()) {
      const [by, asks, answers] = asked;
      state.comments[_id] = written(_id, question(by, asks, state.users[host[0]].handle, answers), now);
    }
  }
};

const written = (gameId: string, talk: Line[], end: Date): StoredComment[] => {
  const comments: StoredComment[] = [];
  const write = ({ by, earlier, says, replies = [] }: Line, parent?: string) => {
    const _id = `comment_${gameId}_${comments.length + 1}`;
    const created_at = ago(end, earlier);
    comments.push({ _id, user: `user_${by}`, message: says, parent, created_at });
    for (const reply of replies) write(reply, _id);
  };
  for (const line of talk) write(line);
  return comments;
};
