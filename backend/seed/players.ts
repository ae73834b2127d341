import type { SportKey, UserLocation } from '@/domain/records';
import type { State } from '../state';
import { chance } from './random';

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

const longHaired = `
  asha meera divya priya nisha kavya lakshmi anjali fatima tara pooja sneha revathi harini zoya ishita keerthana
  swathi deepika malini aishwarya gayathri janani preethi roshni shruti vidya charu nandini sahana thenmozhi
`.split(/\s+/);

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

const hands = ['Righty', 'Righty', 'Righty', 'Lefty'];
const positions: Partial<Record<SportKey, string[]>> = {
  football: ['Forward', 'Midfield', 'Defence', 'Goalkeeper'],
  cricket: ['Batsman', 'Spin Bowler', 'Pace Bowler', 'Wicket Keeper/Batsman'],
  basketball: ['Point Guard', 'Shooting Guard', 'Small Forward', 'Power Forward', 'Center'],
};

const bios = [
  'Here for the last ten minutes.',
  'Weekend mornings, always.',
  'Will play in any position.',
  'Coffee after the game is part of the game.',
  'Back after a long break, go easy on me.',
  'Looking for a regular group near home.',
  'Office league on Fridays.',
  'Learning, one game at a time.',
];

export const seedPlayers = (state: State, now: Date) => {
  const areas = Object.values(state.areas);
  names.forEach((name, at) => {
    const luck = chance(name);
    const _id = userId(name);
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
    // The popular sports come first in the list and are picked more often.
    const favourites =
      at === 0 ? sports.slice(0, 3) : luck.some(sports.slice(0, luck.whole(4, 9)), luck.whole(1, 4));
    // Games from before they had the app: they tell only how good somebody is.
    const earlier = favourites.map((sport) => ({ sport, games: luck.whole(0, 40) }));
    const handle = name.toLowerCase().split(' ')[0];
    state.users[_id] = {
      _id,
      phone: `9${String(at + 1).padStart(9, '0')}`,
      name,
      handle,
      email: `${handle}@players.example`,
      profile_picture:
        luck.happens(0.9) || at === 0
          ? `/pictures/player/${longHaired.includes(handle) ? 'long' : 'short'}/${_id}.svg`
          : '',
      bio: luck.happens(0.6) ? [luck.pick(bios)] : [],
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
        .map((sport) => ({ sport, position: luck.pick(positions[sport] ?? hands) })),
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
  befriend(state);
};

/** Everyone follows some of the others; private players have a few open requests instead. */
const befriend = (state: State) => {
  const users = Object.values(state.users);
  for (const user of users) {
    const luck = chance(`${user._id} follows`);
    const others = users.filter((other) => other !== user);
    for (const other of luck.some(others, luck.whole(4, 16))) {
      if (other.visibility === 'private' && luck.happens(0.4)) {
        user.sent_requests.push(other._id);
        other.requests.push(user._id);
      } else {
        user.following.push(other._id);
        other.followers.push(user._id);
      }
    }
  }
};

/** In the order of their phone numbers; without those whom a kept state has lost. */
export const seededPlayers = (state: State) => names.flatMap((name) => state.users[userId(name)] ?? []);

export const userId = (name: string) => `user_${name.toLowerCase().split(' ')[0]}`;
