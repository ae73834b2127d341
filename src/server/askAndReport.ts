import { crashReports } from '@/platform/crashReports';
import { type Answer, type Ask, type AskOptions, type Failure, type Method, send } from './ask';

/**
 * Asks as `ask` does, and reports a request that found no answer or met an error status. The report names the
 * path, so nothing that a player has typed may stand in it.
 */
export const askAndReport: Ask = async <T>(
  method: Method,
  path: string,
  body?: unknown,
  options?: AskOptions<T>,
): Promise<Answer<T>> => {
  const answer = await send<T>(method, path, body, options);
  if (!answer.ok && (answer.offline || Number(answer.status) >= 300))
    crashReports.report(`ERROR - API call failed - ${path}`, faultOf(answer));
  return answer;
};

/** All that a report may tell of a failed request. */
export const faultOf = ({ offline, status }: Failure) =>
  new Error(offline ? 'No reply' : `HTTP status ${status}`);
