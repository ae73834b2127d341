import { shallowEqual } from 'react-redux';
import type { PlayerSummary, SentClubInvite } from '@/domain/records';
import { InviteRow } from '@/features/hosting/widgets/InviteRow';
import { buzz } from '@/platform/haptics';
import { revokeClubInvite, sendClubInvite } from '@/store/actions/clubInvites';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLoadedClub } from '../clubInfo';
import { inviteStanding } from '../rules';

const none: SentClubInvite[] = [];

/** Somebody who can be invited to the open club. */
export const ClubInviteRow = ({ player }: { player: PlayerSummary }) => {
  const dispatch = useAppDispatch();
  const { club } = useLoadedClub();
  const { state, inviteId } = useAppSelector(
    ({ commonReducer, loginReducer }) =>
      inviteStanding(
        commonReducer.sent_club_invites[club._id] ?? none,
        club,
        player._id,
        loginReducer.user._id,
      ),
    shallowEqual,
  );

  const change = () => {
    buzz();
    return dispatch(inviteId ? revokeClubInvite(club._id, inviteId) : sendClubInvite(club._id, player._id));
  };
  return (
    <InviteRow
      item={player}
      state={state}
      outlined={state !== 'Invite'}
      change={inviteId || state === 'Invite' ? change : undefined}
    />
  );
};
