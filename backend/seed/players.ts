/*
 * Creates the players from a fixed list of names and then lets them follow one another. Each name
 * yields the id, the handle and a source of chance of its own, from which home, sports and ratings
 * are drawn. The areas must be seeded before, since every player gets one of them. The follows
 * come last and go through the same request and accept calls for everybody, dated in the past,
 * instead of being written into the lists directly. `isFriend` and `userId` are also what the game
 * seeds use to find or leave out players.
 */
import type { SportKey, UserLocation } from '@/domain/records';
import { chance } from '../random';
import type { State, StoredUser } from '../state';
import { ago, day, hour, later } from './ago';
import { did } from './life';
import { homeAreas } from './places';

/** In the order of their phone numbers: 9000000001, 9000000002 … */
const names = `
  Asha Raman, Vikram Iyer, Meera Nair, Karthik Subramanian, Divya Krishnan, Arjun Menon, Priya Sundaram, Rahul Verma,
  Nisha Pillai, Sanjay Kumar, Kavya Reddy, Imran Sheikh, Lakshmi Narayanan, Rohan Mathew, Anjali Bose, Surya Prakash,
  Fatima Begum, Dinesh Babu, Tara Joseph, Naveen Raj, Pooja Shetty, Aravind Swamy, Sneha George, Joel Fernandes,
  Revathi Mohan, Ashwin Rao, Harini Selvam, Manoj Pandian, Zoya Khan, Gautham Varma, Ishita Das, Prakash Murthy,
  Keerthana Balan, Nikhil Jain, Swathi Anand, Yusuf Ali, Deepika Ravi, Varun Desai, Malini Chandran, Siddharth Paul,
  Aishwarya Dev, Kiran Thomas, Gayathri Sekar, Ritesh Agarwal, Janani Kumaran, Abdul Rahim, Preethi Vasan, Mohit Sinha,
  Roshni Kapoor, Balaji Natarajan, Shruti Hegde, Tarun Bhatt, Vidya Ganesan, Ebin Varghese, Charu Latha, Hari Haran,
  Nandini Rao, Omkar Joshi, Sahana Gowda, Vishal Anthony, Thenmozhi Periyasamy Vaidyanathan, Jay D
`
  .split(',')
  .map((name) => name.trim());

/**
 * Handles whose picture comes from the `long` folder; the others get `short`. They are compared
 * with the lower-case first name. The split leaves an empty string at either end, which matches no
 * handle.
 */
const longHaired = `
  asha meera divya priya nisha kavya lakshmi anjali fatima tara pooja sneha revathi harini zoya ishita keerthana
  swathi deepika malini aishwarya gayathri janani preethi roshni shruti vidya charu nandini sahana thenmozhi
`.split(/\s+/);

/**
 * The order works as a weight, because a player's favourites are drawn from a slice that starts at
 * the front. A slice of 4 ends with basketball, a slice of 5 adds tennis, and swimming needs all
 * nine.
 */
const sports: SportKey[] = [
  'football',
  'cricket',
  'badminton',
  'basketball',
  'tennis',
  'pickleball',
  'padel',
  'squash',
  'swimming',
];

/**
 * Stands in for the position in sports without an entry in `positions`. Righty is listed three
 * times out of four so that a pick favours it.
 */
const hands = ['Lefty', 'Righty', 'Righty', 'Righty'];
const positions: Partial<Record<SportKey, string[]>> = {
  football: ['Forward', 'Midfield', 'Defence', 'Goalkeeper'],
  cricket: ['Batsman', 'Spin Bowler', 'Pace Bowler', 'Wicket Keeper/Batsman'],
  basketball: ['Point Guard', 'Shooting Guard', 'Small Forward', 'Power Forward', 'Center'],
};

/**
 * The first players and their friends, who are in one another's games and speak by name there. The position is that in the
 * first of their sports.
 */
const friends: Record<string, { sports: SportKey[]; position: string; bio: string }> = {
  asha: {
    sports: ['football', 'cricket', 'badminton'],
    position: 'Midfield',
    bio: 'I organise everything except my desk.',
  },
  vikram: { sports: ['football', 'badminton'], position: 'Forward', bio: 'Left foot, right attitude.' },
  meera: { sports: ['football', 'tennis'], position: 'Defence', bio: 'On my way, really.' },
  karthik: { sports: ['football', 'basketball'], position: 'Midfield', bio: 'Keeper of the bibs.' },
  divya: { sports: ['football', 'badminton', 'tennis'], position: 'Forward', bio: 'Room for two in my car.' },
  arjun: { sports: ['football', 'cricket', 'badminton'], position: 'Goalkeeper', bio: 'Not a goalkeeper.' },
  priya: { sports: ['cricket', 'badminton'], position: 'Batsman', bio: 'My bat, my rules.' },
};

/** Chance puts nobody of them into a game: who plays with whom is told for each. */
export const isFriend = (id: string) => Object.keys(friends).some((handle) => id === userId(handle));

/**
 * Given out by place in the list of names, not by chance, and starting again after the last: the
 * player at index 40 can get entry 40 % 32 = 8. Chance decides only whether somebody has a bio at
 * all.
 */
