/*
 * Sends and takes back invites to a game. Both actions read the sender from the store when they
 * are dispatched, let bodyOf shape the request, and hand the answer back to the caller unchanged.
 */
import type { Club, SentGameInvite, ShareablePlayer } from '@/domain/records';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { removeGameInvite, sendGameInvite } from '@/store/actions/sharing';
import type { Asking } from '@/store/store';

/** Invites a player or a club to a game. */
export const inviteToGame =
  (gameId: string, invited: ShareablePlayer | Club): Asking<SentGameInvite[]> =>
  async (dispatch, getState) => {
    const { loginReducer, gameReducer } = getState();
    const answer = await dispatch(sendGameInvite(bodyOf(gameId, invited, loginReducer.user._id)));
    // Logged only once the answer is ok, and only for a receiver with a handle. A game that the
    // store doesn't hold leaves its name undefined.
    if (answer.ok && 'handle' in invited)
      dispatch(
        storeMixPanelEvent('Player Invited', {
          Who: invited.handle,
          'Game name': gameReducer.games[gameId]?.game?.name,
          'Game ID': gameId,
        }),
      );
    return answer;
  };

export const takeBackInvite =
  (gameId: string, invited: ShareablePlayer | Club, inviteId: string): Asking<SentGameInvite[]> =>
  (dispatch, getState) =>
    dispatch(removeGameInvite(inviteId, bodyOf(gameId, invited, getState().loginReducer.user._id)));

const bodyOf = (game: string, { _id }: { _id: string }, sender: string) => ({ game, sender, receiver: _id });
