/*
 * Lists games that are still to come, each as a plan of its place, time, players and chat, some
 * with a `before` that plays out what has happened to the game so far. Such a function gets the
 * state, the game and the present time, and acts for a player through did with an endpoint's path
 * instead of changing the game by hand. Its times count back from now, the oldest step first. Keys
 * matter outside this list too: seedComments looks for some of these games by `game_` and the key.
 */
import { ago, day, hour } from './ago';
import { did } from './life';
import { guests, type Happens, olderKind, type Plan, unbooked } from './ownGames';

/** It was full for a while: somebody waited, and heard of the spot that another player gave up. */
const wasFull =
  (waiter: string): Happens =>
  (state, { _id, users }, now) => {
    // Waiting comes first, 31 hours ago, and the spot is given up seven hours later, so the waiter
    // is already in line when it comes free. `waiter` is a full id such as 'user_nisha', unlike
    // the user names in `of`.
    did(state, ago(now, day + 7 * hour), waiter, `v2/game/join/waitlist/${_id}`);
    // The one at the end of `users` leaves. In asha_and_friends, four named players, four others
    // and two guests make ten, so nine are left, which is what the talk there tells.
    did(state, ago(now, day), users[users.length - 1], `v2/game/leave/${_id}`);
  };

/** Games to come in which the first two players have a part, or could have. */
export const gamesAhead: Plan[] = [
  {
    key: 'asha_and_friends',
    name: 'Asha and friends',
    venue: 'tower_park_turf_football',
    daysLater: 1,
    hour: 15,
    of: ['asha', 'vikram', 'divya', 'karthik'],
    others: 4,
    posted: true,
    change: guests('Anu', 'Bala'),
    before: wasFull('user_nisha'),
    talk: `
      asha: Three to four at Tower Park. Who's awake after lunch?
      vikram: Define awake
      divya: I'm in, and I have room for two in the car
      5: Me please! Can you pick me up in Koyambedu?
      divya: Sure. Metro station, half past two
      karthik: Bibs are washed. All of them
      vikram: Screenshot taken
      asha: We were ten with my flatmates, now one has dropped out. Who knows somebody?
    `,
  },
  {
    key: 'two_captains',
    name: 'Vikram vs Asha',
    venue: 'the_cage_football',
    daysLater: 2,
    hour: 15,
    of: ['vikram', 'asha', 'karthik'],
    others: 3,
    // Vikram, the first in `of`, is the one who asks, and the body names Asha by her full id. This
    // gives the game the two captains that the talk is about.
    before: (state, game, now) =>
      did(state, ago(now, 2 * day), 'user_vikram', `v2/game/make_cohost/${game._id}`, { user: 'user_asha' }),
    talk: `
      vikram: Asha picks one team, I pick the other. I take Karthik
      karthik: Do I get a say?
      asha: Keep him. I want whoever brings water
      4: I can bring water
      asha: See, that's scouting
      vikram: Losers pay for the bajjis. All of them
    `,
  },
  {
    key: 'maybe_on_the_weekend',
    name: 'Badminton, anyone?',
    venue: 'shuttle_house_badminton',
    daysLater: 4,
    hour: 11,
    of: ['asha', 'divya'],
    change: { ...unbooked, private_game: true },
    talk: `
      asha: Shuttle House, eleven to twelve? We need two more
      divya: In! I'll suggest Priya
      asha: Good. I'll book as soon as we're four
    `,
  },
  {
    key: 'everyone_pays_their_share',
    name: 'Koyambedu five-a-side',
    venue: 'floodlight_five_football',
    daysLater: 3,
    hour: 14,
    of: ['vikram', 'asha'],
    others: 4,
    posted: true,
    change: { pay_to_join: true },
    talk: `
      vikram: This time everybody pays when they join. I'm not running after people again
      asha: Who was it last time?
      vikram: No names. It starts with M
      3: Is there parking?
      vikram: Bikes yes, cars behind the market
    `,
  },
  {
    key: 'the_old_way',
    name: 'Adyar rematch',
    venue: 'riverside_turf_football',
    daysLater: 3,
    hour: 12,
    of: ['vikram', 'asha'],
    others: 6,
    change: olderKind,
    talk: `
      vikram: Rematch! Same teams as last time
      asha: The 4-3? With pleasure
      3: That last one never crossed the line
      asha: It crossed the river
      4: Anybody need a lift from Guindy?
      5: Me!
    `,
  },
  {
    key: 'one_spot_left',
    name: 'Keeper wanted',
    venue: 'tower_park_turf_football',
    daysLater: 2,
    hour: 13,
    of: ['karthik'],
    others: 9,
    posted: true,
    before: (state, game, now) => {
      wasFull('user_asha')(state, game, now);
      // Has to come after wasFull, which put her on the waitlist in the first place.
      did(state, ago(now, 11 * hour), 'user_asha', `v2/game/leave/waitlist/${game._id}`);
    },
    talk: `
      karthik: We're nine and nobody wants to go in goal
      2: I did it last time
      3: That's why we're asking
      karthik: It's on Lumo, somebody will turn up
    `,
  },
  {
    key: 'not_a_spot_left',
    name: "Divya's birthday",
    venue: 'the_cage_football',
    daysLater: 1,
    hour: 13,
    of: ['divya'],
    others: 9,
    posted: true,
    // Nobody leaves here, unlike in wasFull: Divya and nine others make ten, so Asha, in line for
    // five hours, is still waiting. The talk counts on it when it puts the brother behind her.
    before: (state, game, now) =>
      did(state, ago(now, 5 * hour), 'user_asha', `v2/game/join/waitlist/${game._id}`),
    talk: `
      2: Happy birthday in advance!
      divya: Thank you! Cake comes after the game, not before
      3: What kind?
      divya: Chocolate. For those who are on time
      4: Can my brother come too?
      divya: We're ten already. He can go on the waitlist, behind Asha
    `,
  },
  {
    key: 'friends_of_friends_only',
    name: 'Smash, then brunch',
    venue: 'smash_station_badminton',
    daysLater: 2,
    hour: 10,
    of: ['arjun'],
    others: 1,
    change: { private_game: true },
    talk: `
      arjun: Only people we know this time
      2: After the last one, yes please
      arjun: Two more and we can play doubles
    `,
  },
  {
    key: 'looking_for_a_court',
    name: 'Gully rules cricket',
    venue: 'sixer_box_cricket',
    daysLater: 3,
    hour: 16,
    of: ['priya'],
    others: 5,
    posted: true,
    change: unbooked,
    talk: `
      priya: Gully rules: one hand one bounce, over the net is out
      2: Whose bat?
      priya: Mine. I'll book the box once we're eight
      3: I'll ask my cousins
    `,
  },
  {
    key: 'too_far_after_all',
    name: 'Riverside rookies',
    venue: 'riverside_turf_football',
    daysLater: 4,
    hour: 10,
    of: ['arjun'],
    others: 4,
    posted: true,
    change: { pay_to_join: true },
    talk: `
      arjun: Easy game, no shouting, everybody gets the ball
      2: Do I need proper boots?
      arjun: Trainers are fine
    `,
  },
  {
    key: 'rained_off',
    name: 'Breakfast football',
    venue: 'tower_park_turf_football',
    daysLater: 1,
    hour: 10,
    of: ['asha', 'vikram'],
    others: 3,
    // Asha cancels 25 hours ago. The lines of the talk below the dashes are about this, so the two
    // belong together: without this step they would announce something that never happened.
    before: (state, game, now) =>
      did(state, ago(now, day + hour), 'user_asha', `v2/game/cancel_game/${game._id}`),
    talk: `
      asha: Football, then idlis. Who's in?
      vikram: You had me at idlis
      ---
      asha: Sorry all, they say heavy rain from eight. The money is on its way back
      vikram: And the idlis?
      asha: The idlis are not cancelled
    `,
  },
  {
    key: 'as_soon_as_vikram_books',
    name: 'Velachery doubles',
    venue: 'smash_station_badminton',
    daysLater: 5,
    hour: 11,
    of: ['vikram', 'asha', 'divya'],
    change: { ...unbooked, pay_to_join: true },
    talk: `
      asha: Divya and I have paid. Is the court booked?
      vikram: Tonight
      divya: You have one job
      vikram: Tonight!!
    `,
  },
];
