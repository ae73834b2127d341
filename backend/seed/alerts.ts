import type { State } from '../state';
import { ago, hour } from './ago';

/** The newest first, as they came, although their stories were told one after the other. */
export const sortAlerts = (state: State, now: Date) => {
  const lastSeen = ago(now, 8 * hour);
  for (const alerts of Object.values(state.alerts)) {
    alerts.sort((one, other) => other.modified_at.localeCompare(one.modified_at));
    for (const alert of alerts) alert.readStatus = alert.modified_at < lastSeen;
  }
};
