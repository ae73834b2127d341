import { isId } from '@/domain/ids';
import type { Channel, PlayerSummary, PushData, PushNotification, PushRoute } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { openClubAnew } from '@/doors/club';
import { openGameChannelAnew } from '@/doors/game';
import { openChannel } from '@/features/chat/openChannel';
import { idOfChannel } from '@/features/chat/rules';
import { gameIdOf } from '@/features/joining/gameIdOf';
import { go, push, pushAnew, screenInFront, thisScreen } from '@/platform/navigation';
import { loadGame } from '@/store/actions/games';
import type { Deferred, Dispatch } from '@/store/store';

/** Opens what a push leads to. */
export const navigateNotification =
  ({ data }: Pick<PushNotification, 'data'>): Deferred =>
  (dispatch, getState) => {
    const { loginReducer, commonReducer } = getState();
    const route = Object.hasOwn(targets, data.route ?? '') ? targets[data.route as PushRoute] : openAlerts;
    const chat = data.route?.endsWith('_chat') && data.channel;
    // The player looks at it already, and may have begun to write.
    if (chat && idOfChannel(chat) === commonReducer.current_Channel_Id) return;
    route(data, { dispatch, userId: loginReducer.user._id });
  };

type Target = (data: PushData, player: { dispatch: Dispatch; userId: string }) => void;

/** The list itself, also when the follow requests lie on top of it. */
const openAlerts = () => go('home_stack', { screen: 'Alert', params: { screen: 'Alert', pop: true } });

const openItsGame =
  (tab: 0 | 1): Target =>
  ({ channel, game, profile_picture }) => {
    if (!isId(channel)) return openAlerts();
    const glimpse = isId(game) ? { _id: game, image: profile_picture } : undefined;
    openGameChannelAnew({ _id: channel, game: glimpse }, { tab });
  };

const openPublicGame: Target = ({ game }) => {
  if (isId(game)) pushAnew('GameDetails', { gameId: game }, (open) => gameIdOf(open) === game);
};

const openItsClub: Target = ({ club, channel }) => {
  if (!isId(club)) return openAlerts();
  openClubAnew({ clubId: club, channelId: isId(channel) ? channel : undefined });
};

const openComments: Target = ({ feed, game }) => {
  const record = readRecord(game);
  if (!record || !isId(feed)) return openAlerts();
  const { name, params } = screenInFront() ?? {};
  // The player reads them already, and may have begun to write.
  if (name === 'PostComments' && (params as Routes['PostComments']).game.game._id === record._id) return;
  push('PostComments', { game: { _id: feed, game: record } });
};

/** A push may name only the game's chat. */
const openOfGame =
  (screen: 'OnWaitList' | 'JoinRequest'): Target =>
  async ({ game, channel }, { dispatch }) => {
    const open = (gameId: string) => pushAnew(screen, { gameId }, (shown) => shown.gameId === gameId);
    if (isId(game)) return open(game);
    if (!isId(channel)) return openAlerts();
    const isStillOpen = thisScreen();
    const answer = await dispatch(loadGame({ channelId: channel }));
    if (!isStillOpen()) return;
    if (answer.ok) open(answer.data._id);
    else openAlerts();
  };

const openShoutouts: Target = ({ feed }) => {
  if (isId(feed))
    pushAnew('Shoutouts', { game: { _id: feed }, type: 'feed' }, (shown) => shown.game._id === feed);
};

const targets: Record<PushRoute, Target> = {
  support_chat: ({ channel }, { dispatch }) => {
    const record = readRecord<Channel>(channel);
    if (!record) return openAlerts();
    dispatch(openChannel({ ...record, type: 'support' }));
  },
  solo_chat: ({ channel = '', admins }, { dispatch, userId }) => {
    const members = readJson(admins);
    if (!Array.isArray(members) || !members.some((member) => isRecord(member) && member._id !== userId))
      return openAlerts();
    dispatch(
      openChannel({ _id: channel, type: 'solo', admins: members.filter(isRecord) as PlayerSummary[] }),
    );
  },
  game_chat: openItsGame(1),
  game_info: (data, player) => data.game && openItsGame(0)(data, player),
  club_chat: openItsClub,
  club_info: openItsClub,
  game_invite: openPublicGame,
  shoutout: openShoutouts,
  comment: openComments,
  commentReply: openComments,
  waitlist: openOfGame('OnWaitList'),
  game_nomination: openOfGame('JoinRequest'),
};

const readJson = (text = ''): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

const isRecord = (value: unknown): value is { _id: string } =>
  typeof value === 'object' && value !== null && isId((value as { _id?: unknown })._id);

const readRecord = <Type extends { _id: string }>(text?: string): Type | undefined => {
  const value = readJson(text);
  return isRecord(value) ? (value as Type) : undefined;
};
