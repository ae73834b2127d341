import { clubRole } from '@/domain/clubs';
import type { AlertRecord, UserRecord } from '@/domain/records';
import { openClub } from '@/doors/club';
import { openGameChannel } from '@/doors/game';
import { push } from '@/platform/navigation';
import type { Deferred } from '@/store/store';
import type { Target } from './alertKinds';
import { actors } from './rules';

/** Opens what an alert is about. Where that is missing, nothing opens. */
export const openAlert =
  (target: Target, alert: AlertRecord): Deferred =>
  (_dispatch, getState) =>
    targets[target](alert, getState().loginReducer.user);

type Open = (alert: AlertRecord, me: UserRecord) => void;

const openItsGame =
  (tab: 0 | 1): Open =>
  ({ game }) =>
    game && openGameChannel({ _id: game.channel, game }, { tab });

const openPublicGame: Open = ({ game }) => game && push('GameDetails', { gameId: game._id });

const openItsClub: Open = ({ club }) => club && openClub({ club });

const targets: Record<Target, Open> = {
  player: (alert) => {
    const [actor] = actors(alert);
    if (actor) push('UserProfile', { user_id: actor._id });
  },
  gameInfo: openItsGame(0),
  gameChat: openItsGame(1),
  publicGame: openPublicGame,
  openSpot: (alert, me) => (alert.game?.users?.includes(me._id) ? openItsGame(0) : openPublicGame)(alert, me),
  comments: ({ game, comment, feed }) => {
    const post = comment?.feed || (typeof feed === 'string' ? feed : '');
    if (game && post) push('PostComments', { game: { _id: post, game } });
  },
  gameRequests: ({ game }) => game && push('JoinRequest', { gameId: game._id }),
  club: openItsClub,
  clubRequests: ({ club }) =>
    club && push('ClubJoinScreens', { screen: 'ClubJoinRequest', params: { clubId: club._id } }),
  // Only captains decide on who joins.
  joinedClub: (alert, me) => {
    const own = me.new_clubs.find(({ _id }) => _id === alert.club?._id);
    const isCaptain = own && clubRole(own, me._id).isCaptain;
    (isCaptain ? targets.clubRequests : openItsClub)(alert, me);
  },
};
