import type { LatLong, UserLocation } from '@/domain/records';
import { settings } from '@/domain/settings';

/** The name under which a place is shown. */
export const placeName = ({ locality, subDistrict, city }: Partial<UserLocation>) =>
  locality || subDistrict || city || '';

interface ChosenPlace {
  location: LatLong | [];
  user_location: Partial<UserLocation>;
}

/** What the headers call the player's place, also while none is known. Outside the served cities it can lack a name. */
export const chosenPlaceName = ({ location, user_location }: ChosenPlace) =>
  location.length > 0 ? placeName(user_location) || 'Current location' : settings.defaultPlace.locality;
