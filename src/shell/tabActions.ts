import { useEffect } from 'react';
import type { ChannelListPage, DotNotificationData } from '@/domain/records';
import { customCleverTapEvent } from '@/platform/analytics';
import { onReturn } from '@/platform/foreground';
import { buzz } from '@/platform/haptics';
import { getData, storeData } from '@/platform/storage';
import { ask } from '@/server/ask';
import { filled } from '@/server/needs';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import {
  setAlertNotificationStatus,
  setGameNotificationStatus,
  setMessageNotificationStatus,
  setTabState,
} from '@/store/actions/tabs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { batch, type Deferred, type StoreAction } from '@/store/store';

/** What goes with the press of a tab, while `current` is still the one on screen. */
export const pressTab =
  (name: string, current: string): Deferred =>
  (dispatch) => {
    dispatch(
      batch(
        setTabState(name),
        ...(current === 'Chat' ? [dots.Chat(false)] : []),
        ...(name in dots ? [dots[name as DottedTab](false)] : []),
      ),
    );
    if (name === 'Lumo') dispatch(storeMixPanelEvent('Lumo Tab Click'));
    if (events[name]) customCleverTapEvent(events[name]);
    buzz();
  };

/** Lights or puts out the dot of a tab. */
export const dots = {
  Lumo: (on: boolean): StoreAction => setGameNotificationStatus(on),
  Chat: (on: boolean): StoreAction => setMessageNotificationStatus(on),
  Alert: (on: boolean): StoreAction => setAlertNotificationStatus(on),
};

export type DottedTab = keyof typeof dots;

const events: Record<string, string | undefined> = {
  Lumo: 'Games Tab Click',
  Details: 'Venues Tab Click',
  Chat: 'Chat Tab Click',
  Alert: 'Alert Tab Click',
};

/** Asks what is unread at the sign-in, and whenever the player comes back to the app. */
export const useUnreadDots = () => {
  const dispatch = useAppDispatch();
  const token = useAppSelector(({ loginReducer }) => loginReducer.token);
  useEffect(() => {
    dispatch(setTabState('Home'));
  }, []);
  useEffect(() => {
    if (!token) return;
    dispatch(lightDots());
    return onReturn(() => dispatch(lightDots()));
  }, [token]);
};

const seenMessage = 'latestMessage';

/** Lights what is unread on another tab than the one last pressed. It never puts a dot out. */
const lightDots = (): Deferred<Promise<void>> => async (dispatch, getState) => {
  const seen = await getData<string>(seenMessage);
  const [summary, chats] = await Promise.all([
    ask('post', 'v3/notifications/dot_notification_data', {}, { needs: filled<DotNotificationData>({}) }),
    ask('post', 'v3/channel/user', { limit: 1 }, { needs: filled<Partial<ChannelListPage>>({}) }),
  ]);
  const { loginReducer, commonReducer } = getState();
  const isElsewhere = (tab: string) => commonReducer.tabState !== tab;

  const { invite, alert } = (summary.ok && summary.data) || {};
  if (invite?._id && isElsewhere('Lumo') && !invite.read?.includes(loginReducer.user._id))
    dispatch(dots.Lumo(true));
  if (alert?._id && isElsewhere('Alert') && !alert.readStatus) dispatch(dots.Alert(true));

  const { channels: [newest] = [], unread = [] } = chats.ok ? chats.data : {};
  if (!newest) return;
  const message = newest.last_message?._id ?? '';
  storeData(seenMessage, message);
  // It may have been read in the chat itself, without the tab.
  const isUnread = unread.some(({ channel }) => channel === newest._id);
  if (isUnread && message !== seen && isElsewhere('Chat')) dispatch(dots.Chat(true));
};
