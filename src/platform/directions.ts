import { Platform } from 'react-native';
import type { VenuePlace } from '@/domain/records';
import { openOtherApp } from './otherApps';

type Place = VenuePlace['latLong'] | [];

/** Shows the way by road in the phone's maps. From where the player is, unless a start is known. */
export const openDirections = (from: Place, to: Place) => {
  const [start, end] = [point(from), point(to)];
  return openOtherApp(
    Platform.OS === 'ios'
      ? address('https://maps.apple.com/', { saddr: start, daddr: end, dirflg: 'd' })
      : address('https://www.google.com/maps/dir/', {
          api: '1',
          origin: start,
          destination: end,
          travelmode: 'driving',
        }),
  );
};

/** Nothing for a place that is not on the map. */
const point = ([latitude = '', longitude = '']: Place) => {
  const [north, east] = [latitude, longitude].map((degrees) => Number.parseFloat(`${degrees}`));
  return Math.abs(north) <= 90 && Math.abs(east) <= 180 ? `${north},${east}` : undefined;
};

const address = (base: string, fields: Record<string, string | undefined>) =>
  `${base}?${Object.entries(fields)
    .flatMap(([name, value]) => (value ? [`${name}=${encodeURIComponent(value)}`] : []))
    .join('&')}`;
