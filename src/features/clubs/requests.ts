import { pathId } from '@/domain/ids';
import type { Club, ClubLoad, ClubRequest } from '@/domain/records';
import { ask } from '@/server/ask';
import { clubList, fields, listOrNone, record, wholeClub } from '@/server/needs';
import { uploadImage } from '@/server/uploads';

/** What the form of a club holds. */
export type ClubFields = Pick<
  Club,
  'name' | 'description' | 'sport' | 'display_picture' | 'invite_policy' | 'game_policy'
>;

export const postClub = (club: ClubFields) => ask('post', 'v3/club', club, { needs: record<Club>() });

/** A success says that the name is free. Where no answer comes, whoever creates the club finds out. */
export const clubNameAvailability = (name: string) =>
  ask('post', 'v3/club/name', { name }, { patience: 5_000 });

/** Hands back the address under which the picture is kept. */
export const uploadClubPic = (uri: string) =>
  uploadImage('user/upload_game_image/club_profile_picture', uri, ({ data }) =>
    typeof data === 'string' && data ? data : undefined,
  );

export const getClub = (clubId: string) =>
  ask('get', `v3/club/${pathId(clubId)}`, undefined, {
    needs: (reply) => {
      const load = fields<ClubLoad>('club')(reply);
      return load && { ...load, club: wholeClub(load.club) };
    },
  });

export const updateClub = (clubId: string, change: Partial<ClubFields>) =>
  ask('put', `v3/club/${pathId(clubId)}`, change);

export const deleteClub = (clubId: string) => ask('delete', `v3/club/${pathId(clubId)}`);

export const leaveClub = (clubId: string) => ask('post', `v3/club/leave/${pathId(clubId)}`);

/** Makes a member a captain, takes that back, or removes them. */
export const changeMember = (change: 'promote' | 'demote' | 'kick', club: string, user: string) =>
  ask('post', `v3/club/${change}`, { club, user });

export const getPending = (clubId: string) =>
  ask('get', `v3/club/pending/${pathId(clubId)}`, undefined, { needs: listOrNone<ClubRequest>() });

export const requestToJoinClub = (clubId: string) => ask('post', `v3/club/request/${pathId(clubId)}`);

export const revokeRequestToJoinClub = (clubId: string) =>
  ask('post', `v3/club/request/revoke/${pathId(clubId)}`);

export type ClubAnswer = 'accept' | 'decline';

/** A captain decides on a join request or a nomination. */
export const answerRequest = ({ _id, type }: Pick<ClubRequest, '_id' | 'type'>, answer: ClubAnswer) =>
  ask('post', `v3/club/${type === 'nomination' ? 'nomination' : 'request'}/${answer}/${pathId(_id)}`);

/** Waits for a use. Takes back that somebody was suggested for a club. */
export const revokeNomination = (nominationId: string) =>
  ask('post', `v3/club/nomination/revoke/${pathId(nominationId)}`);

/** Waits for a use. Those in which the player is a member. */
export const getClubs = () => ask('post', 'v3/club/club_list', {}, { needs: clubList });

export const recommendedClubs = () => ask('post', 'v2/feed/recommended_clubs', {}, { needs: clubList });
