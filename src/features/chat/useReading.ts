import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { leaveChat, seeChat } from './inbox';
import { markRead } from './requests';

/**
 * Counts a chat as read while the player looks at it: not under another screen, behind another tab of its page, or in a
 * hidden app. The result tells the backend so once more, after something has arrived, and answers whether it is so.
 */
export const useReading = (channelId: string | undefined, isShown: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isActive = useIsActive();
  const isSeen = Boolean(channelId) && isShown && isFocused && isActive;

  useEffect(() => {
    if (!channelId || !isSeen) return;
    dispatch(seeChat(channelId));
    return () => {
      dispatch(leaveChat(channelId));
    };
  }, [channelId, isSeen]);

  return () => {
    if (channelId && isSeen) markRead(channelId);
    return isSeen;
  };
};

const useIsActive = () => {
  const [isActive, setActive] = useState(AppState.currentState !== 'background');
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => setActive(state !== 'background'));
    return () => subscription.remove();
  }, []);
  return isActive;
};
