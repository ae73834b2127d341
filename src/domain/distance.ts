/**
 * Computes great-circle distances by the haversine formula; the radius is in kilometres, and so is
 * the result.
 */
const earthRadius = 6371;

/** Along the surface of the earth, between two points in degrees. */
export const getDistanceFromLatLonInKm = (
  latitude1: number | string,
  longitude1: number | string,
  latitude2: number | string,
  longitude2: number | string,
): number => {
  const [from, to] = [inRadians(latitude1), inRadians(latitude2)];
  const north = Math.sin((to - from) / 2) ** 2;
  const east = Math.sin((inRadians(longitude2) - inRadians(longitude1)) / 2) ** 2;
  // Runs from 0 for equal points to 1 for opposite ones, which keeps both square roots real.
  const a = north + Math.cos(from) * Math.cos(to) * east;
  return earthRadius * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
};

const inRadians = (degrees: number | string) => (Number(degrees) * Math.PI) / 180;
