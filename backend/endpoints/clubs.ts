import { clubSports, longestClubName } from '@/domain/clubs';
import type { Club, ClubLoad, ClubSport } from '@/domain/records';
import { closeAlert } from '../alerts';
import { found, keptText, pageOf, text } from '../checks';
import { type Call, type Endpoints, Refusal } from '../endpoint';
import { newId } from '../ids';
import { addNotice, tellPages } from '../notices';
import { dropPicture, readPicture, receivePicture } from '../pictures/uploads';
import { friendsAmong, summariesOf } from '../players';
import type { State, StoredClub, StoredClubRequest } from '../state';

export const clubs: Endpoints = {
  'POST v3/club': (call): Club => {
    const { state, me, now } = call;
    const fields = readFields(call);
    if (!fields.name) throw new Refusal('A club needs a name.');
    const [_id, channel] = [newId('club'), newId('channel')];
    const club: StoredClub = {
      _id,
      channel,
      name: fields.name,
      display_picture: '',
      description: '',
      sport: [],
      invite_policy: 'captain',
      game_policy: 'captain',
      ...fields,
      captains: [me._id],
      members: [me._id],
      created_by: me._id,
      is_deleted: false,
      privacy: 'closed',
      visibility: 'public',
      created_at: now.toISOString(),
    };
    state.clubs[_id] = club;
    state.channels[channel] = { _id: channel, type: 'club', club: _id, members: [], read: {} };
    state.messages[channel] = [];
    addNotice(call, channel, { message: `${me.handle} created the club` });
    return clubRecord(state, club);
  },
  'POST v3/club/name': ({ state, body }) => {
    refuseTaken(state, text(body.name));
    return null;
  },
  'POST user/upload_game_image/club_profile_picture': ({ state, body }) => receivePicture(state, body.image),

  'GET v3/club/:club_id': ({ state, me, params }): ClubLoad => {
    const club = found(state.clubs[params.club_id], 'club');
    const own = openItems(state, club).filter(({ sender, receiver }) => (receiver ?? sender) === me._id);
    const invite = own.find(({ type }) => type === 'club_invite');
    const asks = own.some(({ type }) => type === 'club_request');
    return {
      club: clubRecord(state, club),
      user_state: invite ? 'invited' : asks ? 'requested' : 'none',
      requestId: invite?._id,
    };
  },
  'PUT v3/club/:club_id': (call): Club => {
    const { state, params } = call;
    const club = ledClub(call, params.club_id);
    const picture = club.display_picture;
    Object.assign(club, readFields(call, club));
    if (!isShown(state, picture)) dropPicture(state, picture);
    tellPages(call, club.channel);
    return clubRecord(state, club);
  },
  'DELETE v3/club/:club_id': (call) => {
    const { state, me, params } = call;
    const club = ownClub(call, params.club_id);
    if (club.created_by !== me._id)
      throw new Refusal('Only the person who created a club can delete it.', 403);
    deleteClub(state, club);
    addNotice(call, club.channel, { message: `${me.handle} deleted the club` });
    return null;
  },

  'POST v3/club/club_list': ({ state, me }): Club[] => clubsOf(state, me._id),
  'POST v3/club/clubs_to_join': ({ state, me, body }): Club[] => pageOf(otherClubs(state, me), body, 20),
  'POST v2/feed/recommended_clubs': ({ state, me }): Club[] => otherClubs(state, me),
};

/** Those of which the player is no member; where most of their friends are comes first. */
const otherClubs = (state: State, me: Call['me']): Club[] =>
  liveClubs(state)
    .filter((club) => !club.members.includes(me._id))
    .map((club) => ({ club, friends: friendsAmong(me, club.members) }))
    .sort((one, other) => other.friends.length - one.friends.length)
    .map(({ club, friends }) => ({ ...clubRecord(state, club), mutuals: summariesOf(state, friends) }));

export const liveClubs = (state: State): StoredClub[] =>
  Object.values(state.clubs).filter((club) => !club.is_deleted);

export const liveClub = (state: State, clubId: string): StoredClub =>
  found(
    liveClubs(state).find(({ _id }) => _id === clubId),
    'club',
  );

