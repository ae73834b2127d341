import { isMentioned } from '@/domain/comments';
import { postOf } from '../gameRecords';
import type { State, StoredAlert, StoredClubRequest, StoredInvite, StoredUser } from '../state';
import { ago, day, hour } from './ago';

type Told = Pick<StoredAlert, 'alertType' | 'users'> & Partial<StoredAlert>;

/**
 * The first player has been told of everything there is to tell, over several pages, and the second of nothing yet.
 * Private players hear of those who ask to follow them.
 */
export const seedAlerts = (state: State, now: Date) => {
  const [first, second, ...others] = Object.values(state.users);
  const tell = (userId: string, told: Told[], minutesBetween: number, unread: number) => {
    state.alerts[userId] = told
      .map((alert, at) => ({ modified_at: ago(now, 5 + at * minutesBetween), ...alert }))
      .sort((one, other) => other.modified_at.localeCompare(one.modified_at))
      .map((alert, at) => ({ _id: `alert_${userId}_${at}`, readStatus: at >= unread, ...alert }));
  };
  const told = everything(state, now);
  const known = told
    .filter(({ alertType }) => alertType === 'follows' || alertType === 'followRequest')
    .flatMap(({ users }) => users);
  const follows = first.followers
    .filter((user) => !known.includes(user))
    .map((user): Told => ({ alertType: 'follows', users: [user] }));
  tell(first._id, [...told, ...follows, ...commentsTo(state, first)], 7 * hour, 5);
  for (const { _id, requests } of [second, ...others]) {
    const asked = requests.map(
      (asker): Told => ({ alertType: 'followRequest', users: [asker], action: 'pending' }),
    );
    if (asked.length > 0) tell(_id, asked, day, 2);
  }
};

const players = (...handles: string[]) => handles.map((handle) => `user_${handle}`);

const everything = (state: State, now: Date): Told[] => {
  const mine = { game: 'game_asha_and_friends', post: 'post_asha_and_friends' };
  const led = 'club_sunday_legs';
  const strangers = Object.keys(state.users)
    .filter((id) => !state.clubs[led].members.includes(id))
    .slice(-2);
  const [captain] = state.clubs.club_deuce_and_coffee.captains;
  const [member] = state.clubs[led].members.slice(1);

  // She is private, and has let the first player follow her.
  state.users.user_asha.following.push('user_swathi');
  state.users.user_swathi.followers.push('user_asha');

  /** What waits for an answer has to be there to be answered. */
  const asked = (
    name: string,
    request: Omit<StoredClubRequest, '_id' | 'created_at'>,
  ): Omit<Told, 'alertType'> => {
    const _id = `club_request_${name}`;
    state.clubRequests[_id] = { _id, ...request, created_at: ago(now, day) };
    return { users: [request.sender], club: request.club, requestId: _id, action: 'pending' };
  };

  const askedToPlay = (
    name: string,
    request: Pick<StoredInvite, 'sender' | 'receiver' | 'invitee_status'>,
  ): Omit<Told, 'alertType'> => {
    const _id = `invite_${name}`;
    const game = 'game_maybe_on_the_weekend';
    state.invites[_id] = { _id, game, ...request, created_at: ago(now, day) };
    return { users: [request.sender], game, requestId: _id };
  };

  return [
    {
      alertType: 'clubInvite',
      ...asked('invite', {
        type: 'club_invite',
        club: 'club_deuce_and_coffee',
        sender: captain,
        receiver: 'user_asha',
        invitee_status: 'invited',
      }),
    },
    { alertType: 'shoutout', users: players('karthik', 'divya', 'vikram'), ...mine },
    {
      alertType: 'gameJoinRequest',
      ...askedToPlay('request', { sender: 'user_rahul', invitee_status: 'requested' }),
    },
    {
      alertType: 'clubJoinRequest',
      ...asked('join', {
        type: 'club_request',
        club: led,
        sender: strangers[0],
        invitee_status: 'requested',
      }),
    },
    { alertType: 'WlGameSpotOpened', users: players('karthik'), game: 'game_one_spot_left' },
    { alertType: 'follows', users: players('meera') },
    { alertType: 'madeCohost', users: players('vikram'), game: 'game_two_captains' },
    {
      alertType: 'clubNomination',
      ...asked('nomination', {
        type: 'nomination',
        club: led,
        sender: member,
        receiver: strangers[1],
        invitee_status: 'nominated',
      }),
    },
    {
      alertType: 'gameNomination',
      ...askedToPlay('nomination', {
        sender: 'user_divya',
        receiver: 'user_priya',
        invitee_status: 'nominated',
      }),
    },
    { alertType: 'joinedWaitlist', users: players('nisha'), ...mine },
    { alertType: 'acceptedFollowRequest', users: players('swathi') },
    { alertType: 'followRequest', users: players('nisha'), action: 'done' },
    { alertType: 'friendJoinedClub', users: players('arjun'), club: 'club_marina_movers' },
    {
      alertType: 'acceptedClubInvite',
      users: [state.clubs.club_net_gains.captains[0]],
      club: 'club_net_gains',
    },
    { alertType: 'clubInvite', users: players('arjun'), club: 'club_marina_movers', action: 'done' },
    { alertType: 'madeCaptain', users: [member], club: led },
    { alertType: 'NoShow', users: players('vikram'), game: 'game_asha_overslept' },
    { alertType: 'removeCohost', users: players('vikram'), game: 'game_the_old_times' },
    { alertType: 'kickedOutOfGame', users: players('arjun'), game: 'game_too_far_after_all' },
    { alertType: 'leftCaptain', users: players('arjun'), club: 'club_marina_movers' },
    { alertType: 'removedFromClub', users: players('rahul'), club: 'club_late_tackles' },
  ];
};

/** What a host has heard of the comments on their games. */
const commentsTo = (state: State, { _id: me, handle }: StoredUser): Told[] =>
  Object.values(state.games)
    .filter(({ host }) => host.includes(me))
    .flatMap(({ _id: game }) => {
      const heard = (state.comments[game] ?? []).filter(({ user }) => user !== me);
      const alerts = heard.toReversed().map(
        ({ user, message, parent, created_at }): Told => ({
          alertType: parent
            ? 'commentReply'
            : isMentioned(message, handle)
              ? 'commentMention'
              : 'commentOnGame',
          users: [user],
          game,
          post: postOf(state, game)?._id ?? game,
          message,
          modified_at: created_at,
        }),
      );
      // Those that are for nobody in particular are one alert.
      const [latest, ...others] = alerts.filter(({ alertType }) => alertType === 'commentOnGame');
      if (latest) latest.users = [...new Set([latest, ...others].flatMap(({ users }) => users))];
      return alerts.filter((alert) => !others.includes(alert));
    });
