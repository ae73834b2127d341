/*
 * Fills the chats of games, clubs and pairs of friends with messages, then works out how far each
 * member has read. seedChats adds all the talk first and sets the read marks last, as the marks
 * are taken from the messages that are there by then. Pairs get their channels from seedTalks,
 * while games and clubs must have theirs already. What the steps share is `state.messages`, where
 * the end of a channel's list counts as its newest message.
 */
import { membersOf } from '../members';
import type { State } from '../state';
import { hour } from './ago';
import { talkInClubs } from './clubs';
import { talkInGames } from './games';
import type { Plan } from './ownGames';
import { userId } from './players';
import { addTalk } from './talk';

/** What two friends write, the last line so many minutes ago. */
const talks: { of: [string, string]; last: number; talk: string }[] = [
  {
    of: ['asha', 'vikram'],
    last: 25,
    talk: `
      vikram: Are you alive?
      asha: I took the lift to the first floor
      vikram: So no
      asha: Good game though

      asha: Have you been to the new turf in Kilpauk?
      vikram: Last week, with the office. Quick ground, no parking
      asha: Then we take the metro
      vikram: And who carries the balls?
      asha: You wanted to get fit

      vikram: Amma asks when you're coming for dinner
      asha: What is she making?
      vikram: Does it matter?
      asha: No. Friday?
      vikram: Friday

      asha: You still have my pump
      vikram: Which pump?
      asha: The one you needed for five minutes
      vikram: It's a good pump

      vikram: Can you bring bibs tonight? Karthik's are in the wash
      asha: Again?
      vikram: Still

      vikram: Six or seven tomorrow?
      asha: Seven, I have a call till half past six
      vikram: Ok, booked

      asha: Reached home?
      vikram: Just now. 40 minutes for 4 km
      asha: You could have walked
      vikram: My legs are for football only

      asha: Can you pick up the trophy for the MVP? The shop is next to your office
      vikram: Got it. It says "BEST MUM"
      asha: Perfect

      vikram: Who goes in goal?
      asha: Not me
      vikram: Not me either
      asha: So Arjun. You tell him

      asha: Did you get the photos from the reunion?
      vikram: No, too big
      asha: I'll put them on a stick
      vikram: What year is it?

      asha: How much do I owe you for last week?
      vikram: It's in the app
      asha: Paid!

      vikram: They say rain from five
      asha: They always say that

      vikram: It rained
      asha: I noticed. My shoes are in the oven
      vikram: In the WHAT?
      asha: Next to it. Next to it

      vikram: Is Meera coming?
      asha: She says she's on the way
      vikram: So she's in the shower

      vikram: Your cousin plays well
      asha: Which one?
      vikram: The one who put it through my legs
      asha: All of them did

      asha: Forgot my shoes. What size are you?
      vikram: Ten
      asha: I'm six. Going home quickly, start without me

      asha: Sorry again that I overslept
      vikram: Breakfast was good, you're forgiven
      vikram: It's still on your profile though

      vikram: Are we playing every day now?
      asha: It just happens
      vikram: My boss thinks I'm ill

      vikram: I've thought about it and it WAS offside
      asha: Let it go. Is Velachery booked?
      vikram: I'm on it
      asha: You said that yesterday
      vikram: And I'm still on it
    `,
  },
  {
    of: ['asha', 'divya'],
    last: 3 * hour,
    talk: `
      divya: I want to play on my birthday. Is that weird?
      asha: It would be weird if you didn't

      divya: You're on the WAITLIST. For my birthday
      asha: I was in a meeting when it filled up!
      divya: Somebody always drops out. Bring shoes
      asha: I'm bringing a present and shoes
    `,
  },
  {
    of: ['asha', 'meera'],
    last: 8 * hour,
    talk: `
      meera: Is Vikram angry because of the money?
      asha: No, he just likes to type
      meera: Salary comes next week, I pay you both then
      asha: No stress. I still have your blue bottle
      meera: Keep it as a deposit
    `,
  },
  {
    of: ['asha', 'arjun'],
    last: 4 * hour,
    talk: `
      arjun: You left my game :(
      asha: It's in Adyar at ten, Arjun. I'd have to get up at eight
      arjun: People get up at eight
      asha: Next time in Anna Nagar and I'm the first one there
    `,
  },
  {
    of: ['vikram', 'meera'],
    last: 6 * hour,
    talk: `
      vikram: Hi Meera! Your share for Kumar's game is still open
      meera: I know, sorry! Next week, promise
      vikram: Ok. He says hi by the way, and that you're a good defender
      meera: Then he should pay my share
    `,
  },
  {
    of: ['vikram', 'karthik'],
    last: 2 * hour,
    talk: `
      karthik: So I'm in your team?
      vikram: First pick
      karthik: I've never been anybody's first pick
      vikram: You're the one with the bibs
    `,
  },
  {
    of: ['meera', 'divya'],
    last: 7 * hour,
    talk: `
      divya: Tennis on Thursday? Your club has a court left
      meera: Yes! Can you drop me home after?
      divya: Sure, it's on the way
      meera: It's really not, but thank you
    `,
  },
];

