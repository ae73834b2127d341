import type { GameSkillLevel } from '@/domain/records';
import { setbaseFormat, setNoOfPlayers1 } from '@/domain/sports';
import { dayKey, india } from '@/domain/time';
import { slotPrice } from '../slots';
import type { State } from '../state';
import { ago } from './ago';
import { chance, slug } from './random';

/**
 * Public games of an hour each, at hours that nobody else has booked. They start when it strikes that hour next,
 * or so many days later: whenever the backend first starts, the same games lie ahead.
 */
const games: [name: string, venue: string, hour: number, daysLater: number][] = [
  ['Under the tower', 'tower_park_turf_football', 21, 0],
  ['Kickabout before work', 'tower_park_turf_football', 6, 1],
  ['Five a side, bring a friend', 'tower_park_turf_football', 17, 2],
  ['Losers buy the juice', 'tower_park_turf_football', 8, 4],
  ['Cage match', 'the_cage_kilpauk_football', 17, 0],
  ['Office league reserves', 'the_cage_kilpauk_football', 21, 3],
  ['Last bus football', 'floodlight_five_football', 22, 0],
  ['Riverside regulars', 'riverside_turf_football', 8, 2],
  ['Smash and chai', 'shuttle_house_badminton', 17, 0],
  ['Birdies at dawn', 'shuttle_house_badminton', 6, 1],
  ['Doubles, partners change', 'shuttle_house_badminton', 21, 2],
  ['Lunch break is over', 'smash_station_badminton', 17, 1],
  ['Tape ball under lights', 'sixer_box_cricket', 21, 0],
  ['Two overs each', 'market_road_nets_cricket', 6, 1],
  ['Next basket wins', 'hoop_yard_basketball', 17, 0],
  ['Stay out of the kitchen', 'kitchen_line_pickleball_pickleball', 17, 1],
  ['Deuce again', 'baseline_club_tennis', 6, 2],
  ['Off the glass', 'glasshouse_padel_padel', 21, 1],
  ['Four walls, four friends', 'sterling_squash_rooms_squash', 17, 2],
  ['Twenty lanes before eight', 'blue_lane_pool_swimming', 6, 0],
];

const levels: GameSkillLevel[][] = [
  [],
  [],
  [{ level_type: 'Beginner', max_level: 2.5, toggle: true }],
  [{ level_type: 'Intermediate', min_level: 2.5, max_level: 4, toggle: true }],
];

export const seedGames = (state: State, now: Date) => {
  // The first player is in none of them, and can join them all.
  const [, ...players] = Object.values(state.users);
  for (const [name, venueId, hour, daysLater] of games) {
    const luck = chance(name);
    const venue = state.venues[venueId];
    const [venue_type] = venue.configuration.types;
    const type = setbaseFormat(venue_type) ?? 'doubles';
    const limit = setNoOfPlayers1(type);
    const fans = players.filter(({ fav_sports }) => fav_sports?.includes(venue.type)).map(({ _id }) => _id);
    const users = luck.some(fans, luck.whole(Math.ceil(limit / 4), limit - 1));

    const today = india(now).startOf('day').add(hour, 'hour');
    const start = today.add(today.isAfter(now) ? daysLater : daysLater + 1, 'day');
    const halfHours = [0, 30].map((minutes) => start.add(minutes, 'minute'));
    const isWeekend = [0, 6].includes(start.day());
    const prices = halfHours.map((time) => slotPrice(venue, time.format('HHmm'), isWeekend));

    const key = slug(name);
    const [_id, channel, booking_id, post] = ['game', 'channel', 'booking', 'post'].map(
      (kind) => `${kind}_${key}`,
    );
    state.games[_id] = {
      _id,
      name,
      channel,
      image: null,
      sport_name: venue.type,
      type,
      venue: venueId,
      venue_type,
      courts: 1,
      limit,
      private_game: false,
      pay_to_join: Boolean(venue.payments) && luck.happens(0.4),
      skill_level: luck.pick(levels),
      booking_date: start.startOf('day').format(),
      start_time: start.format(),
      end_time: start.add(1, 'hour').format(),
      booking_id,
      booking_status: 'booked',
      split_status: 'booked',
      cost_per_head: prices[0] + prices[1],
      service_fee: 0,
      host: users.slice(0, 1),
      users,
      offline_users: [],
      waitlist: [],
      players_left: [],
    };
    state.bookings[booking_id] = {
      _id: booking_id,
      venue: venueId,
      venue_type,
      courts: 1,
      day: dayKey(start),
      slots: halfHours.map((time) => `${time.format('HHmm')}-${time.add(30, 'minute').format('HHmm')}`),
    };
    state.channels[channel] = { _id: channel, type: 'game', game: _id, members: [], read: {} };
    state.messages[channel] = [];
    const created_at = ago(now, luck.whole(20, 2000));
    state.posts[post] = { _id: post, game: _id, shoutouts: luck.some(fans, luck.whole(0, 5)), created_at };
  }
};
