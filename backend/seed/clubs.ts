/*
 * Makes a fixed set of clubs, each with a founder, members who joined bit by bit, and a chat.
 * seedClubs stores a club with just its founder, then lets the others in through joinClub at past
 * times, from the earliest to the latest. talkInClubs adds the conversation in a separate step,
 * called by seedChats; it finds the clubs by the slug of their names and so needs seedClubs to
 * have run.
 */
import type { ClubSport, SportKey } from '@/domain/records';
import { joinClub } from '../endpoints/clubMembers';
import { addMessage } from '../notices';
import { chance, slug } from '../random';
import type { State, StoredClub } from '../state';
import { ago, day, hour, later } from './ago';
import { inPast } from './life';
import { isFriend, userId } from './players';
import { addTalk } from './talk';

interface Plan {
  name: string;
  description: string;
  sport: ClubSport[];
  /** Friends, by user name. */
  of: string[];
  /** The first of them has created it, else a stranger. */
  isTheirs?: true;
  /** And so many strangers. */
  others: number;
  /** Who may invite players, and share games with the club. */
  policy: StoredClub['invite_policy'];
  talk: string;
}

const clubs: Plan[] = [
  {
    name: 'Sunday Legs',
    description: 'Football every Sunday at seven, breakfast after.',
    sport: ['Football'],
    of: ['asha', 'vikram', 'divya', 'karthik', 'arjun'],
    isTheirs: true,
    others: 4,
    policy: 'captain',
    talk: `
      asha: Seven o'clock as always. Who's in?
      vikram: In
      divya: In, if there's coffee
      karthik: I bring coffee, you bring the car
      7: Can't this week, my sister is getting married
      asha: Congratulations!! We expect sweets
    `,
  },
  {
    name: 'Net Gains',
    description: 'Badminton for people with office backs.',
    sport: ['Badminton'],
    of: ['divya', 'priya'],
    others: 17,
    policy: 'all',
    talk: `
      1: I have two courts on Thursday evening, we need eight
      divya: In
      6: In, but I only have flip-flops here
      1: Non-marking shoes please
      priya: Put me down, I'll be ten minutes late
    `,
  },
  {
    name: 'Marina Movers',
    description: 'A bit of everything, close to the sea.',
    sport: ['Football', 'Cricket', 'Tennis'],
    of: ['arjun'],
    others: 13,
    policy: 'all',
    talk: `
      1: I'm back! Thanks to Asha for running this while I was away
      arjun: Welcome back. Cricket or football this week?
      5: Football
      6: Cricket
      7: Tennis!
      1: I see nothing has changed
    `,
  },
  {
    name: 'Late Tackles',
    description: 'We play after ten, when the turf is cheap.',
    sport: ['Football'],
    of: ['asha'],
    others: 7,
    policy: 'captain',
    talk: `
      1: The Cage is half price after ten. Tonight?
      4: I turn into a pumpkin at eleven
      1: Then you have one hour
    `,
  },
  {
    name: 'Box Sixers',
    description: 'Tape-ball cricket in a cage.',
    sport: ['Cricket'],
    of: ['priya', 'arjun'],
    isTheirs: true,
    others: 11,
    policy: 'all',
    talk: `
      priya: New tape, new ball. Who broke the last one?
      arjun: The fence
      5: I was there, it was the fence
    `,
  },
  {
    name: 'Third Shot Drop',
    description: 'Beginners welcome, paddles to lend.',
    sport: ['Pickleball', 'Padel'],
    of: [],
    others: 13,
    policy: 'all',
    talk: `
      1: Four new people last week! There are spare paddles in my car
      3: I'm bringing my father. He's 68 and he will beat you all
      2: Looking forward to it
    `,
  },
  {
    name: 'Hoop Dreams Chennai',
    description: 'Half court, full effort.',
    sport: ['Basketball'],
    of: ['karthik'],
    others: 7,
    policy: 'captain',
    talk: `
      1: They've fixed the left rim
      karthik: So from now on it's our fault
    `,
  },
  {
    name: 'Early Lanes',
    description: 'In the water by six.',
    sport: ['Swimming'],
    of: [],
    others: 10,
    policy: 'captain',
    talk: `
      1: The water is warm today!
      2: You said that last time
      1: Warmer than last time
    `,
  },
  {
    name: 'Deuce and Coffee',
    description: 'Doubles, then filter coffee.',
    sport: ['Tennis', 'Squash'],
    of: ['meera'],
    others: 9,
    policy: 'all',
    talk: `
      1: Doubles at half past six, coffee at half past seven
      5: Can I come for the coffee only?
      1: You always come for the coffee only
    `,
  },
];

export const seedClubs = (state: State, now: Date) => {
  for (const { name, description, sport, of, isTheirs, others, policy } of clubs) {
    const luck = chance(name);
    const _id = `club_${slug(name)}`;
    const channel = `channel_${slug(name)}`;
    // Sports are capitalised in the plans and lower case among a player's favourites, hence the
    // toLowerCase. One shared sport is enough, and friends are left out since `of` names them.
    const fans = Object.values(state.users).filter(
      ({ _id, fav_sports = [] }) =>
        !isFriend(_id) && sport.some((one) => fav_sports.includes(one.toLowerCase() as SportKey)),
    );
    // The first stranger is kept apart, as they found the club unless `isTheirs` is set. Such a
    // club needs at least one fan, or there is no founder whose handle could be looked up below.
    const [first, ...strangers] = luck.some(fans, others).map(({ _id }) => _id);
    const friends = of.map(userId);
    // Net Gains has two friends and, if there are enough fans, 17 others: a stranger founds it,
    // then Divya, Priya and 16 strangers join, 19 in all. Sunday Legs is their own: Asha founds
    // it, and the four other friends join before the four strangers.
    const [founder, ...joined] = isTheirs
      ? [...friends, first, ...strangers]
      : [first, ...friends, ...strangers];
    const age = luck.whole(60 * day, 400 * day);
    const created_at = ago(now, age);
    const club: StoredClub = {
      _id,
      name,
      display_picture: `/pictures/club/${_id}.svg`,
      description,
      sport,
      captains: [founder],
      members: [founder],
      channel,
      invite_policy: policy,
      game_policy: policy,
      created_by: founder,
      is_deleted: false,
      privacy: 'closed',
      visibility: 'public',
      created_at,
    };
    // Club, channel and message list are stored before the first message is added and before
    // anybody joins, since those steps work on the state.
    state.clubs[_id] = club;
    state.channels[channel] = { _id: channel, type: 'club', club: _id, members: [], read: {} };
    state.messages[channel] = [];
    const message = `${state.users[founder].handle} created the club`;
    addMessage(inPast(state, created_at, founder), channel, {
      type: 'system_message',
      message,
      author: founder,
    });
    joined.forEach((id, at) => {
      // The joins are spread evenly and end 30 days ago, which the minimum age of 60 days leaves
      // room for. With an age of 90 days and four people joining, they come 15, 30, 45 and 60 days
      // after the founding.
      const time = later(created_at, ((age - 30 * day) * (at + 1)) / joined.length);
      joinClub(inPast(state, time, id), club, state.users[id]);
    });
  }
};

export const talkInClubs = (state: State, now: Date) => {
  for (const { name, talk } of clubs) {
    const { channel, members } = state.clubs[`club_${slug(name)}`];
    // The last word is between two hours and five days old, so it comes after the last join of 30
    // days ago. The draw has a key of its own, apart from the one in seedClubs.
    addTalk(state, now, channel, members, talk, chance(`${name} talk`).whole(2 * hour, 5 * day));
  }
};
