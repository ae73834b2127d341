import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { settings } from '@/domain/settings';

/** To be called whenever the backend has answered what the library asks it now and then. */
const answered = new Set<() => void>();

NetInfo.configure({
  reachabilityUrl: settings.backendOrigin,
  reachabilityMethod: 'HEAD',
  // Whatever it answers, it was reached.
  reachabilityTest: async () => {
    for (const tell of answered) tell();
    return true;
  },
  reachabilityRequestTimeout: 10_000,
  reachabilityShortTimeout: 5_000,
  reachabilityLongTimeout: 60_000,
  reachabilityShouldRun: () => true,
  shouldFetchWiFiSSID: false,
  useNativeReachability: false,
});

/** Either way the backend doesn't answer. "offline": the device has no network. "unreachable": it has one. */
export type Reachability = 'online' | 'offline' | 'unreachable';

/** Nothing while it is not known yet. */
const read = async ({
  isConnected,
  isInternetReachable,
}: NetInfoState): Promise<Reachability | undefined> => {
  // A backend on the same machine needs no network.
  if (isConnected === false) return (await answersNow()) ? 'online' : 'offline';
  if (typeof isInternetReachable === 'boolean') return isInternetReachable ? 'online' : 'unreachable';
};

/** Hears how it is now, and each change. Returns what ends the listening. */
export const onReachability = (listener: (now: Reachability) => void) => {
  let latest: NetInfoState | undefined;
  const stop = NetInfo.addEventListener(async (state) => {
    latest = state;
    const now = await read(state);
    if (now && latest === state) listener(now);
  });
  // Android calls a network unreachable that it could not check by itself, such as some with a VPN. The library passes
  // that on, and nothing more if the backend answers as it did before.
  const correct = () => {
    if (latest?.isConnected && latest.isInternetReachable === false) listener('online');
  };
  answered.add(correct);
  return () => {
    answered.delete(correct);
    latest = undefined;
    stop();
  };
};

/** Hears that the backend answers again. The result ends it. */
export const onRegained = (listener: () => void) => {
  let wasLost = false;
  return onReachability((now) => {
    if (now === 'online' && wasLost) listener();
    wasLost = now !== 'online';
  });
};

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

/** No library here tells it. Without a network, a phone in airplane mode looks like any other. */
export const isInAirplaneMode = async (): Promise<boolean> => false;
