/*
 * Plans one football game a week for the past 24 weeks, the latest first, with two groups of
 * friends taking turns. Nothing is written to the state here: each plan only describes its game,
 * with its day, venue, players, talk and what happens after it. The votes are a function, since
 * they can be cast only when the whole list of players is known.
 */
import { india } from '@/domain/time';
import { chance } from '../random';
import { type Plan, split } from './ownGames';
import { userId } from './players';

/** As many weeks back the first player and their friends have played. */
const weeksBack = 24;

/** The two groups take turns. In the last dozen weeks each has written something else every time. */
const groups = [
  {
    of: ['vikram', 'asha', 'arjun'],
    talks: [
      `
        arjun: I'm not going in goal today
        vikram: Ok
        ---
        vikram: Who's in next week?
        asha: In
        4: In
        5: I have exams, sorry
      `,
      `
        asha: Ten minutes late, the signal at Thirumangalam is dead
        vikram: We start without you
        ---
        arjun: 3-0 up and then 3-5. How?
        4: The sun
        arjun: It was behind us
      `,
      `
        ---
        asha: Who has the ball?
        vikram: Not me
        5: It's on the roof of the tea stall
      `,
      `
        vikram: Is it raining at yours?
        arjun: Just clouds
        asha: Same here, coming
        ---
        arjun: It rained
      `,
      `
        6: Can I bring my brother?
        vikram: Is he good?
        6: No
        vikram: Then yes
      `,
      `
        ---
        4: My knee says hello
        asha: Ice!
        4: Ice cream?
        arjun: Also good
      `,
    ],
  },
  {
    of: ['asha', 'karthik', 'divya'],
    talks: [
      `
        karthik: Bibs are still wet. Bring a white shirt and a dark one
        divya: Mine are all grey
        ---
        asha: So who won?
        karthik: Grey
      `,
      `
        divya: Leaving now, who needs a lift?
        4: Me! Two minutes
        ---
        karthik: What a save at the end!
        5: I closed my eyes
      `,
      `
        asha: We start at nine. Not nine fifteen, Karthik
        karthik: I was there at nine last week
        divya: In your kitchen you were there at nine
        ---
        divya: Idlis?
        asha: Idlis
      `,
      `
        ---
        asha: Somebody left a blue bottle again
        7: Mine. Can you bring it next week?
        asha: It lives here now
      `,
      `
        6: New shoes today, don't step on them
        ---
        6: Who stepped on them?
        karthik: Everybody
      `,
      `
        asha: We're eight, four against four?
        divya: Perfect, more running
        karthik: That's not what perfect means
      `,
    ],
  },
];

/** The first player was the best of most of these games. */
export const weeklyGames = (now: Date): Plan[] =>
  Array.from({ length: weeksBack }, (_, at) => {
    // Even numbers are the first group's games, odd ones the second's. The talk below moves on
    // after both have played: 0 and 1 take each group's first, 10 and 11 the sixth, and from 12 on
    // there is none.
    const { of, talks } = groups[at % groups.length];
    // Of every five games the first three go to asha, who is in both groups. The others go to the
    // third of the group: game 3 to divya, game 4 to arjun.
    const best = userId(at % 5 < 3 ? 'asha' : of[2]);
    // Steps of seven keep all games on one weekday, from 8 days ago back to 169.
    const daysLater = -8 - 7 * at;
    // Numbered from the oldest, against the direction of the loop: the latest game is 24, the
    // first ever is 1.
    const key = `weekly_football_${weeksBack - at}`;
    return {
      key,
      name: `${india(now).add(daysLater, 'day').format('dddd')} football #${weeksBack - at}`,
      venue: at % 3 ? 'tower_park_turf_football' : 'floodlight_five_football',
      daysLater,
      hour: 9,
      of,
      others: 5,
      votes: (users) => {
        const luck = chance(`${key} votes`);
        const others = users.filter((user) => user !== best);
        // At least three vote for the best player and at most two for somebody else, so the
        // planned winner can't be overtaken or even drawn level with.
        const fans = luck.some(others, luck.whole(3, 6));
        // Too few to make somebody else the best.
        const rest = luck.some(
          users.filter((user) => !fans.includes(user)),
          luck.whole(0, 2),
        );
        // No voter is in both lists, so no vote overwrites another. The best player may be among
        // the rest, but nobody votes for themselves.
        return Object.fromEntries([
          ...fans.map((voter) => [voter, best]),
          ...rest.map((voter) => [voter, luck.pick(others.filter((user) => user !== voter))]),
        ]);
      },
      after: split(),
      talk: talks[Math.floor(at / groups.length)],
    };
  });
