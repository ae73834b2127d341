/*
 * Replays two weeks of club, feed and game requests, so that what follows from them arises as it
 * does from real ones. Everything goes through `ask`, which dates a request by its distance from
 * `now`; `joinClub` combines two of them. The calls run from the oldest to the newest, and several
 * build on earlier ones: Asha has to be in a club before she can be promoted there.
 */
import type { State } from '../state';
import { ago, day, hour } from './ago';
import { did } from './life';
import { userId } from './players';

const [asha, vikram] = ['asha', 'vikram'].map(userId);

/** What has happened around the first two players in the last days. They have alerts and invites of it. */
export const seedLately = (state: State, now: Date) => {
  const ask = (minutes: number, handle: string, path: string, body = {}) =>
    did(state, ago(now, minutes), userId(handle), path, body);

  /** They ask a club's founder to let them in, or are invited, and are in. */
  const joinClub = (minutes: number, handle: string, club: string, invitedBy?: string) => {
    const user = userId(handle);
    if (invitedBy) ask(minutes, invitedBy, 'v3/club/invite', { club, user });
    else ask(minutes, handle, `v3/club/request/${club}`);
    // The answer needs the id of the request just made, so it is looked up by club and player. For
    // an invite the player is the receiver; for their own request there is no receiver and the
    // sender counts.
    const item = Object.values(state.clubRequests).find(
      (one) => one.club === club && (one.receiver ?? one.sender) === user,
    );
    // The minutes count backwards, so taking away an hour makes the answer an hour later: asked 14
    // days ago, accepted 13 days and 23 hours ago.
    if (invitedBy) ask(minutes - hour, handle, 'v3/club/invite/accept', { request: item?._id });
    else ask(minutes - hour, founderOf(club), `v3/club/request/accept/${item?._id}`);
  };
  const founderOf = (club: string) => state.users[state.clubs[club].created_by].handle;

  const [movers, tackles, gains] = ['club_marina_movers', 'club_late_tackles', 'club_net_gains'];
  ask(15 * day, founderOf(tackles), 'v3/club/kick', { club: tackles, user: asha });
  joinClub(14 * day, 'asha', movers, 'arjun');
  ask(13 * day, founderOf(movers), 'v3/club/promote', { club: movers, user: asha });
  joinClub(12 * day, 'asha', gains);
  ask(9 * day, 'asha', 'v3/club/promote', { club: 'club_sunday_legs', user: vikram });
  joinClub(7 * day, 'karthik', movers);
  ask(6 * day, founderOf(movers), 'v3/club/demote', { club: movers, user: asha });

  ask(2 * day, 'divya', 'v3/club/invite', { club: 'club_sunday_legs', user: 'user_nisha' });
  // The three are 40 minutes apart: 1440, 1400 and 1360 minutes ago.
  for (const [at, handle] of ['vikram', 'divya', 'karthik'].entries())
    ask(day - at * 40, handle, 'v2/feed/shoutout', { feed: 'post_asha_and_friends' });
  ask(11 * hour, 'asha', 'v2/feed/shoutout', { feed: 'post_everyone_pays_their_share' });
  ask(9 * hour, 'thenmozhi', 'v3/club/request/club_sunday_legs');
  const coffee = 'club_deuce_and_coffee';
  ask(6 * hour, founderOf(coffee), 'v3/club/invite', { club: coffee, user: asha });

  const maybe = 'game_maybe_on_the_weekend';
  ask(5 * hour, 'divya', 'v2/game/send/invite', { game: maybe, receiver: 'user_priya' });
  ask(3 * hour, 'rahul', `v2/game/send/request/${maybe}`);

  for (const [at, handle] of ['karthik', 'divya'].entries())
    ask((3 - at) * hour, handle, 'v2/game/send/invite', { game: 'game_under_the_tower', receiver: asha });
  ask(hour, founderOf(gains), 'v2/game/send/invite', { game: 'game_birdies_at_dawn', receiver: gains });
  // Has to come after all the invites are sent, or the last ones would stay unread. Those through
  // a club are taken by their `club`, since their receiver isn't Asha herself.
  const invites = Object.values(state.invites).filter(({ receiver, club }) => receiver === asha || club);
  ask(20, 'asha', 'v3/invite/update_invite_read_status', { data: invites.map(({ _id }) => _id) });
};
