/*
 * Lists finished games as plans: who plays, where, how many days ago, at which hour, and what is
 * said in the chat. `makeWorld` in index.ts joins this list with the other plan lists and hands
 * the result first to `addOwnGames` and later to `seedChats`. Plain data is enough for many plans;
 * where it isn't, `before` and `after` act on the state and the stored game, and `votes` turns a
 * list of ids into a map from voter to chosen player. The callbacks written out here count their
 * moments from the game's own start or end, so a changed `daysLater` moves them along.
 */
import { settleWallet } from '../splitting';
import { ago, day, hour, later } from './ago';
import { did, inPast } from './life';
import { completed, guests, olderKind, type Plan, split, splitAndOwed, unbooked } from './ownGames';
import { userId } from './players';

/**
 * `of` takes bare handles, but the votes and requests below need ids. The names are bound by
 * position, so both lists must keep the same order: swapping two on one side alone would make the
 * wrong player vote or be reported.
 */
const [asha, vikram, divya] = ['asha', 'vikram', 'divya'].map(userId);

/** The first two players' last games: between them they have every state that a game can end in. */
export const gamesBehind: Plan[] = [
  {
    key: 'who_was_the_best',
    name: 'Office vs college',
    venue: 'tower_park_turf_football',
    daysLater: -1,
    hour: 20,
    of: ['asha', 'vikram'],
    others: 8,
    change: { voting_end_time: 72 },
    // The keys are the voters and the values are their choices. The second player gets two votes
    // and the first of the others gets one, so there is a clear winner. This reads as far as the
    // fifth id; with a shorter list a missing voter would become the key "undefined".
    votes: ([, second, ...others]) => ({
      [others[0]]: second,
      [others[1]]: others[0],
      [others[2]]: second,
    }),
    talk: `
      asha: Office in blue, college in white
      vikram: White for me then
      asha: You left college eight years ago
      vikram: In spirit I'm still in the canteen
      ---
      3: 6-5 to the office. Somebody write that down
      vikram: The last one was offside
      asha: There's no offside in five-a-side
    `,
  },
  {
    key: 'only_the_advance_is_paid',
    name: 'After-work five',
    venue: 'floodlight_five_football',
    daysLater: -2,
    hour: 18,
    of: ['asha', 'meera', 'vikram'],
    others: 3,
    change: { advance: 0.2, added_expenses: [{ sno: 1, type: 'Bibs and balls', amount: 150 }] },
    talk: `
      meera: Running late, the metro is packed
      vikram: Five minutes late or Meera late?
      meera: ...
      ---
      4: Whose blue bottle is this?
      meera: Mine! Please keep it for me
      asha: I'll split the bill soon, the new bibs come on top
    `,
  },
  {
    key: 'split_it_the_old_way',
    name: 'Idli League',
    venue: 'riverside_turf_football',
    daysLater: -3,
    hour: 7,
    of: ['asha', 'vikram'],
    others: 6,
    change: olderKind,
    talk: `
      4: Seven in the morning? Who does that?
      asha: People who get the first idlis
      ---
      vikram: Ok, I take everything back. That sambar!
      5: Can we skip the football next time?
    `,
  },
  {
    key: 'somebody_still_owes',
    name: "Kumar's in town",
    venue: 'floodlight_five_football',
    daysLater: -3,
    hour: 20,
    of: ['vikram', 'asha', 'meera'],
    others: 5,
    change: guests('Kumar'),
    after: splitAndOwed,
    talk: `
      vikram: My cousin Kumar is here this week. He played for his school, he says
      asha: They all played for their school
      ---
      asha: Ok, he played for his school
      ---
      vikram: Bill is split. Kumar doesn't have the app, can somebody take his share?
      meera: I'll pay mine when my salary comes
      vikram: Which month?
    `,
  },
  {
    key: 'paid_at_the_counter',
    name: 'The decider',
    venue: 'floodlight_five_football',
    daysLater: -4,
    hour: 18,
    of: ['asha', 'vikram', 'arjun'],
    others: 4,
    change: { advance: 0.2 },
    after: completed('venue', true),
    talk: `
      arjun: I'm not going in goal today
      vikram: Of course not
      ---
      vikram: Thank you for going in goal Arjun
      arjun: Last time
      ---
      asha: The rest is paid at the counter, so we're done with this one
    `,
  },
  {
    key: 'nobody_split_it',
    name: 'Third time lucky',
    venue: 'floodlight_five_football',
    daysLater: -5,
    hour: 20,
    of: ['vikram', 'asha', 'arjun'],
    others: 4,
    change: { advance: 0.2 },
    after: completed('venue', false),
    talk: `
      arjun: Third try. This time nobody gets sick, married or promoted
      5: I got promoted, but I'm coming
      ---
      asha: Vikram, you wanted to split the bill
      vikram: Forget it, I settled with the venue. You all owe me a tea
    `,
  },
  {
    key: 'everybody_has_forgotten_it',
    name: 'It was a friendly',
    venue: 'floodlight_five_football',
    daysLater: -7,
    hour: 20,
    of: ['vikram', 'asha', 'arjun'],
    others: 4,
    change: { advance: 0.2 },
    after: completed('auto_complete', true),
    talk: `
      vikram: It's a friendly, so no sliding please
      ---
      arjun: My shin says it wasn't a friendly
      asha: Sorry again!
    `,
  },
  {
    key: 'asha_overslept',
    name: 'Sunrise shuttles',
    venue: 'ormes_road_courts_badminton',
    daysLater: -5,
    hour: 7,
    of: ['vikram', 'asha', 'divya'],
    // A single vote, from Vikram for Divya. The brackets make his id the key; without them the key
    // would be the word "vikram". Asha, who is reported as absent below, casts none.
    votes: () => ({ [vikram]: divya }),
    // Two steps take the place of a plain `split()`: first the absence is recorded, then the bill
    // is split, so the split already finds the game with the request for Asha's absence made.
    after: (state, game) => {
      // The request is dated 20 minutes after the end and made in Vikram's name, who stands first
      // in `of`. The path says which game is meant and the body says who was missing.
      did(state, later(game.end_time, 20), vikram, `v2/game/user/mark_no_show/${game._id}`, { user: asha });
      // `split()` only builds the callback, which other plans hand over as it is. Here it has to
      // be called at once with the same state and game, or nothing would be split.
      split()(state, game);
    },
    talk: `
      divya: Seven sharp. Asha, set an alarm
      asha: I've set three
      ---
      asha: Please tell me it's still six
      divya: Good morning!
      vikram: We played singles. For an hour. I can't feel my legs
      asha: Breakfast is on me
    `,
  },
  {
    key: 'nobody_booked_it',
    name: 'Box cricket plan',
    venue: 'sixer_box_cricket',
    daysLater: -6,
    hour: 18,
    of: ['asha'],
    others: 2,
    change: unbooked,
    talk: `
      asha: Six overs each, last one bats alone
      2: Love it
      3: Same
      ---
      2: So who was going to book?
      3: I thought you
      asha: I thought one of you. Next time I do it myself
    `,
  },
  {
    key: 'the_old_bill',
    name: 'Adyar derby',
    venue: 'riverside_turf_football',
    daysLater: -6,
    hour: 20,
    of: ['asha', 'vikram', 'meera'],
    others: 5,
    change: { ...olderKind, ...guests('Senthil') },
    after: splitAndOwed,
    talk: `
      asha: North of the river against south of the river
      meera: I live in Kolathur. Do I need a visa?
      ---
      5: 2-2. Which side of the river gets the bragging rights?
      vikram: The river
      ---
      meera: I know, I know. Next week!
    `,
  },
  {
    key: 'the_old_bill_is_closed',
    name: 'Exams are over!',
    venue: 'riverside_turf_football',
    daysLater: -9,
    hour: 18,
    of: ['asha', 'vikram', 'divya'],
    others: 5,
    change: olderKind,
    // Goes one step further than the plan before it: the bill is split in the same way, then
    // closed, and then the wallet is settled.
    after: (state, game) => {
      // Has to come first, because the next line closes a split only if the game has one by then.
      splitAndOwed(state, game);
      // Set directly on the stored game and not through a request as with `did`. It comes before
      // the wallet is settled, so `settleWallet` gets a game whose bill is already closed.
      if (game.split) game.split.isClosed = true;
      // `inPast` makes a call in Asha's name that takes the given moment as its present. The game
      // is nine days back, so two days after its end is about seven days before the seed's `now`,
      // and still in the past.
      settleWallet(inPast(state, later(game.end_time, 2 * day), asha), game);
    },
    talk: `
      4: Last paper at noon, kick-off at six. I've slept two hours
      divya: Then you play up front, nobody will notice
      ---
      4: Best evening of the whole year
      ---
      asha: Whoever gave me cash: noted, the bill is closed
    `,
  },
  {
    key: 'the_old_times',
    name: 'School reunion: 2012 vs 2013',
    venue: 'riverside_turf_football',
    daysLater: -13,
    hour: 18,
    of: ['vikram', 'asha'],
    others: 6,
    change: olderKind,
    // Asha is a cohost for two hours only. For a start at 18:00 she is made one at 15:00 and
    // removed at 17:00, so she no longer is one when the game begins.
    before: (state, game) => {
      // The pairs run from the earlier moment to the later one, as there must be a cohost before
      // one can be removed. `way` becomes a part of the path. `as const` keeps each pair a number
      // followed by a word; otherwise `hours` could be either for the type checker and the
      // multiplication wouldn't compile.
      for (const [hours, way] of [
        [3, 'make'],
        [1, 'remove'],
      ] as const)
        did(state, ago(game.start_time, hours * hour), vikram, `v2/game/${way}_cohost/${game._id}`, {
          user: asha,
        });
    },
    // Asha gets two votes and Vikram one, which fits the end of the talk. The first two ids are
    // skipped because these two players are named directly, so `others[0]` and `others[1]` are two
    // further voters and nobody votes twice.
    votes: ([, , ...others]) => ({ [vikram]: asha, [others[0]]: asha, [others[1]]: vikram }),
    after: split(),
    talk: `
      vikram: The old gang is back! Who still fits into the school jersey?
      3: I fit. The jersey disagrees
      asha: 2012 against 2013, as it was meant to be
      ---
      vikram: How is 2013 still faster than us?
      4: They're a year younger
      ---
      5: Settled. Can we do this every year?
      ---
      vikram: Four goals, ok, she's earned it
      asha: Same time next year!
    `,
  },
];
