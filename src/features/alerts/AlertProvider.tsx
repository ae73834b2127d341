import { type ReactNode, useRef, useState } from 'react';
import { followedBy } from '@/domain/pages';
import type { AlertsPage } from '@/domain/records';
import { inTurn } from '@/server/askInTurn';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { answerFollowRequest } from './actions';
import { AlertContext, type AlertInfo } from './alertInfo';
import * as requests from './requests';
import { afterInvite, afterRequest, allRead, unreadIds } from './rules';

/** Keeps the alerts for the screens of their tab. */
export const AlertProvider = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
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
      // Whoever has scrolled on stays where they are.
      const count = held.current?.alerts.length ?? 0;
      for (let batch = 2, isEnd = false; alerts.length < count && !isEnd; batch += 1) {
        const next = await requests.getAlerts(userId, batch, config);
        isEnd = !next.ok || next.data.alerts.length === 0;
        if (next.ok) alerts = followedBy(alerts, next.data.alerts);
      }
      setMore(true);
      keep({ ...answer.data, alerts });
      return answer;
    });

  const loadMore = () =>
    inTurn(requests.alertsInTurn, async (config) => {
      const count = held.current?.alerts.length ?? 0;
      // New alerts and answered ones have moved the others from page to page: some come twice.
      for (let batch = Math.floor(count / (pageSize.current || 1)) + 1; ; batch += 1) {
        const answer = await requests.getAlerts(userId, batch, config);
        if (!answer.ok) return answer;
        const isEnd = answer.data.alerts.length === 0;
        const alerts = followedBy(held.current?.alerts, answer.data.alerts);
        const hasGrown = alerts.length > (held.current?.alerts.length ?? 0);
        if (isEnd) setMore(false);
        if (hasGrown) change((before) => ({ ...before, alerts }));
        if (isEnd || hasGrown) return answer;
      }
    });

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
        if (answer.ok) change((alerts) => afterRequest(alerts, playerId, isYes));
        return answer;
      },
      answerInvite: async (requestId, isYes) => {
        const answer = await requests.answerInvite(requestId, isYes ? 'accept' : 'decline');
        if (answer.ok) change((alerts) => afterInvite(alerts, requestId, isYes));
        return answer;
      },
    },
  };
  return <AlertContext value={info}>{children}</AlertContext>;
};
