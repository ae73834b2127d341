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

const talk = [
  'Who is in for this weekend?',
  'Count me in.',
  'I can bring two friends.',
  'Same place as last time?',
  'Yes, I will book the slot tonight.',
  'Running ten minutes late, start without me.',
  'Good game everyone!',
  'Someone left a blue bottle at the venue.',
  'That is mine, thank you!',
  'Can we start half an hour earlier next time?',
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
    chat(state, channel, members, now);
  });

  for (const friend of state.users[first].following.slice(0, 3)) {
    const channel = `channel_${first}_${friend}`;
    state.channels[channel] = { _id: channel, type: 'solo', members: [first, friend], read: {} };
    chat(state, channel, [friend, first], now);
  }
};

/** The last message came from the first of the people, some hours ago. */
const chat = (state: State, channel: string, people: string[], now: Date) => {
  const luck = chance(channel);
  const count = luck.whole(2, 8);
  const start = luck.whole(0, talk.length - 1);
  let minutes = luck.whole(5, 2000);
  const messages = Array.from({ length: count }, (_, at) => {
    const message = {
      _id: `message_${slug(channel)}_${count - at}`,
      type: 'text' as const,
      message: talk[(start + count - at) % talk.length],
      author: people[at % people.length],
      created_at: ago(now, minutes),
      is_deleted: false,
    };
    minutes += luck.whole(1, 300);
    return message;
  });
  state.messages[channel] = messages.reverse();
};