/** The first two say it all over again until there are so many messages. */
const seedTalks = (state: State, now: Date, messages: number) => {
  const [first] = talks;
  // Splitting at ': ' gives at least one piece, so nothing is divided by zero. With the default of
  // 0 messages, Math.max keeps one copy; if the talk came to 60 pieces, 150 messages would need
  // ceil(2.5), so three copies.
  const times = Math.max(1, Math.ceil(messages / first.talk.split(': ').length));
  for (const { of, last, talk } of [{ ...first, talk: first.talk.repeat(times) }, ...talks.slice(1)]) {
    const members = of.map(userId);
    const _id = `channel_${members.join('_')}`;
    state.channels[_id] = { _id, type: 'solo', members, read: {} };
    state.messages[_id] = [];
    addTalk(state, now, _id, members, talk, last);
  }
};

/** Of the newest few chats in which somebody else had the last word, a player hasn't read the last two messages yet. */
const newChats = 3;

/**
 * The games of `ownGames` and the clubs have to be in the state by now: they are looked up by id
 * and destructured, which throws on a missing one. `messages` only stretches the first pair's
 * chat.
 */
export const seedChats = (state: State, now: Date, ownGames: Plan[], messages = 0) => {
  talkInGames(state, now);
  talkInClubs(state, now);
  for (const { key, talk = '' } of ownGames) {
    const { channel, users } = state.games[`game_${key}`];
    addTalk(state, now, channel, users, talk);
  }
  seedTalks(state, now, messages);
  const found: Record<string, number> = {};
  // Object.values gives a new array, so sorting leaves `state.channels` as it is. The order
  // matters because the loop below hands out each player's unread chats in it; a channel without
  // messages has the time '' and comes last.
  const newestFirst = Object.values(state.channels).sort((one, other) =>
    lastTime(state, other._id).localeCompare(lastTime(state, one._id)),
  );
  for (const channel of newestFirst) {
    const held = state.messages[channel._id];
    // Club channels are stored with an empty `members`, so the list is asked of membersOf and not
    // read off the channel.
    for (const user of membersOf(state, channel)) {
      // A player with five chats that others ended gets the newest three as unread; the count in
      // `found` then stops the other two, which are read to the end.
      const isNew = held.at(-1)?.author !== user && (found[user] ?? 0) < newChats;
      if (isNew) found[user] = (found[user] ?? 0) + 1;
      // The third message from the end is the last one read, which leaves two. With fewer than
      // three messages this is undefined, and `own` decides below.
      const last = isNew ? held.at(-3)?.created_at : lastTime(state, channel._id);
      // Whoever answers has read what came before.
      const own = held.findLast(({ author }) => author === user)?.created_at ?? '';
      // The later time wins. If others wrote at 10:00 and 10:01, the player at 10:02 and somebody
      // else at 10:03, `last` is 10:01 but `own` is 10:02, so just one message stays unread.
      channel.read[user] = last && last > own ? last : own;
    }
  }
};

const lastTime = (state: State, channel: string) => state.messages[channel].at(-1)?.created_at ?? '';
