import { type ReactNode, useRef, useState } from 'react';
import { followedBy } from '@/domain/pages';
import type { AlertsPage } from '@/domain/records';
import { orAsItStands } from '@/server/asItStands';
import type { Answer } from '@/server/ask';
import { inTurn } from '@/server/askInTurn';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { answerFollowRequest } from './actions';
import { AlertContext, type AlertInfo } from './alertInfo';
import * as requests from './requests';
import { afterInvite, afterRequest, allRead, behind, endAfter, unreadIds } from './rules';

/** Keeps the alerts for the screens of their tab. */
export const AlertProvider = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const [page, setPage] = useState<AlertsPage>();
  const [hasMore, setMore] = useState(true);
  // Work that waits for its turn goes on from what is there by then.
  const held = useRef<AlertsPage>(undefined);
  const pageSize = useRef(0);

  const keep = (next: AlertsPage) => {
    held.current = next;
    setPage(next);
  };
  const change = (changed: (page: AlertsPage) => AlertsPage) => held.current && keep(changed(held.current));

  const load = () =>
    inTurn(requests.alertsInTurn, async (config) => {
      const answer = await requests.getAlerts(userId, 1, config);
      if (!answer.ok) return answer;
      let { alerts } = answer.data;
      pageSize.current = alerts.length;
      const isEnd = endAfter(alerts);
      // Whoever has scrolled on stays where they are, also when one of the pages fails.
      const before = held.current?.alerts ?? [];
      for (let batch = 2; alerts.length < before.length; batch += 1) {
        const next = await requests.getAlerts(userId, batch, config);
        if (next.ok && isEnd(next.data.alerts)) break;
        alerts = followedBy(alerts, next.ok ? next.data.alerts : behind(before, alerts));
        if (!next.ok) break;
      }
      setMore(true);
      keep({ ...answer.data, alerts });
      return answer;
    });

  const loadMore = () =>
    inTurn(requests.alertsInTurn, async (config) => {
      const before = held.current?.alerts ?? [];
      const first = Math.floor(before.length / (pageSize.current || 1)) + 1;
      const isEnd = endAfter(first > 1 ? before : []);
      // New alerts and answered ones have moved the others from page to page: some come twice.
      for (let batch = first; ; batch += 1) {
        const answer = await requests.getAlerts(userId, batch, config);
        if (!answer.ok) return answer;
        if (isEnd(answer.data.alerts)) {
          setMore(false);
          return answer;
        }
        const alerts = followedBy(held.current?.alerts, answer.data.alerts);
        if (alerts.length > (held.current?.alerts.length ?? 0)) {
          change((others) => ({ ...others, alerts }));
          return answer;
        }
      }
    });

  /** What the backend refuses isn't there any more, or not as it is shown. */
  const answered = async (answer: Answer<unknown>, changed: (page: AlertsPage) => AlertsPage) => {
    if (answer.ok) change(changed);
    else if (!answer.offline) await load();
    return answer;
  };

  const info: AlertInfo = {
    page,
    hasMore,
    actions: {
      load,
      loadMore,
      markRead: () => {
        const unread = unreadIds(held.current?.alerts ?? []);
        if (unread.length === 0) return;
        change(({ alerts, ...others }) => ({ ...others, alerts: allRead(alerts) }));
        requests.markRead(unread);
      },
      answerRequest: async (playerId, isYes) => {
        const answer = await dispatch(answerFollowRequest(playerId, isYes));
        return answered(answer, (alerts) => afterRequest(alerts, playerId, isYes));
      },
      answerInvite: async (requestId, isYes) => {
        const look = async () => {
          const loaded = await load();
          const invite = held.current?.alerts.find((alert) => alert.requestId === requestId);
          return invite?.action === (isYes ? 'done' : undefined) ? loaded : undefined;
        };
        const asked: Answer<unknown> = await requests.answerInvite(requestId, isYes ? 'accept' : 'decline');
        const answer = await orAsItStands(asked, look, 404, 409);
        return answered(answer, (alerts) => afterInvite(alerts, requestId, isYes));
      },
    },
  };
  return <AlertContext value={info}>{children}</AlertContext>;
};
