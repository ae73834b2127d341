import type { State } from '../state';
import { ago, hour } from './ago';

/** Everybody has seen theirs this long ago, in minutes. */
const seen = 8 * hour;

/** The newest first, as they came, although their stories were told one after the other. */
export const sortAlerts = (state: State, now: Date) => {
  for (const alerts of Object.values(state.alerts)) {
    alerts.sort((one, other) => other.modified_at.localeCompare(one.modified_at));
    for (const alert of alerts) alert.readStatus = alert.modified_at < ago(now, seen);
  }
};
