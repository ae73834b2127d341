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

/** "offline": the device has no network. "unreachable": it has one, but the backend doesn't answer. */
export type Reachability = 'online' | 'offline' | 'unreachable';

/** Nothing while it is not known yet. */
const read = ({ isConnected, isInternetReachable }: NetInfoState): Reachability | undefined => {
  if (isConnected === false) return 'offline';
  if (typeof isInternetReachable === 'boolean') return isInternetReachable ? 'online' : 'unreachable';
};

/** Hears how it is now, and each change. Returns what ends the listening. */
export const onReachability = (listener: (now: Reachability) => void) =>
  NetInfo.addEventListener((state) => {
    const now = read(state);
    if (now) listener(now);
  });

/** What is known by now. */
export const lastReachability = async () => read(await NetInfo.fetch());

/** Measures anew. Whoever listens hears of it, which may take a while longer than this answer. */
export const measureReachability = async () => read(await NetInfo.refresh());

/** Asks the backend itself. What was measured last may be a minute old. */
export const answersNow = () =>
  fetch(settings.backendOrigin, { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );
