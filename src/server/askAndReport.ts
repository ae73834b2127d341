import { crashReports } from '@/platform/crashReports';
import { type Answer, type AskOptions, ask, type Failure, type Method } from './ask';

/**
 * Asks as `ask` does, and reports a request that found no answer or met an error status. The report names the
 * path, so nothing that a player has typed may stand in it.
 */
export const askAndReport = async <T>(
  method: Method,
  path: string,
  body?: unknown,
  options?: AskOptions,
): Promise<Answer<T>> => {
  const answer = await ask<T>(method, path, body, options);
  if (!answer.ok && (answer.offline || Number(answer.status) >= 300))
    crashReports.report(`ERROR - API call failed - ${path}`, faultOf(answer));
  return answer;
};

/** All that a report may tell of a failed request. */
export const faultOf = ({ offline, status }: Failure) =>
  new Error(offline ? 'No reply' : `HTTP status ${status}`);
