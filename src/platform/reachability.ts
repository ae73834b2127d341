import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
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

/** Null while it is not known yet. */
type Reachable = boolean | null;

const read = ({ isConnected, isInternetReachable }: NetInfoState): Reachable =>
  isConnected === false ? false : isInternetReachable;

/** Returns what ends the listening. */
export const onReachability = (listener: (reachable: Reachable) => void) =>
  NetInfo.addEventListener((state) => listener(read(state)));

/** What is known by now. */
export const lastReachability = async () => read(await NetInfo.fetch());

/** Measures anew. */
export const readReachability = async () => read(await NetInfo.refresh());
