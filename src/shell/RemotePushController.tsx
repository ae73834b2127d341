import { useEffect } from 'react';
import type { PushNotification } from '@/domain/records';
import { chatOfPush } from '@/features/chat/rules';
import { getGamesFeed } from '@/features/feed/actions';
import { loadGameDetails } from '@/features/joining/actions';
import { onReturn } from '@/platform/foreground';
import { wait } from '@/platform/wait';
import { onPush, registerForPushes } from '@/server/pushes';
import { newInvitesBanner } from '@/store/actions/games';
import { setUserDeviceToken } from '@/store/actions/installation';
import { myProfile } from '@/store/actions/profiles';
import { notifcationBanner } from '@/store/actions/tabs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { Deferred } from '@/store/store';
import { navigateNotification } from './notificationRouter';
import { type DottedTab, lightDot } from './tabActions';

/** Receives the signed-in player's pushes. It draws nothing. */
export const RemotePushController = () => {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(({ loginReducer }) =>
    Boolean(loginReducer.token && loginReducer.user.handle),
  );
  const isRegistered = useAppSelector(({ userReducer }) => Boolean(userReducer.device_token));
  const isInChat = useAppSelector(({ commonReducer }) => Boolean(commonReducer.current_Channel_Id));
  const tab = useAppSelector(({ commonReducer }) => commonReducer.tabState);

  useEffect(() => {
    if (isKnown) return onPush((push) => dispatch(receivePush(push)));
  }, [isKnown]);

  useEffect(() => {
    if (!isKnown || isRegistered || isInChat) return;
    const register = async () => dispatch(setUserDeviceToken(await registerForPushes()));
    register();
    // The first request may have failed. Nothing else would ask again before the next start.
    return onReturn(register);
  }, [isKnown, isRegistered, isInChat, tab]);

  return null;
};

/** Lights the dot of the push's tab; then shows it, or opens what it leads to when it was tapped. */
const receivePush =
  (push: PushNotification): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    const { current_Channel_Id } = getState().commonReducer;
    const { notif_type = '', route, game = '' } = push.data;
    const tab = tabs[notif_type] ?? 'Alert';
    const isOpen = chatOfPush(push.data) === current_Channel_Id;
    if (!isOpen) dispatch(lightDot(tab));
    // It may tell of a follow or a club, which other screens show as well.
    if (tab === 'Alert') dispatch(myProfile());

    if (push.userInteraction) {
      // The tap may have started the app, whose screens are only just there.
      await wait(200);
      return dispatch(navigateNotification(push));
    }
    if (isOpen) return;
    // The game's page may be open: there is a free spot now, or the player was let in.
    const isAboutStanding = route === 'game_invite' || route === 'game_info';
    if (isAboutStanding && getState().gameReducer.games[game]?.game) dispatch(loadGameDetails(game));
    // No dot leads to the tab in front.
    if (notif_type === 'game_accepted' && getState().commonReducer.tabState === 'Lumo')
      dispatch(getGamesFeed(['upcoming_game']));
    dispatch(notifcationBanner(push));
    if (push.title === 'Game Invite' || notif_type === 'game_invite') dispatch(newInvitesBanner(true));
  };

const tabs: Record<string, DottedTab | undefined> = {
  game_chat: 'Chat',
  solo_chat: 'Chat',
  club_chat: 'Chat',
  support_chat: 'Chat',
  game_invite: 'Lumo',
  game_accepted: 'Lumo',
};
