/*
 * Writes the comments under games by posting them as the players themselves, at past times.
 * seedComments gives one long talk to a fixed game, and a question with the host's answer to
 * several others. For both, write turns the lines into calls of did, oldest first, and keeps the
 * ids that come back so that later lines can reply to earlier ones. Users and games have to be in
 * the state before.
 */
import type { GameComment } from '@/domain/records';
import { chance } from '../random';
import type { State } from '../state';
import { ago, hour } from './ago';
import { did } from './life';
import { userId } from './players';

interface Line {
  by: string;
  says: string;
  /** So many minutes before the talk's last word. */
  earlier: number;
  /** The one of these lines that it answers. */
  answers?: number;
}

/** About a game that the first player hosts: somebody answers them, mentions them, and all have something to say. */
const longTalk: Line[] = [
  { by: 'asha', earlier: 44 * hour, says: 'How many balls do we need?' },
  { by: 'vikram', earlier: 43 * hour, says: '@asha two, and I have the pump', answers: 0 },
  { by: 'sanjay', earlier: 31 * hour, says: 'First time there for me. Is it real grass?' },
  { by: 'karthik', earlier: 30 * hour, says: 'It was, once', answers: 2 },
  { by: 'nisha', earlier: 27 * hour, says: 'Can I join if I’ve never played five-a-side?' },
  { by: 'asha', earlier: 26 * hour, says: '@nisha of course! Just come', answers: 4 },
  { by: 'divya', earlier: 14 * hour, says: '@asha bring the orange bibs, @karthik forgot the blue ones' },
  { by: 'karthik', earlier: 13 * hour, says: 'I didn’t forget them. They’re in the wash' },
  {
    by: 'divya',
    earlier: 4 * hour,
    says: 'The metro is quicker than the car, they’re digging up Second Avenue again',
  },
  { by: 'vikram', earlier: 0, says: 'I’ll be there from half past two to warm up' },
];

/** About public games, by their keys: somebody asks, the host answers. */
const questions: Record<string, [by: string, asks: string, answers: string]> = {
  under_the_tower: ['meera', 'Are studs allowed?', 'flat soles only, sorry'],
  smash_and_chai: ['nisha', 'Do we bring our own shuttles?', 'two each, I have some spare ones too'],
  last_bus_football: ['surya', 'Which bus is the last one?', 'the 23C. It leaves at ten past eleven'],
  looking_for_a_court: ['meera', 'Is there a bat for me?', 'you can have my old one'],
  two_overs_each: ['arjun', 'Leather or tennis ball?', 'tennis ball, we want to keep our toes'],
  deuce_again: ['priya', 'I’m slow in the morning, is that fine?', 'so are we'],
  everyone_pays_their_share: ['arjun', 'Any spot left that isn’t the goal?', 'for you? No'],
  off_the_glass: [
    'divya',
    'Never played padel. How hard is it?',
    'if you’ve held a racket before you’ll love it',
  ],
  twenty_laps_before_work: ['tara', 'Is there a slow lane?', 'yes, it’s mine, but I’ll share'],
};

export const seedComments = (state: State, now: Date) => {
  write(state, now, 'asha_and_friends', longTalk);
  for (const [key, [by, asks, answers]] of Object.entries(questions)) {
    // A game in `questions` may be missing from the state: the host is then undefined, and the
    // question is skipped.
    const host = state.users[state.games[`game_${key}`]?.host[0]];
    // With 120 drawn, the question is 190 minutes old and the answer 130, as write adds ten to
    // both.
    const answered = chance(key).whole(20, 12 * hour);
    if (host)
      write(state, now, key, [
        { by, earlier: answered + hour, says: asks },
        { by: host.handle, earlier: answered, says: `@${by} ${answers}`, answers: 0 },
      ]);
  }
};

const write = (state: State, now: Date, key: string, lines: Line[]) => {
  const ids: string[] = [];
  for (const { by, says, earlier, answers } of lines) {
    // Compared with undefined because 0 is a valid index. A reply names its parent instead of the
    // game, and `ids` holds just the lines already written, so a line can answer only an earlier
    // one.
    const [path, about] =
      answers === undefined
        ? ['v3/comment', { game: `game_${key}` }]
        : ['v3/comment/reply', { parent: ids[answers] }];
    const mentions = [...says.matchAll(/@(\w+)/g)].map(([, handle]) => userId(handle));
    const body = { ...about, message: says, mentions };
    const comment = did(state, ago(now, earlier + 10), userId(by), path, body) as GameComment;
    ids.push(comment._id);
  }
};
