import type { LatLong, SportKey, VenueType } from '@/domain/records';
import { askForLocation, locationServicesOn } from '@/platform/location';
import { isInAirplaneMode, lastReachability } from '@/platform/reachability';

interface VenueListHost {
  sport: SportKey;
  /** The kind of court that the player has chosen. */
  category_1?: VenueType;
  /** Empty while nobody knows it. */
  location: LatLong | [];
  getAds: (sport: SportKey, page: string) => void;
  loadVenues: (location: LatLong | [], sport: SportKey, type?: VenueType) => void;
  /** Finds out where the player is, and loads the venues there. */
  getLocation: (sport: SportKey, type?: VenueType) => void;
  setState: (state: { refreshing: boolean; error: string }) => void;
}

/**
 * Waits for a use. For a list of venues before it loads: looks whether it can, asks for the location where that is
 * missing, or says what to switch on.
 */
export const NetworkAndLocationStatus = async (
  { sport, category_1, location, getAds, loadVenues, getLocation, setState }: VenueListHost,
  skipLocating = false,
  forceLocating = false,
) => {
  const isConnected = (await lastReachability()) !== 'offline';
  const hasServices = await locationServicesOn();
  const isAirplaneMode = await isInAirplaneMode();
  if (isAirplaneMode || !isConnected) {
    const error = whatToSwitchOn(hasServices, isAirplaneMode);
    if (error) setState({ refreshing: false, error });
    return;
  }

  setState({ refreshing: false, error: '' });
  const type = getType(sport, category_1);
  if (location.length > 0 && !forceLocating) {
    getAds(sport, 'Venue Page');
    loadVenues(location, sport, type);
    return;
  }
  const permission = await askForLocation();
  if (skipLocating) return;
  if (permission === 'granted') getLocation(sport, type);
  else loadVenues([], sport, type);
};

const whatToSwitchOn = (hasServices: boolean, isAirplaneMode: boolean): string => {
  if (!hasServices)
    return isAirplaneMode ? 'Please turn off Airplane mode and turn on location to continue' : '';
  return isAirplaneMode
    ? 'Please turn off Airplane mode to continue'
    : 'Please turn on your wifi or mobile data to continue';
};

/** The kind of court that a list is loaded for: the chosen one, else the sport's usual one. */
export const getType = (sport: SportKey, category?: VenueType): VenueType | undefined => {
  if (sport === 'football') return category;
  const [usual, other] = courts[sport] ?? [];
  return category === other ? other : usual;
};

const courts: Partial<Record<SportKey, [usual: VenueType, other: VenueType]>> = {
  cricket: ['ground', 'net'],
  badminton: ['ac', 'nonac'],
  basketball: ['hc', 'fc'],
};
