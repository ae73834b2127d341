import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { DotNotificationData } from '@/domain/records';
import { readChannels } from '@/features/chat/inbox';
import { customCleverTapEvent } from '@/platform/analytics';
import { onReturn } from '@/platform/foreground';
import { buzz } from '@/platform/haptics';
import { ask } from '@/server/ask';
import { filled } from '@/server/needs';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { latest } from '@/store/actions/latest';
import {
  setAlertNotificationStatus,
  setGameNotificationStatus,
  setMessageNotificationStatus,
  setTabState,
} from '@/store/actions/tabs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { batch, type Deferred } from '@/store/store';

/** What goes with the press of a tab. */
export const pressTab =
  (name: string): Deferred =>
  (dispatch) => {
    if (name === 'Lumo') dispatch(storeMixPanelEvent('Lumo Tab Click'));
    if (events[name]) customCleverTapEvent(events[name]);
    buzz();
  };

const events: Record<string, string | undefined> = {
  Lumo: 'Games Tab Click',
  Details: 'Venues Tab Click',
  Chat: 'Chat Tab Click',
  Alert: 'Alert Tab Click',
};

/** Their dots tell of something new, until the player has opened the tab. */
const newsDots = { Lumo: setGameNotificationStatus, Alert: setAlertNotificationStatus };

/** The dot of the messages tells that one is unread, wherever the player has been since. */
export type DottedTab = keyof typeof newsDots | 'Chat';

const isNewsTab = (tab: string): tab is keyof typeof newsDots => tab in newsDots;

/** Lights the dot of a tab, unless the player sees there what is new. */
export const lightDot =
  (tab: DottedTab): Deferred =>
  (dispatch, getState) => {
    if (tab === 'Chat') {
      // What was asked before this message came doesn't know of it.
      newCount();
      dispatch(setMessageNotificationStatus(true));
    } else if (getState().commonReducer.tabState !== tab) dispatch(newsDots[tab](true));
  };

/** Keeps the dots as they should be; `tab` is the one that was opened last. */
export const useUnreadDots = (tab: string) => {
  const dispatch = useAppDispatch();
  const token = useAppSelector(({ loginReducer }) => loginReducer.token);
  const onScreen = useIsFocused() ? tab : '';
  useEffect(() => {
    dispatch(batch(setTabState(onScreen), ...(isNewsTab(onScreen) ? [newsDots[onScreen](false)] : [])));
  }, [onScreen]);
  useEffect(() => {
    if (!token) return;
    dispatch(lookForNews());
    return onReturn(() => {
      dispatch(lookForNews());
      dispatch(countUnread());
    });
  }, [token]);
  // Chats are read on the screens above the tabs.
  useEffect(() => {
    if (token && onScreen) dispatch(countUnread());
  }, [token, onScreen]);
};

/** It never puts a dot out. */
const lookForNews = (): Deferred<Promise<void>> => async (dispatch, getState) => {
  const path = 'v3/notifications/dot_notification_data';
  const answer = await ask('post', path, {}, { needs: filled<DotNotificationData>({}) });
  const { invite, alert } = (answer.ok && answer.data) || {};
  if (invite?._id && !invite.read?.includes(getState().loginReducer.user._id)) dispatch(lightDot('Lumo'));
  if (alert?._id && !alert.readStatus) dispatch(lightDot('Alert'));
};

const newCount = latest();
const newestChats = 20;

const countUnread = (): Deferred<Promise<void>> => async (dispatch) => {
  const isLatest = newCount();
  const answer = await dispatch(readChannels(newestChats));
  if (answer.ok && isLatest()) dispatch(setMessageNotificationStatus(answer.data.unread.length > 0));
};
