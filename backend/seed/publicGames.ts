/**
 * Describes the public games as plain data, with nothing computed here. `seedPastGames` takes the
 * key, name, venue, hour and closing talk of each entry and makes a game of it for each of the
 * past weeks, with the week added to the key, as in `cage_match_1`. `seedRefunds` also depends on
 * the table: it looks for `game_kickabout_before_work` and `game_losers_buy_the_juice`, so these
 * two keys can't be changed here alone. Both of them cost a share, which the first player pays
 * there before leaving or being removed.
 */
interface PublicGame {
  /** Its ids are made of it, whatever it is called. */
  key: string;
  /**
   * Can be reworded freely: ids and the draw of the regulars hang on the key instead. The games of
   * the past weeks carry the same name, so a new wording shows up in the history as well.
   */
  name: string;
  /**
   * Must be the id of a venue in the state. `seedPastGames` reads the venue's `type` at once and
   * would throw on an unknown id. The type decides who can be among the regulars, namely players
   * with that sport among their favourites, and the venue's `payments` decides whether the past
   * games have their bill split.
   */
  venue: string;
  /** It starts when it strikes this hour next, or so many days later: whenever the backend first starts, it lies ahead. */
  hour: number;
  /**
   * Plays no part in the history. `seedPastGames` counts whole weeks back from today and adds only
   * `hour`, so an entry with hour 17 and 2 days later was played at 17:00 exactly 7, 14 and 21
   * days before today, not before its own date. For that reason two entries at one venue need
   * different hours even if their days differ, or their past games would overlap. The four at
   * `tower_park_turf_football` keep to this with 21, 6, 17 and 8.
   */
  daysLater: number;
  /** By user name. */
  friends?: string[];
  /** Joining costs a share. */
  isPaid?: true;
  /** What its players write before it, and have written after the last one. */
  before: string;
  /**
   * One line for each message, the speaker before the colon. Speakers here are numbers and not
   * user names, because the past games draw their players from fans who are not friends, so a
   * friend's name would belong to nobody in the game. The text is added to the channel of last
   * week's game only, behind a line of dashes; the games of two and three weeks ago stay without
   * it.
   */
  after: string;
}

