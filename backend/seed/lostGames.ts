/*
 * Describes games that went wrong or took a turn, and makes two plans of each story: a recent game
 * and an earlier one of the older kind. A story holds only what is special about it; `lostGames`
 * at the end adds the venue, the hour, the day and the usual changes. The turns themselves come
 * from `./turns` and are hooked in as `before` or `after`, some directly and some combined in a
 * small callback. Both plans of a story share these callbacks unless `earlier` brings its own, so
 * a callback must work with the game it is given and not with a fixed one.
 */
import { later } from './ago';
import { did } from './life';
import { olderKind, type Plan, split, unbooked } from './ownGames';
import { userId } from './players';
import {
  cancel,
  cancelAsVenue,
  fillUp,
  leave,
  loseSlot,
  makeRoom,
  regainSlot,
  takeCash,
  withdraw,
} from './turns';

/**
 * In the same order as the handles, since they are bound by position. Only the absence in the
 * traffic story needs these ids; elsewhere the players are given by their handles in `of`.
 */
const [asha, vikram] = ['asha', 'vikram'].map(userId);

/**
 * Takes over only those fields of a plan that differ from story to story. Venue, hour and day are
 * left out on purpose of the type, so a story can't set them by itself. `earlier` must bring its
 * own name and talk, and may replace other fields, such as `of` where the two players swap roles.
 */
interface Story extends Pick<Plan, 'key' | 'name' | 'of' | 'change' | 'before' | 'votes' | 'after' | 'talk'> {
  /**
   * Left out, it becomes 4 in `lostGames`. A story that needs a fuller game sets it, as the one
   * with a limit of 8 does with 6.
   */
  others?: number;
  /** The same has happened in a game of the older kind, with these changes. */
  earlier: Pick<Plan, 'name' | 'talk'> & Partial<Plan>;
}

