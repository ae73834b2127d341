import { addAlert, askToo } from '../alerts';
import { text } from '../checks';
import { type Call, type Endpoints, Refusal } from '../endpoint';
import { addNotice } from '../notices';
import type { StoredClub, StoredUser } from '../state';
import { closeItem, deleteClub, dropItem, ledClub, ownClub } from './clubs';

/** Who leads a club, and who leaves it. */
export const clubMembers: Endpoints = {
  'POST v3/club/promote': (call) => {
    const { club, member } = readMember(call);
    if (club.captains.includes(member._id)) return null;
    club.captains = [...club.captains, member._id];
    addNotice(call, club.channel, { message: `${call.me.handle} made ${member.handle} a captain` });
    tellNewCaptain(call, club, member._id);
    return null;
  },
  'POST v3/club/demote': (call) => {
    const { club, member } = readMember(call);
    if (!club.captains.includes(member._id)) return null;
    club.captains = without(club.captains, member._id);
    addNotice(call, club.channel, { message: `${call.me.handle} dismissed ${member.handle} as captain` });
    addAlert(call, member._id, { alertType: 'leftCaptain', club: club._id });
    return null;
  },
  'POST v3/club/kick': (call) => {
    const { club, member } = readMember(call);
    takeOut(call, club, member, {
      message_type: 'club_kickout',
      // Whoever is in it again reads "You" in place of their name.
      message: `${member.handle} got removed from the club`,
    });
    addAlert(call, member._id, { alertType: 'removedFromClub', club: club._id });
    return null;
  },
  'POST v3/club/leave/:club_id': (call) => {
    const { me, params } = call;
    takeOut(call, ownClub(call, params.club_id), me, {
      message_type: 'left_the_club',
      message: `${me.handle} left the club`,
    });
    return null;
  },
};

/** Whatever was open between a player and the club is answered by that. */
export const joinClub = (call: Call, club: StoredClub, player: StoredUser) => {
  if (club.members.includes(player._id)) return;
  const { state, me } = call;
  club.members = [...club.members, player._id];
  for (const item of Object.values(state.clubRequests))
    if (item.club === club._id && (item.receiver ?? item.sender) === player._id) {
      item.invitee_status = 'accepted';
      // The alert of a suggestion names who has suggested the player, not who has joined.
      closeItem(state, item._id, item.type === 'nomination' ? undefined : 'done');
    }
  addNotice(call, club.channel, {
    message_type: 'club_joined',
    message: `${player.handle} joined the club`,
    author: player._id,
  });
  // Whoever has just let them in knows it.
  for (const member of club.members)
    if (player.followers.includes(member) && member !== me._id)
      addAlert({ ...call, me: player }, member, { alertType: 'friendJoinedClub', club: club._id });
};

type Leaving = Pick<Parameters<typeof addNotice>[2], 'message_type' | 'message'>;

/** An accepted invite goes with the player: they would have to be asked again. */
const takeOut = (call: Call, club: StoredClub, player: StoredUser, notice: Leaving) => {
  const { state } = call;
  club.members = without(club.members, player._id);
  club.captains = without(club.captains, player._id);
  for (const { _id, club: of, receiver, sender } of Object.values(state.clubRequests))
    if (of === club._id && (receiver ?? sender) === player._id) dropItem(state, _id);
  addNotice(call, club.channel, { ...notice, author: player._id, alsoTo: [player._id] });

  const [longest] = club.members;
  if (!longest) return deleteClub(state, club);
  if (club.captains.length > 0) return;
  club.captains = [longest];
  addNotice(call, club.channel, {
    message: `${state.users[longest].handle} became captain`,
    author: longest,
  });
  tellNewCaptain(call, club, longest);
};

const tellNewCaptain = (call: Call, { _id: club }: StoredClub, member: string) => {
  addAlert(call, member, { alertType: 'madeCaptain', club });
  askToo(call, member, { club });
};

/** Captains decide on all other members, but not on the one who created the club and still leads it. */
const readMember = (call: Call) => {
  const club = ledClub(call, text(call.body.club));
  const member = call.state.users[text(call.body.user)];
  if (!member || !club.members.includes(member._id)) throw new Refusal('This player has left the club.', 404);
  if (member._id === club.created_by && club.captains.includes(member._id))
    throw new Refusal('This player created the club.', 403);
  if (member === call.me) throw new Refusal('You can leave the club yourself.');
  return { club, member };
};

const without = (ids: string[], id: string) => ids.filter((held) => held !== id);