const bios = [
  'Here for the last ten minutes.',
  'Weekend mornings, always.',
  'I play wherever you put me.',
  'Coffee after the game is part of the game.',
  'Back after a long break, go easy on me.',
  'Looking for a regular group near home.',
  'Office league on Fridays.',
  'Learning, one game at a time.',
  'Fast for the first five minutes.',
  'Dad of two, free after nine.',
  'Message me if you are one short.',
  'New in Chennai. Say hi!',
  'School captain, a while ago.',
  'My knee is fine, thanks for asking.',
  'Physio. Yes, I can look at your ankle.',
  'Early bird. Very early.',
  'I bring oranges.',
  'Trying every court in the city, 14 to go.',
  'Better at carrom.',
  'Usually the one with the pump.',
  'Velachery side, happy to travel.',
  'The doctor said walk. I run.',
  'I work shifts, so I play at odd hours.',
  'Will swap a spot for filter coffee.',
  'Still waiting for my growth spurt.',
  'Left-handed and sorry about it.',
  'Mostly here for the people.',
  'Can drive, can umpire, cannot bowl.',
  'Two games a week keep me nice.',
  'Ask me about my new shoes.',
  'College team, on the bench.',
  'Plays to win, stays for the dosa.',
];

export const seedPlayers = (state: State, now: Date) => {
  const areas = homeAreas(state);
  // New names belong at the end of the list: phone number, bio and visibility depend on the index,
  // so a name put in the middle would shift them for everyone after it.
  names.forEach((name, at) => {
    const luck = chance(name);
    const _id = userId(name);
    // The first player is pinned to the first area of the home city instead of a random one.
    const area = at === 0 ? areas[0] : luck.pick(areas);
    const [lat, lng] = area.coordinates.coordinates;
    const location: UserLocation = {
      city: area.cityId.city,
      cityId: area.cityId._id,
      lat,
      lng,
      locality: area.locality_name,
      locality_name: area.locality_name,
      zone: area.zone,
      region: area.zone,
    };
    // Must be the same first word that `userId` uses, as `friends`, `longHaired` and the email
    // address go by it.
    const handle = name.toLowerCase().split(' ')[0];
    const friend = friends[handle];
    // The popular sports come first in the list and are picked more often.
    const favourites = friend?.sports ?? luck.some(sports.slice(0, luck.whole(4, 9)), luck.whole(1, 4));
    // Games from before they had the app: they tell only how good somebody is.
    const earlier = favourites.map((sport) => ({ sport, games: luck.whole(0, 40) }));
    // Ratings exist only for sports with more than 3 earlier games and have one decimal, so a
    // drawn 37 becomes 3.7. More than 60 earlier games over all sports make a super host, for
    // example 35 + 30. Every seventh player is private, starting with index 6, the last of the
    // friends. In `sports_interest` the inner `at` counts sports, not players, so a friend's fixed
    // position goes to the first sport only.
    state.users[_id] = {
      _id,
      phone: `9${String(at + 1).padStart(9, '0')}`,
      name,
      handle,
      email: `${handle}@players.example`,
      profile_picture:
        luck.happens(0.9) || friend
          ? `/pictures/player/${longHaired.includes(handle) ? 'long' : 'short'}/${_id}.svg`
          : '',
      bio: friend ? [friend.bio] : luck.happens(0.6) ? [bios[at % bios.length]] : [],
      name_status: true,
      email_status: true,
      sport_status: true,
      location_status: true,
      signup_status: true,
      sync_contacts: true,
      visibility: at % 7 === 6 ? 'private' : 'public',
      location,
      fav_sports: favourites,
      sports_interest: favourites
        .filter((sport) => sport !== 'swimming')
        .map((sport, at) => ({
          sport,
          position: (at === 0 && friend?.position) || luck.pick(positions[sport] ?? hands),
        })),
      skill_rating: Object.fromEntries(
        earlier.filter(({ games }) => games > 3).map(({ sport }) => [sport, luck.whole(10, 48) / 10]),
      ),
      super_host: earlier.reduce((sum, { games }) => sum + games, 0) > 60,
      followers: [],
      following: [],
      sent_requests: [],
      requests: [],
      device_tokens: [],
      notif: true,
      last_active: now.toISOString(),
    };
  });
  // Only now, when all players are in the state: anyone can be asked by anyone, whatever their
  // order in the list.
  befriend(state, now);
};

/** Friends follow one another, and everyone some of the others. Private players have yet to answer some of them. */
const befriend = (state: State, now: Date) => {
  const users = Object.values(state.users);
  const [first] = users;
  const friends = users.filter(({ _id }) => isFriend(_id));
  for (const user of users) {
    const luck = chance(`${user._id} follows`);
    const follow = (other: StoredUser, isAnswered: boolean) => {
      // At least two hours back, so that an answer 40 minutes later still lies before `now`.
      const asked = ago(now, luck.whole(2 * hour, 150 * day));
      did(state, asked, user._id, `v2/user/send_friend_request/${other._id}`);
      // Only private players have to accept. Without an answer the request to them stays open; for
      // public players `isAnswered` makes no difference.
      if (other.visibility === 'private' && isAnswered)
        did(state, later(asked, 40), other._id, `v2/user/accept_friend_request/${user._id}`);
    };
    // Somebody outside the circle of friends knows only themselves here. That keeps them out of
    // their own `strangers`, and the loop over `known` then has nobody left to follow.
    const known = friends.includes(user) ? friends : [user];
    const strangers = users.filter((other) => !known.includes(other));
    for (const other of luck.some(strangers, luck.whole(4, 16))) follow(other, luck.happens(0.6));
    // The first player has yet to ask the private one.
    for (const other of known)
      if (other !== user && (user !== first || other.visibility === 'public')) follow(other, true);
  }
};

/** In the order of their phone numbers; without those whom a kept state has lost. */
export const seededPlayers = (state: State) => names.flatMap((name) => state.users[userId(name)] ?? []);

/**
 * A full name and a handle lead to the same id: 'Jay D' and 'jay' both give `user_jay`. So no two
 * players may share a first name, or the second would replace the first in the state.
 */
export const userId = (name: string) => `user_${name.toLowerCase().split(' ')[0]}`;
