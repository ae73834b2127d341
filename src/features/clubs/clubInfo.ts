import { createContext, use } from 'react';
import type { Club, ClubLoad, ClubPolicy, ClubRequest, PlayerSummary, ToastRecord } from '@/domain/records';
import type { Answer } from '@/server/ask';
import type { ClubAnswer, ClubFields } from './requests';

export type PolicyName = 'invite_policy' | 'game_policy';

type Change = Promise<Answer<unknown>>;

/** The club of one stack of screens, with all that these do to it. */
export interface ClubInfo extends Partial<ClubLoad> {
  /** The club's own; before it exists, as they were picked for it. */
  policies: Record<PolicyName, ClubPolicy>;
  /** Open join requests and nominations; only captains get any. */
  requests?: ClubRequest[];
  /** Another number whenever something has changed in the club: whatever its screens have read may be old then. */
  news: number;
  /** On show over the club's page. */
  toast?: ToastRecord;
  actions: {
    getClubDetails: (clubId: string) => Promise<Answer<ClubLoad>>;
    getClubRequests: (clubId: string) => Promise<Answer<ClubRequest[]>>;
    /** Closes the club with all that is open in it. */
    closeClub: () => void;
    /** For a new club. */
    pickPolicy: (name: PolicyName, policy: ClubPolicy) => void;
    /** This and all that follow load the club anew once they are done. */
    updateClub: (change: Partial<ClubFields>, thanks: ToastRecord) => Change;
    promotePlayer: (member: PlayerSummary) => Change;
    demotePlayer: (member: PlayerSummary) => Change;
    removePlayer: (member: PlayerSummary) => Change;
    requestToJoinClub: () => Change;
    revokeRequestToJoinClub: () => Change;
    acceptClubInvite: () => Change;
    answerRequest: (request: ClubRequest, answer: ClubAnswer) => Change;
    /** The last two close the club. */
    leaveClub: () => Change;
    deleteClub: () => Change;
  };
}

export const ClubInfoContext = createContext<ClubInfo | undefined>(undefined);

export const useClubInfo = (): ClubInfo => {
  const info = use(ClubInfoContext);
  if (!info) throw new Error('This screen belongs inside of a club');
  return info;
};

/** The same for screens that only open once the club has loaded. */
export const useLoadedClub = (): ClubInfo & { club: Club } => {
  const info = useClubInfo();
  return info as typeof info & { club: Club };
};
