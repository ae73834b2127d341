import { Platform } from 'react-native';
import { askExplained } from './askExplained';
import { type Position, type PositionOptions, readPermission } from './services';

const library = () => import('expo-location');

export const locationPermission = () =>
  readPermission(async () => (await library()).getForegroundPermissionsAsync());

export const askForLocation = () =>
  askExplained(
    locationPermission,
    () => readPermission(async () => (await library()).requestForegroundPermissionsAsync()),
    {
      title: 'Location permission',
      message: 'We need your location access to display the venues.',
      no: ['Ask Me Later', 'Cancel'],
      yes: 'OK',
    },
  );

/** Phones leave no question open. */
export const lateLocationAnswer = locationPermission;

export const locationServicesOn = async (): Promise<boolean> =>
  (await library()).hasServicesEnabledAsync().catch(() => false);

/** Asks for the permission, and on Android to switch the location services on, where that is missing. */
export const currentPosition = async ({ timeout, maximumAge }: PositionOptions): Promise<Position> => {
  const known = await locationPermission();
  const permission = known === 'undetermined' ? await askForLocation() : known;
  if (permission !== 'granted') return { ok: false, reason: 'refused' };
  if (!(await locationServicesOn()) && !(await switchServicesOn())) return { ok: false, reason: 'off' };

  const { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } = await library();
  const find = async (): Promise<Position> => {
    const { coords } =
      (await getLastKnownPositionAsync({ maxAge: maximumAge })) ??
      (await getCurrentPositionAsync({ accuracy: Accuracy.Balanced }));
    return { ok: true, at: [coords.latitude, coords.longitude] };
  };
  return Promise.race([
    find().catch((): Position => ({ ok: false, reason: 'unavailable' })),
    timeUp(timeout),
  ]);
};

const switchServicesOn = async () => {
  if (Platform.OS !== 'android') return false;
  const { enableNetworkProviderAsync } = await library();
  return enableNetworkProviderAsync().then(
    () => true,
    () => false,
  );
};

const timeUp = (timeout: number) =>
  new Promise<Position>((resolve) => {
    setTimeout(() => resolve({ ok: false, reason: 'timeout' }), timeout);
  });
