import { pathId } from '@/domain/ids';
import type { AlertsPage, FollowRequestEntry } from '@/domain/records';
import { type AskOptions, ask, type Needs } from '@/server/ask';
import { askInTurn, inTurn } from '@/server/askInTurn';
import { filled, fillIn, listOrNone, nothing, saidYes } from '@/server/needs';

const options = { accepts: saidYes, needs: nothing };

/** Pages, marks and answers go out one after the other: no older page brings back what was just answered. */
export const alertsInTurn = 'alerts';

/** After the last page there may be nothing at all. */
const page: Needs<AlertsPage> = (reply) => {
  const found = filled<AlertsPage>({ alerts: [], followRequests: [] })(reply);
  return found && { ...found, alerts: found.alerts.map((alert) => fillIn(alert, { lastUsers: [] })) };
};

/** Pages count from 1. */
export const getAlerts = (userId: string, batch: number, config: AskOptions['config']) =>
  ask('post', 'v2/alerts', { userId, batch }, { accepts: saidYes, needs: page, config });

/** Waits for a use. Who asks to follow the player. */
export const getFollowRequests = () =>
  ask('get', 'v2/user/follow_requests', undefined, { needs: listOrNone<FollowRequestEntry>() });

/** Nobody waits for it but what comes after it. A mark that was lost goes out again with the next ones. */
export const markRead = (alerts: string[]) =>
  inTurn(alertsInTurn, (config) =>
    ask('post', 'v2/alerts/mark_read', { alerts }, { ...options, config, patience: 5_000 }),
  );

export const answerRequest = (playerId: string, answer: 'accept' | 'decline') =>
  askInTurn(alertsInTurn, 'post', `v2/user/${answer}_friend_request/${pathId(playerId)}`, {}, options);

export const answerInvite = (request: string, answer: 'accept' | 'decline') =>
  askInTurn(alertsInTurn, 'post', `v3/club/invite/${answer}`, { request }, options);
