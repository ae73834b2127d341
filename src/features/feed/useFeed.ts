import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { onReturn } from '@/platform/foreground';
import { say } from '@/platform/shortMessage';
import { commonFaceBookevent } from '@/store/actions/analytics';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { feedAndInvites } from './actions';

/** Keeps the Games tab filled: whenever it comes into view, and as soon as what it shows is out of date. */
export const useFeed = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isStale = useAppSelector(({ gameReducer }) => gameReducer.feed_loading);
  const [isLoaded, setLoaded] = useState(false);
  /** The player has asked for everything anew. */
  const [isRefreshing, setRefreshing] = useState(false);
  const [failure, setFailure] = useState('');
  const isFresh = useRef(false);

  const load = async () => {
    setFailure('');
    const answer = await dispatch(feedAndInvites());
    // A later load ends all that this one has begun.
    if (!answer) return;
    setRefreshing(false);
    if (answer.ok) setLoaded(true);
    else setFailure(answer.message);
    return answer;
  };

  const refresh = async () => {
    setRefreshing(true);
    const answer = await load();
    if (answer?.ok === false) say(answer.message);
  };

  useEffect(() => {
    if (!isFocused || isStale) isFresh.current = false;
    if (!isFocused || isFresh.current) return;
    isFresh.current = true;
    load();
  }, [isFocused, isStale]);

  useEffect(() => {
    if (isFocused) return onReturn(load);
  }, [isFocused]);

  useEffect(() => {
    dispatch(commonFaceBookevent('Page view', { 'Page Name': 'Games' }));
  }, []);

  const isThere = isLoaded && !isStale;
  return {
    isLoading: isRefreshing || (!isThere && !failure),
    /** Why there is nothing to show. */
    failure: isThere ? '' : failure,
    load,
    refresh,
  };
};