/** What can happen to a game and its money, beside how it should be. */
const stories: Story[] = [
  {
    key: 'thunder_all_evening',
    name: 'Monsoon kickabout',
    of: ['vikram', 'asha'],
    before: cancel(15),
    talk: `
      vikram: Bring a towel, it might drizzle
      4: Might?
      ---
      vikram: Ok, it's a storm warning. Cancelled, your money is on its way
      asha: Wise words from the man with the towel
    `,
    earlier: {
      name: 'Rain or shine',
      of: ['asha', 'vikram'],
      talk: `
        asha: We play, rain or shine
        ---
        vikram: "Rain or shine"
        asha: This isn't rain, this is the sea
      `,
    },
  },
  {
    key: 'called_off_late',
    name: 'Lucky seven',
    of: ['asha', 'vikram'],
    before: cancel(0.5),
    talk: `
      asha: Seven o'clock tonight, everybody still in?
      3: Yes!
      4: Yes
      ---
      asha: I'm so sorry, I came home with a fever and can't stand. I had to cancel
      vikram: Get well! We get our money back, what about yours?
      asha: Too late for mine. Next time I get sick earlier
    `,
    earlier: {
      name: 'Full moon football',
      of: ['vikram', 'asha'],
      talk: `
        vikram: Full moon, no clouds. Perfect
        ---
        vikram: Flat tyre, and the ball is in my car. Sorry people
        asha: Does the venue give you anything back?
        vikram: A lesson
      `,
    },
  },
  {
    key: 'floodlights_out',
    name: 'Lights, camera, football',
    of: ['vikram', 'asha'],
    before: cancelAsVenue,
    talk: `
      5: Who's filming?
      vikram: My phone, on a water bottle
      ---
      asha: We could play by phone light
      vikram: You go in goal then
    `,
    earlier: {
      name: 'Football after dark',
      of: ['asha', 'vikram'],
      talk: `
        ---
        vikram: Did anybody pay the electricity bill?
        asha: Beach instead?
        vikram: Beach
      `,
    },
  },
  {
    key: 'paid_but_never_booked',
    name: 'Payday football',
    of: ['vikram', 'asha'],
    change: unbooked,
    talk: `
      vikram: I'll book when I'm home
      ---
      asha: When were you home?
      vikram: Late. Sorry! You all get your money back
    `,
    earlier: {
      name: 'Month-end match',
      of: ['asha', 'vikram'],
      talk: `
        4: Who books?
        asha: Me, once we're eight
        ---
        asha: We were never eight
        4: We were six and a maybe
      `,
    },
  },
  {
    key: 'one_click_too_late',
    name: 'Prime time five',
    of: ['asha', 'vikram'],
    change: unbooked,
    before: loseSlot,
    talk: `
      asha: First everybody pays, then I book
      ---
      asha: Gone! Somebody was one click faster
      vikram: Next time first you book, then everybody pays
    `,
    earlier: {
      name: 'Seven o’clock slot',
      of: ['vikram', 'asha'],
      talk: `
        vikram: We have time, who else wants to play in this heat?
        ---
        asha: "Who else"
      `,
    },
  },
  {
    key: 'booked_at_last',
    name: 'Plan B',
    of: ['vikram', 'asha'],
    change: unbooked,
    // `game` is the whole list of arguments here, that is the state, the game and the moment, and
    // is passed on unchanged to both turns. The slot has to be lost before it can be regained, so
    // the two calls can't swap places. The earlier game has no `before` of its own and goes
    // through the same.
    before: (...game) => {
      loseSlot(...game);
      regainSlot(...game);
    },
    after: split(),
    talk: `
      vikram: I'll book after lunch
      ---
      asha: After which lunch?
      ---
      vikram: It's free again, booking now!
      ---
      4: Phew
      ---
      vikram: See? All according to plan
      asha: Plan B
    `,
    earlier: {
      name: 'Better late than never',
      of: ['asha', 'vikram'],
      talk: `
        ---
        vikram: And now?
        ---
        asha: They cancelled! Quick
        ---
        vikram: I wasn't nervous at all
      `,
    },
  },
  {
    key: 'without_the_two_of_us',
    name: "Divya's dream team",
    of: ['divya', 'asha', 'vikram'],
    before: leave,
    after: split(),
    talk: `
      ---
      divya: Five people, one hour. I need new lungs
      2: Where were Asha and Vikram?
      divya: Work. Both. Suspicious
    `,
    earlier: {
      name: 'Divya and the rest',
      talk: `
        ---
        2: So who won?
        divya: Nobody who was there
      `,
    },
  },
  {
    key: 'others_took_our_spots',
    name: "Karthik's all-stars",
    of: ['karthik', 'asha', 'vikram'],
    // The arguments are named here because the two turns want different ones: `leave` gets the
    // moment `now`, `fillUp` a number in its place. Leaving comes first, as the others are to take
    // the spots that this sets free. The story before it uses `leave` alone, where nobody fills up
    // the game.
    before: (state, game, now) => {
      leave(state, game, now);
      fillUp(state, game, 0.5);
    },
    after: split(),
    talk: `
      ---
      karthik: Full house after all! Thanks for jumping in
      5: I was on the way to buy milk
    `,
    earlier: {
      name: 'Ten out of ten',
      talk: `
        ---
        karthik: Ten out of ten, as promised
        2: Half of them I've never seen before
        karthik: But they can play
      `,
    },
  },
  {
    key: 'stuck_in_traffic',
    name: 'Rush hour five',
    of: ['vikram', 'asha', 'divya'],
    // Everybody after the third player votes for the third, and the first three don't vote. With
    // five ids, the fourth and the fifth both choose the third; with only three ids the result is
    // an empty object, so there are no votes at all.
    votes: ([, , best, ...others]) => Object.fromEntries(others.map((voter) => [voter, best])),
    // Records that Asha was missing before the bill is split. The earlier game replaces only the
    // name and the talk, so this runs for both games, each time with the id and the end of the
    // game at hand.
    after: (state, game) => {
      // Dated 20 minutes after the end, so it always falls behind the game, whatever day the plan
      // gets. Vikram asks, and the body names the player who didn't come.
      did(state, later(game.end_time, 20), vikram, `v2/game/user/mark_no_show/${game._id}`, { user: asha });
      // The first call makes the callback and the second runs it. With `split()` alone the bill
      // would stay unsplit.
      split()(state, game);
    },
    talk: `
      asha: I'm coming straight from OMR, might get tight
      ---
      asha: So sorry! Kathipara was one big parking lot
      divya: For two hours?
      asha: I know all the number plates by heart
    `,
    earlier: {
      name: 'OMR traffic cup',
      talk: `
        asha: Leaving now, that has to be enough
        ---
        asha: It was not enough
        vikram: We've noticed
      `,
    },
  },
  {
    key: 'room_for_two_more',
    name: 'Room for two more',
    of: ['vikram', 'asha'],
    others: 6,
    change: { limit: 8 },
    before: makeRoom,
    after: split(),
    talk: `
      5: Two people from my office want to join
      vikram: Give me a second
      ---
      vikram: There's room for ten now
      5: They're coming!
      ---
      asha: Two subs, what a luxury
      ---
      vikram: We were ten and not eight, so you all got something back
      5: Football that pays me. Finally
    `,
    earlier: {
      name: 'The more the merrier',
      of: ['asha', 'vikram'],
      talk: `
        6: Is it too late for my brother?
        ---
        asha: Not any more
        6: He's already tying his shoes
      `,
    },
  },
  {
    key: 'paid_in_cash',
    name: 'Winner stays on',
    of: ['vikram', 'asha'],
    change: { pay_to_join: false },
    after: takeCash(1),
    talk: `
      ---
      5: We stayed on for five games!
      4: We didn't
      ---
      asha: My bank app is down, can I give you cash?
      vikram: Sure, see you at the tea stall
    `,
    earlier: {
      name: 'Next goal wins',
      of: ['asha', 'vikram'],
      after: takeCash(0),
      talk: `
        ---
        vikram: "Next goal wins", and then nobody scores for twenty minutes
        ---
        vikram: I gave you the money, no?
        asha: You gave me a samosa
        vikram: And the money
        asha: And the money. Ok, noted
      `,
    },
  },
  {
    key: 'withdrawn_by_hand',
    name: 'Old jersey night',
    of: ['asha', 'vikram'],
    change: { pay_to_join: false },
    after: withdraw,
    talk: `
      asha: The oldest jersey gets a free tea
      3: Mine is from 1998
      ---
      vikram: That jersey has more holes than our defence
      ---
      asha: Three shares are missing, no rush. Ok, a little rush
    `,
    earlier: {
      name: 'New boots night',
      of: ['vikram', 'asha'],
      talk: `
        vikram: New boots. I'll be twice as fast
        asha: Twice of what?
        ---
        vikram: Blisters. Don't say anything
      `,
    },
  },
];

