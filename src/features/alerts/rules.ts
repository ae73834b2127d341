import type { AlertRecord, AlertsPage, FollowRequestEntry, PlayerSummary } from '@/domain/records';
import type { AlertKind } from './alertKinds';

/** Either of its two marks is enough. */
export const isRead = ({ readStatus, readByUser }: Partial<AlertRecord>): boolean =>
  readStatus === true || readByUser === true || Boolean(readByUser?.length);

/** The ids under which the backend knows what is unread: an alert may stand for several. */
export const unreadIds = (alerts: AlertRecord[]): string[] => [
  ...new Set(
    alerts
      .filter((alert) => !isRead(alert))
      .flatMap(({ _id, isAlertGrouped, groupedAlerts = [] }) => (isAlertGrouped ? groupedAlerts : _id)),
  ),
];

export const allRead = (alerts: AlertRecord[]): AlertRecord[] =>
  alerts.map((alert) => (isRead(alert) ? alert : { ...alert, readStatus: true }));

/** What waited for the answer tells it, or goes with a no. */
const answered = (alerts: AlertRecord[], isMeant: (alert: AlertRecord) => boolean, isYes: boolean) =>
  alerts.flatMap((alert) => {
    if (alert.action !== 'pending' || !isMeant(alert)) return [alert];
    return isYes ? [{ ...alert, action: 'done' as const }] : [];
  });

export const afterRequest = (page: AlertsPage, playerId: string, isYes: boolean): AlertsPage => ({
  alerts: answered(
    page.alerts,
    ({ alertType, lastUsers }) => alertType === 'followRequest' && lastUsers?.[0]?._id === playerId,
    isYes,
  ),
  followRequests: page.followRequests.filter(({ _id }) => _id !== playerId),
});

export const afterInvite = (page: AlertsPage, requestId: string, isYes: boolean): AlertsPage => ({
  ...page,
  alerts: answered(page.alerts, (alert) => alert.requestId === requestId, isYes),
});

/** What was held behind those that have come anew. */
export const behind = (held: AlertRecord[], fresh: AlertRecord[]): AlertRecord[] => {
  const known = new Set(fresh.map(({ _id }) => _id));
  return held.slice(held.map(({ _id }) => known.has(_id)).lastIndexOf(true) + 1);
};

/** Tells the end of the pages: an empty one, or one that begins as another before it. */
export const endAfter = ([first]: AlertRecord[]) => {
  const beginnings = new Set([first?._id]);
  return ([next]: AlertRecord[]): boolean => {
    if (!next || beginnings.has(next._id)) return true;
    beginnings.add(next._id);
    return false;
  };
};

/** Everybody who acted, once. */
export const actors = ({ lastUsers = [] }: Partial<AlertRecord>): PlayerSummary[] =>
  lastUsers.filter(({ _id }, at) => lastUsers.findIndex((other) => other._id === _id) === at);

/** "asha", "asha and vikram", "asha, vikram and 3 others". */
export const askersInShort = (requests: FollowRequestEntry[]): string => {
  const [first, second, ...others] = requests.map(({ handle }) => handle);
  if (others.length === 0) return [first, second].filter(Boolean).join(' and ');
  return `${first}, ${second} and ${others.length} ${others.length === 1 ? 'other' : 'others'}`;
};

/** Addresses of the pictures that stand for an alert; "" where there is none. */
export const picturesOf = (whose: AlertKind['pictures'], alert: AlertRecord): string[] => {
  if (whose === 'game') return [alert.game?.image ?? ''];
  if (whose === 'club') return [alert.club?.display_picture ?? ''];
  const faces = actors(alert).map(({ profile_picture }) => profile_picture);
  return whose === 'player' ? faces.slice(0, 1) : faces;
};
