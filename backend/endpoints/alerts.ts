import { isOver } from '@/domain/games';
import type { AlertRecord, AlertsPage, DotNotificationData } from '@/domain/records';
import { askedOfCaptains, askedOfHosts } from '../alerts';
import { count, pageOf, texts } from '../checks';
import type { Call, Endpoints } from '../endpoint';
import { openInvitesTo } from '../gameInvites';
import { gameGlimpse } from '../gameRecords';
import { askersOf, summariesOf, summary } from '../players';
import type { State, StoredAlert } from '../state';

const pageSize = 15;

export const alerts: Endpoints = {
  // Pages count from 1.
  'POST v2/alerts': (call): AlertsPage => {
    const { state, me, body } = call;
    const skip = Math.max(0, count(body.batch, 1) - 1) * pageSize;
    return {
      alerts: pageOf(alertsOf(call), { skip }, pageSize).map((alert) => alertRecord(state, alert)),
      followRequests: askersOf(state, me).map(summary),
    };
  },
  'POST v2/alerts/mark_read': (call) => {
    const read = new Set(texts(call.body.alerts));
    for (const alert of alertsOf(call)) alert.readStatus ||= read.has(alert._id);
    return null;
  },

  'POST v3/notifications/dot_notification_data': (call): DotNotificationData => {
    const { me } = call;
    const [invite] = openInvitesTo(call, me._id);
    const [alert] = alertsOf(call);
    return {
      invite: invite && { _id: invite._id, read: invite.read_by?.includes(me._id) ? [me._id] : [] },
      alert: alert && { _id: alert._id, readStatus: alert.readStatus },
    };
  },
};

/** What stands on the player's list. */
const alertsOf = (call: Call) =>
  (call.state.alerts[call.me._id] ?? []).filter(
    (alert) =>
      alert.action !== 'withdrawn' &&
      decides(call.state, alert, call.me._id) &&
      !isSettledForGame(call, alert),
  );

/** What waits for a host or a captain is of no use to whoever was one. */
const decides = (
  { games, clubs }: State,
  { alertType, game = '', club = '' }: StoredAlert,
  userId: string,
): boolean => {
  if (askedOfHosts.includes(alertType)) return Boolean(games[game]?.host.includes(userId));
  return !askedOfCaptains.includes(alertType) || Boolean(clubs[club]?.captains.includes(userId));
};

/**
 * Nothing is left to review behind it: one of the hosts has answered, the player is in on another way, or nobody can join
 * any more.
 */
const isSettledForGame = (
  { state: { games, invites }, now }: Call,
  { alertType, game = '', requestId = '' }: StoredAlert,
) =>
  askedOfHosts.includes(alertType) &&
  (isOver(games[game], now) || !['requested', 'nominated'].includes(invites[requestId]?.invitee_status));

const alertRecord = (
  state: State,
  { users, game: gameId = '', club: clubId = '', post = '', message = '', action, ...alert }: StoredAlert,
): AlertRecord => {
  const game = state.games[gameId];
  const club = state.clubs[clubId];
  return {
    ...alert,
    action: action as AlertRecord['action'],
    lastUsers: summariesOf(state, users),
    game: game && gameGlimpse(state, game),
    club: club && {
      _id: clubId,
      name: club.name,
      channel: club.channel,
      display_picture: club.display_picture,
    },
    comment: { feed: post },
    commentReply: { message },
    feed: alert.alertType === 'commentMention' ? { last_comment: { message } } : post,
  };
};
