import { crashReports } from '@/platform/crashReports';
import { type Answer, ask } from './ask';

/**
 * Asks as `ask` does, and reports a request that found no answer or met an error status. The report names the
 * path, so nothing that a player has typed may stand in it.
 */
export const call = async <T>(...question: Parameters<typeof ask>): Promise<Answer<T>> => {
  const answer = await ask<T>(...question);
  if (!answer.ok && (answer.offline || Number(answer.status) >= 300)) {
    const [, path] = question;
    const reason = answer.offline ? 'No reply' : `HTTP status ${answer.status}`;
    crashReports.report(`ERROR - API call failed - ${path}`, new Error(reason));
  }
  return answer;
};
