import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { clubRole } from '@/domain/clubs';
import type { Club, ClubLoad, ClubPolicy, ClubRequest, PlayerSummary, ToastRecord } from '@/domain/records';
import { answerInvite } from '@/features/alerts/requests';
import { close, useParams } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { orAsItStands } from '@/server/asItStands';
import { type Answer, inTime } from '@/server/ask';
import { onLive } from '@/server/live';
import { latest } from '@/store/actions/latest';
import { myProfile } from '@/store/actions/profiles';
import { useAppDispatch, useUser } from '@/store/hooks';
import { useNews } from '@/store/useGameNews';
import { type ClubInfo, ClubInfoContext, type PolicyName } from './clubInfo';
import * as requests from './requests';
import { isSaved, withUserState } from './rules';

/** Keeps one club for the screens inside of it, for as long as they are open. */
export const ClubInfoProvider = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const me = useUser();
  const own = useParams('ClubScreens');
  const [newLoad] = useState(latest);
  const [newRequests] = useState(latest);
  const [load, setLoad] = useState<ClubLoad>();
  const [pending, setPending] = useState<ClubRequest[]>();
  const [picks, setPicks] = useState<Partial<Record<PolicyName, ClubPolicy>>>({});
  const [toast, setToast] = useToast();

  const club = load?.club;
  const clubId = club?._id ?? '';
  const { isMember, isCaptain } = club ? clubRole(club, me._id) : { isMember: false, isCaptain: false };

  const getClubDetails = async (id: string) => {
    const isLatest = newLoad();
    const answer = await requests.getClub(id);
    if (answer.ok && isLatest()) setLoad((held) => withUserState(answer.data, held));
    return answer;
  };
  const getClubRequests = async (id: string) => {
    const isLatest = newRequests();
    const answer = await requests.getPending(id);
    if (answer.ok && isLatest()) setPending(answer.data.filter(({ type }) => type !== 'club_invite'));
    return answer;
  };

  const closeClub = () => {
    dispatch(myProfile());
    close((screens) => screens.filter(({ params }) => params === own));
  };
  const refresh = () => {
    if (!club) return;
    getClubDetails(clubId);
    if (isCaptain) getClubRequests(clubId);
  };

  useEffect(() => {
    if (isCaptain) getClubRequests(clubId);
  }, [isCaptain, clubId]);
  const news = useNews(isMember ? club?.channel : undefined);
  useEffect(() => {
    if (news > 0) refresh();
  }, [news]);
  // The chat doesn't tell a player who was let in. Its messages are pushes, too.
  const hearPush = useEffectEvent(refresh);
  useEffect(
    () => onLive('push', ({ data }) => data?.club === clubId && data.notif_type === 'alert' && hearPush()),
    [clubId],
  );

  // The player's profile lists the clubs that they are in.
  const isIn = isMember && !club?.is_deleted;
  useEffect(() => {
    if (club && isIn !== me.new_clubs.some(({ _id }) => _id === clubId)) dispatch(myProfile());
  }, [isIn, clubId]);

  /**
   * What was changed is shown as the backend has it by then, and reads as done where it stands so: only the answer may
   * have got lost.
   */
  const changing = async (
    change: Promise<Answer<unknown>>,
    isDone: (now: ClubLoad) => boolean,
    thanks?: ToastRecord,
  ) => {
    const sent = await change;
    const loading = inTime(getClubDetails(clubId));
    const look = async () => {
      const now = await loading;
      return now.ok && isDone(now.data) ? now : undefined;
    };
    const answer = await orAsItStands(sent, look);
    if (!answer.ok) return answer;
    const now = await loading;
    if (!now.ok) say('Done, but the club could not be refreshed.');
    // Not before: its time would run while the player still waits.
    if (thanks) setToast(thanks);
    return answer;
  };
  const leaving = async (change: Promise<Answer<unknown>>, isDone: (club: Club) => boolean) => {
    const look = async () => {
      const now = await requests.getClub(clubId);
      return now.ok && isDone(now.data.club) ? now : undefined;
    };
    const answer = await orAsItStands(await change, look);
    if (answer.ok) closeClub();
    return answer;
  };
  const changingMember = (
    change: 'promote' | 'demote' | 'kick',
    { _id, handle }: PlayerSummary,
    words: string,
  ) => {
    const isDone = ({ club }: ClubLoad) => {
      const { isMember, isCaptain } = clubRole(club, _id);
      return change === 'kick' ? !isMember : isCaptain === (change === 'promote');
    };
    return changing(requests.changeMember(change, clubId, _id), isDone, { subtext: `${handle} ${words}` });
  };

  const info: ClubInfo = {
    ...load,
    policies: {
      invite_policy: club?.invite_policy ?? picks.invite_policy ?? 'captain',
      game_policy: club?.game_policy ?? picks.game_policy ?? 'captain',
    },
    requests: pending,
    news,
    toast,
    actions: {
      getClubDetails,
      getClubRequests,
      closeClub,
      pickPolicy: (name, policy) => setPicks((held) => ({ ...held, [name]: policy })),
      updateClub: (change, thanks) =>
        changing(requests.updateClub(clubId, change), (now) => isSaved(change, now.club), thanks),
      promotePlayer: (player) => changingMember('promote', player, 'is now a captain of the club'),
      demotePlayer: (player) => changingMember('demote', player, 'is no longer a club captain'),
      removePlayer: (player) => changingMember('kick', player, 'has been removed from the club'),
      requestToJoinClub: () =>
        changing(requests.requestToJoinClub(clubId), ({ user_state }) => user_state === 'requested'),
      revokeRequestToJoinClub: () =>
        changing(requests.revokeRequestToJoinClub(clubId), ({ user_state }) => user_state !== 'requested'),
      acceptClubInvite: () =>
        changing(answerInvite(load?.requestId ?? '', 'accept'), (now) => clubRole(now.club, me._id).isMember),
      answerRequest: async (request, answer) => {
        const sent = await requests.answerRequest(request, answer);
        // An accepted nomination goes on as an invite, under the same id.
        const isOther = ({ _id, type }: ClubRequest) => _id !== request._id || type !== request.type;
        if (sent.ok) setPending((held) => held?.filter(isOther));
        // One that was refused may have been answered by another captain.
        const loading = getClubRequests(request.club);
        const look = async () => {
          const pending = await loading;
          return pending.ok && pending.data.every(isOther) ? pending : undefined;
        };
        const answered: Answer<unknown> = await orAsItStands(sent, look);
        if (answered.ok && club) getClubDetails(clubId);
        return answered;
      },
      leaveClub: () => leaving(requests.leaveClub(clubId), (now) => !clubRole(now, me._id).isMember),
      deleteClub: () => leaving(requests.deleteClub(clubId), ({ is_deleted }) => is_deleted === true),
    },
  };
  return <ClubInfoContext value={info}>{children}</ClubInfoContext>;
};

const toastTime = 3000;

const useToast = () => {
  const [toast, setToast] = useState<ToastRecord>();
  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => setToast(undefined), toastTime);
    return () => clearTimeout(timer);
  }, [toast]);
  return [toast, setToast] as const;
};
