import { pathId } from '@/domain/ids';
import type { SentClubInvite, ShareTargets } from '@/domain/records';
import { readUnlessOvertaken } from '@/server/asItStands';
import { ask } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { listOrNone } from '@/server/needs';
import { commonConstants } from '../actionTypes';
import type { Asking } from '../store';
import { changedList } from './changedList';
import { askShareTargets } from './sharing';

/** Loads the players who can be invited to a club, and the invites sent so far. Half of that is a failure. */
export const clubInivtes =
  (clubId: string): Asking<ShareTargets> =>
  async (dispatch) => {
    const [players, invites] = await Promise.all([
      askShareTargets('post', `v3/share/club/${pathId(clubId)}`),
      dispatch(fetchSentInvites(clubId)),
    ]);
    return invites.ok ? players : invites;
  };

const fetchSentInvites =
  (clubId: string): Asking<SentClubInvite[]> =>
  async (dispatch, getState) => {
    const path = `v3/club/sent_invites/${pathId(clubId)}`;
    const answer = await readUnlessOvertaken(
      () => getState().commonReducer.sent_club_invites[clubId],
      () => ask('post', path, {}, { needs: listOrNone<SentClubInvite>() }),
    );
    if (answer.ok) dispatch(keepInvites(clubId, answer.data));
    return answer;
  };

export const sendClubInvite = (clubId: string, user: string) =>
  changeInvites(clubId, 'v3/club/invite', { club: clubId, user }, (invites) =>
    invites.some(({ receiver }) => receiver === user),
  );

export const revokeClubInvite = (clubId: string, request: string) =>
  changeInvites(clubId, 'v3/club/invite/revoke', { request }, (invites) =>
    invites.every(({ _id }) => _id !== request),
  );

const changeInvites =
  (
    clubId: string,
    path: string,
    body: object,
    isDone: (invites: SentClubInvite[]) => boolean,
  ): Asking<SentClubInvite[]> =>
  async (dispatch) => {
    const needs = listOrNone<SentClubInvite>();
    return changedList(await askInTurn('club invites', 'post', path, body, { needs }), {
      keep: (invites) => dispatch(keepInvites(clubId, invites)),
      read: () => dispatch(fetchSentInvites(clubId)),
      isDone,
    });
  };

const keepInvites = (clubId: string, invites: SentClubInvite[]) => ({
  type: commonConstants.CLUB_INVITES,
  payload: { [clubId]: invites },
});
