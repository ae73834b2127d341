import NetInfo from '@react-native-community/netinfo';
import { settings } from '@/domain/settings';

NetInfo.configure({
  reachabilityUrl: settings.backendOrigin,
  reachabilityMethod: 'HEAD',
  // Whatever it answers, it was reached.
  reachabilityTest: async () => true,
  reachabilityRequestTimeout: 10_000,
  reachabilityShortTimeout: 5_000,
  reachabilityLongTimeout: 60_000,
  reachabilityShouldRun: () => true,
  shouldFetchWiFiSSID: false,
  useNativeReachability: false,
});

/** Null while it is not known yet. Returns what ends the listening. */
export const onReachability = (listener: (reachable: boolean | null) => void) =>
  NetInfo.addEventListener((state) =>
    listener(state.isConnected === false ? false : state.isInternetReachable),
  );

/** Measures anew. */
export const readReachability = async (): Promise<boolean | null> => {
  const state = await NetInfo.refresh();
  return state.isConnected === false ? false : state.isInternetReachable;
};