/** Games of an hour each, at hours that nobody else has booked. */
export const publicGames: PublicGame[] = [
  {
    key: 'under_the_tower',
    name: 'Under the tower',
    venue: 'tower_park_turf_football',
    hour: 21,
    daysLater: 0,
    friends: ['karthik', 'divya'],
    before: `
      1: Main gate is closed after nine, come in from the park side
      divya: Good to know, thanks
      karthik: Bringing the orange bibs
    `,
    after: `
      2: Great game, thanks for having me
      1: Same time next week!
    `,
  },
  {
    key: 'kickabout_before_work',
    name: 'Kickabout before work',
    venue: 'tower_park_turf_football',
    hour: 6,
    daysLater: 1,
    isPaid: true,
    before: `
      1: Six means six, I have a meeting at eight
      2: There are showers, right?
      1: One. Run fast
    `,
    after: `
      3: I fell asleep in the meeting
      1: You too?
    `,
  },
  {
    key: 'five_a_side_bring_a_friend',
    name: 'Five a side, bring a friend',
    venue: 'tower_park_turf_football',
    hour: 17,
    daysLater: 2,
    before: `
      2: My friend has never played, is that ok?
      1: That's the idea
    `,
    after: `
      1: Nine new people! Come again
      3: My friend wants to know when the next one is
    `,
  },
  {
    key: 'losers_buy_the_juice',
    name: 'Losers buy the juice',
    venue: 'tower_park_turf_football',
    hour: 8,
    daysLater: 4,
    isPaid: true,
    before: `
      1: Sugarcane, no ice. So you know what you're losing
      3: I'll take mine with ginger
    `,
    after: `
      2: Eight glasses. EIGHT
      1: You had a bad day
    `,
  },
  {
    key: 'cage_match',
    name: 'Cage match',
    venue: 'the_cage_football',
    hour: 17,
    daysLater: 0,
    isPaid: true,
    before: `
      1: No outs, ball stays in play off the fence
      2: Finally, a game for me
    `,
    after: `
      3: Found a grey hoodie, whose is it?
      2: Mine, thanks! I'll pick it up
    `,
  },
  {
    key: 'office_league_reserves',
    name: 'Office league reserves',
    venue: 'the_cage_football',
    hour: 21,
    daysLater: 3,
    before: `
      1: Everybody who didn't make the first team, welcome
      2: So everybody
      3: Does the first team know about this?
    `,
    after: `
      1: We should play the first team
      2: We should practise first
    `,
  },
  {
    key: 'last_bus_football',
    name: 'Last bus football',
    venue: 'floodlight_five_football',
    hour: 22,
    daysLater: 0,
    before: `
      1: Last 23C leaves ten minutes after the whistle, so no extra time
      3: I have a bike, I can drop one person
    `,
    after: `
      2: Missed it. Whoever dropped me home, thank you!
      3: Any time
    `,
  },
  {
    key: 'riverside_regulars',
    name: 'Riverside regulars',
    venue: 'riverside_turf_football',
    hour: 8,
    daysLater: 2,
    isPaid: true,
    before: `
      1: Who has the pump?
      2: I do
      1: And the ball?
      3: Me
    `,
    after: `
      2: Good one. My calves are done for the week
      1: Stretch!
    `,
  },
  {
    key: 'smash_and_chai',
    name: 'Smash and chai',
    venue: 'shuttle_house_badminton',
    hour: 17,
    daysLater: 0,
    before: `
      1: Two shuttles each please, the tea is on me
      2: With biscuits?
    `,
    after: `
      2: 21-19 in the third. I need more tea
    `,
  },
  {
    key: 'birdies_at_dawn',
    name: 'Birdies at dawn',
    venue: 'shuttle_house_badminton',
    hour: 6,
    daysLater: 1,
    before: `
      1: I have the key for the side door, wait there
      2: Ok!
    `,
    after: `
      1: Nice rallies today
      2: Once I was awake
    `,
  },
  {
    key: 'mixed_doubles',
    name: 'Mixed doubles, all welcome',
    venue: 'shuttle_house_badminton',
    hour: 21,
    daysLater: 2,
    isPaid: true,
    before: `
      1: We change partners every eleven points
      2: Good, nobody is stuck with me
    `,
    after: `
      3: Can we do this twice a week?
      1: If the court is free, yes
    `,
  },
  {
    key: 'after_work_smashes',
    name: 'After-work smashes',
    venue: 'smash_station_badminton',
    hour: 17,
    daysLater: 1,
    before: `
      1: Anyone coming from Guindy by train?
      2: Me, the 4:25
    `,
    after: `
      2: Strings gone again. Where do you all get yours done?
      1: The shop next to the station, he's quick
    `,
  },
  {
    key: 'tape_ball_under_lights',
    name: 'Tape ball under lights',
    venue: 'sixer_box_cricket',
    hour: 21,
    daysLater: 0,
    isPaid: true,
    before: `
      1: Six overs a side, everybody bowls one
      2: Even me?
      1: Even you
    `,
    after: `
      3: Hat-trick by the man who never bowls
      2: I still have the ball
    `,
  },
  {
    key: 'two_overs_each',
    name: 'Two overs each',
    venue: 'market_road_nets_cricket',
    hour: 6,
    daysLater: 1,
    before: `
      1: Bring your own helmet if you have one
      2: I have one and a half
    `,
    after: `
      1: Same net next week, I've asked them
    `,
  },
  {
    key: 'next_basket_wins',
    name: 'Next basket wins',
    venue: 'hoop_yard_basketball',
    hour: 17,
    daysLater: 0,
    isPaid: true,
    before: `
      1: Half court till we're eight, then full
      3: Running five minutes late
    `,
    after: `
      2: "Next basket wins." Fourteen baskets later...
    `,
  },
  {
    key: 'stay_out_of_the_kitchen',
    name: 'Stay out of the kitchen',
    venue: 'kitchen_line_pickleball_pickleball',
    hour: 17,
    daysLater: 1,
    before: `
      2: First time for me, what do I need?
      1: Shoes. I have paddles
    `,
    after: `
      2: I get it now. When's the next one?
    `,
  },
  {
    key: 'deuce_again',
    name: 'Deuce again',
    venue: 'baseline_club_tennis',
    hour: 6,
    daysLater: 2,
    before: `
      1: New balls! Don't hit them into the pool
    `,
    after: `
      2: One is in the pool
    `,
  },
  {
    key: 'off_the_glass',
    name: 'Off the glass',
    venue: 'glasshouse_padel_padel',
    hour: 21,
    daysLater: 1,
    isPaid: true,
    before: `
      1: You can rent rackets at the desk
      2: Great, see you at quarter to
    `,
    after: `
      1: That last point! I was already shaking hands
    `,
  },
  {
    key: 'four_walls_four_friends',
    name: 'Four walls, four friends',
    venue: 'sterling_squash_rooms_squash',
    hour: 17,
    daysLater: 2,
    before: `
      1: Winner stays on, up to nine
    `,
    after: `
      2: I can't lift my arm
      1: Which one?
    `,
  },
  {
    key: 'twenty_laps_before_work',
    name: 'Twenty laps before work',
    venue: 'blue_lane_pool_swimming',
    hour: 6,
    daysLater: 0,
    before: `
      1: Slow ones on the left please
      2: That's me
    `,
    after: `
      3: Somebody's goggles are at the desk
      2: Blue? Mine!
    `,
  },
];