/**
 * `key`, `earlier` and `change` are taken out so that they don't slip into the shared `plan` with
 * the rest. The position `at` sets the days: the first story is 15 and 30 days back, the twelfth
 * 26 and 41. As all of them use the same venue and hour, this keeps each game on a day of its own.
 * It holds for up to 15 stories; a sixteenth would be 30 days back, where the first one's earlier
 * game already is.
 */
export const lostGames = stories.flatMap(({ key, earlier, change, ...story }, at): Plan[] => {
  // The order of the spread decides who wins. `others` stands before the story, so a story can
  // replace the 4; venue and hour stand after it and are the same for all. Leave `others` out to
  // get the default, since an explicit `undefined` would overwrite it.
  const plan = { others: 4, ...story, venue: 'riverside_turf_football', hour: 19 };
  // Players pay to join unless the story says otherwise, as the ones about cash and withdrawing do
  // with `pay_to_join: false`. A story without a `change` adds nothing, because spreading
  // `undefined` is allowed and empty.
  const usual = { pay_to_join: true, ...change };
  // In the second plan `earlier` replaces what the story says, but the key, the day and the
  // changes come after it and hold in any case. `olderKind` is spread last and so wins over the
  // usual changes. For `paid_in_cash`, eleventh in the list, this gives one game 25 days back and
  // `paid_in_cash_a_month_ago` 40 days back.
  return [
    { ...plan, key, daysLater: -15 - at, change: usual },
    {
      ...plan,
      ...earlier,
      key: `${key}_a_month_ago`,
      daysLater: -30 - at,
      change: { ...usual, ...olderKind },
    },
  ];
});