/** For what only its members may see or do. */
export const ownClub = ({ state, me }: Call, clubId: string): StoredClub => {
  const club = liveClub(state, clubId);
  if (!club.members.includes(me._id)) throw new Refusal('Only members of this club can do that.', 403);
  return club;
};

/** For what only its captains may do. */
export const ledClub = (call: Call, clubId: string): StoredClub => {
  const club = ownClub(call, clubId);
  if (!club.captains.includes(call.me._id)) throw new Refusal('Only captains of this club can do that.', 403);
  return club;
};

export const clubsOf = (state: State, userId: string): Club[] =>
  liveClubs(state)
    .filter((club) => club.members.includes(userId))
    .map((club) => clubRecord(state, club));

export const clubRecord = (state: State, club: StoredClub): Club => ({
  ...club,
  captains: summariesOf(state, club.captains),
  members: summariesOf(state, club.members),
});

/** Invites, join requests and nominations that wait for an answer. */
export const openItems = (state: State, { _id }: StoredClub): StoredClubRequest[] =>
  Object.values(state.clubRequests).filter(
    ({ club, invitee_status }) =>
      club === _id && ['invited', 'requested', 'nominated'].includes(invitee_status),
  );

/** Its members can still read its page and its chat; nobody can join it any more. */
export const deleteClub = (state: State, club: StoredClub) => {
  club.is_deleted = true;
  for (const { _id, club: of } of Object.values(state.clubRequests))
    if (of === club._id) dropItem(state, _id);
};

/** An item that is gone, and all that it asked of anybody. */
export const dropItem = (state: State, itemId: string, answer?: 'withdrawn') => {
  delete state.clubRequests[itemId];
  closeItem(state, itemId, answer);
};

/** One answer is enough for everybody who was asked. */
export const closeItem = (state: State, itemId: string, answer?: 'done' | 'withdrawn') => {
  for (const userId of Object.keys(state.alerts))
    closeAlert(state, userId, ({ requestId }) => requestId === itemId, answer);
};

type Fields = Pick<
  StoredClub,
  'name' | 'description' | 'sport' | 'display_picture' | 'invite_policy' | 'game_policy'
>;

/** What captains decide on, each with the reader that refuses a bad value. */
const readers: { [Field in keyof Fields]: (value: unknown) => Fields[Field] } = {
  name: (value) => {
    const name = keptText(value, longestClubName);
    if (!name) throw new Refusal('A club needs a name.');
    return name;
  },
  description: (value) => keptText(value, 2000),
  sport: (value) => {
    const picked = new Set(Array.isArray(value) ? value.filter(isClubSport) : []);
    if (picked.size === 0) throw new Refusal('A club plays at least one sport.');
    return [...picked];
  },
  display_picture: readPicture,
  invite_policy: (value) => readPolicy(value),
  game_policy: (value) => readPolicy(value),
};

const isClubSport = (value: unknown): value is ClubSport => clubSports.includes(value as ClubSport);

const readPolicy = (value: unknown) => {
  if (value !== 'all' && value !== 'captain') throw new Refusal('A policy is for all members or captains.');
  return value;
};

const readFields = ({ state, body }: Call, club?: StoredClub): Partial<Fields> => {
  const fields: Partial<Fields> = Object.fromEntries(
    Object.entries(readers).flatMap(([field, read]) =>
      body[field] === undefined ? [] : [[field, read(body[field])]],
    ),
  );
  if (fields.name) refuseTaken(state, fields.name, club);
  return fields;
};

const refuseTaken = (state: State, name: string, own?: StoredClub) => {
  const isSame = (club: StoredClub) => club !== own && club.name.toLowerCase() === name.toLowerCase();
  if (liveClubs(state).some(isSame)) throw new Refusal('A club with this name already exists.', 409);
};

/** By a club or a player. */
const isShown = (state: State, picture: string) =>
  Object.values(state.clubs).some(({ display_picture }) => display_picture === picture) ||
  Object.values(state.users).some(({ profile_picture }) => profile_picture === picture);
