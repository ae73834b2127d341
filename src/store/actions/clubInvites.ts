import { pathId } from '@/domain/ids';
import type { SentClubInvite, ShareTargets } from '@/domain/records';
import { ask } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { listOrNone } from '@/server/needs';
import { commonConstants } from '../actionTypes';
import type { Asking, AskingLatest } from '../store';
import { askShareTargets } from './sharing';

/** Whose invites the store holds. */
let openClub = '';

/** Loads the players who can be invited to a club, and the invites sent so far. Half of that is a failure. */
export const clubInivtes =
  (clubId: string): AskingLatest<ShareTargets> =>
  async (dispatch) => {
    openClub = clubId;
    const [players, invites] = await Promise.all([
      askShareTargets('post', `v3/share/club/${pathId(clubId)}`),
      ask('post', `v3/club/sent_invites/${pathId(clubId)}`, {}, { needs: listOrNone<SentClubInvite>() }),
    ]);
    if (openClub !== clubId) return;
    if (!invites.ok) return invites;
    dispatch(sentInvites(invites.data));
    return players;
  };

/** An empty answer can't be the list with the new invite: what is held stays. */
export const sendClubInvite = (club: string, user: string) =>
  changeInvites('v3/club/invite', { club, user }, (invites) => invites.length > 0);

export const revokeClubInvite = (request: string) => changeInvites('v3/club/invite/revoke', { request });

const changeInvites =
  (path: string, body: object, isWhole = (_: SentClubInvite[]) => true): Asking<SentClubInvite[]> =>
  async (dispatch) => {
    const club = openClub;
    const answer = await askInTurn('club invites', 'post', path, body, {
      needs: listOrNone<SentClubInvite>(),
    });
    if (answer.ok && club === openClub && isWhole(answer.data)) dispatch(sentInvites(answer.data));
    return answer;
  };

const sentInvites = (payload: SentClubInvite[]) => ({ type: commonConstants.CLUB_INVITES, payload });
