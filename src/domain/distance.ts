const earthRadius = 6371;

type Degrees = number | string;

/** Kilometres between two points, unrounded. */
export const getDistanceFromLatLonInKm = (lat1: Degrees, lon1: Degrees, lat2: Degrees, lon2: Degrees) => {
  const [fromLat, fromLon, toLat, toLon] = [lat1, lon1, lat2, lon2].map((at) => (Number(at) * Math.PI) / 180);
  const part =
    Math.sin((toLat - fromLat) / 2) ** 2 +
    Math.cos(fromLat) * Math.cos(toLat) * Math.sin((toLon - fromLon) / 2) ** 2;
  return earthRadius * 2 * Math.atan2(Math.sqrt(part), Math.sqrt(1 - part));
};
