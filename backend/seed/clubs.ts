import type { ClubSport } from '@/domain/records';
import type { State } from '../state';
import { ago, day } from './ago';
import { chance, slug } from './random';

const clubs: [name: string, description: string, ...sports: ClubSport[]][] = [
  ['Sunday Legs', 'Football every Sunday at seven, breakfast after.', 'Football'],
  ['Net Gains', 'Badminton for people with office backs.', 'Badminton'],
  ['Marina Movers', 'A bit of everything, close to the sea.', 'Football', 'Cricket', 'Tennis'],
  ['Late Tackles', 'We play after ten, when the turf is cheap.', 'Football'],
  ['Box Sixers', 'Tape-ball cricket in a cage.', 'Cricket'],
  ['Third Shot Drop', 'Beginners welcome, paddles to lend.', 'Pickleball', 'Padel'],
  ['Hoop Dreams Chennai', 'Half court, full effort.', 'Basketball'],
  ['Early Lanes', 'In the water by six.', 'Swimming'],
  ['Deuce and Coffee', 'Doubles, then filter coffee.', 'Tennis', 'Squash'],
];

export const seedClubs = (state: State, now: Date) => {
  const [first, ...others] = Object.keys(state.users);
  clubs.forEach(([name, description, ...sport], at) => {
    const luck = chance(name);
    const _id = `club_${slug(name)}`;
    const channel = `channel_${slug(name)}`;
    const joined = luck.some(others, luck.whole(6, 22));
    // The first player leads one club and is a member of two more.
    const members = at === 0 ? [first, ...joined] : at < 3 ? [...joined, first] : joined;
    state.clubs[_id] = {
      _id,
      name,
      display_picture: `/pictures/club/${_id}.svg`,
      description,
      sport,
      captains: members.slice(0, luck.whole(1, 2)),
      members,
      channel,
      invite_policy: luck.pick(['all', 'captain']),
      game_policy: luck.pick(['all', 'captain']),
      created_by: members[0],
      is_deleted: false,
      privacy: 'closed',
      visibility: 'public',
      created_at: ago(now, luck.whole(20, 400) * day),
    };
    state.channels[channel] = { _id: channel, type: 'club', club: _id, members: [], read: {} };
    state.messages[channel] = [];
  });
};
