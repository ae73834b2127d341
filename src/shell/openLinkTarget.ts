import type { LinkPlace, LinkTarget } from '@/domain/links';
import type { City, LatLong, LinkedPlace, SportKey, UserLocation } from '@/domain/records';
import { openClub } from '@/doors/club';
import { openGameLink } from '@/features/games/openGameLink';
import { getLinkLocation } from '@/features/places/requests';
import { exploreData } from '@/features/venues/actions/nearby';
import { getVenueInfoDeepLink, isUnknown } from '@/features/venues/actions/venuePage';
import { go, push, thisScreen } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { saveLastLocation } from '@/store/actions/places';
import type { Deferred } from '@/store/store';

type Opening = Deferred<Promise<void>>;

/** The screen below moves first, then the one that was asked for appears. */
const afterTab = 400;

/** Opens what a link leads to, above the tabs of a signed-in player. */
export const openLinkTarget =
  (target: LinkTarget): Opening =>
  async (dispatch) => {
    switch (target.kind) {
      case 'game':
        return dispatch(openGameLink(target.id));
      case 'games':
        go('home_stack', { screen: 'Lumo' });
        if (!target.sport) return;
        await wait(afterTab);
        return push('LumoGames', { sport: target.sport });
      case 'venue':
        return dispatch(openVenue(target.id, target.sport));
      case 'venues': {
        const isStillOpen = thisScreen();
        if (target.place) await dispatch(moveTo(target.place));
        return isStillOpen() ? openVenues(target.sport) : undefined;
      }
      case 'place':
        return dispatch(moveTo(target.place));
      case 'club':
        return openClub({ clubId: target.id, channelId: target.channel });
      case 'user':
        go('home_stack');
        await wait(200);
        return dispatch(openPlayer(target.id));
      case 'player':
        return dispatch(openPlayer(target.id));
      case 'page':
        return push('WebView', { url: target.url });
      default:
        target satisfies never;
    }
  };

const openVenue =
  (venueId: string, sport?: SportKey): Opening =>
  async (dispatch) => {
    const answer = await dispatch(getVenueInfoDeepLink({ _id: venueId, type: sport }));
    if (answer?.ok === false && isUnknown(answer)) return openVenues(sport);
  };

const openVenues = async (sport?: SportKey) => {
  go('home_stack', { screen: 'Details' });
  if (!sport) return;
  await wait(afterTab);
  push('SportWiseHosting', { sport });
};

const openPlayer =
  (userId: string): Opening =>
  async (_, getState) =>
    userId === getState().loginReducer.user._id
      ? push('ProfilePage')
      : push('UserProfile', { user_id: userId });

/** Makes a place of the website the player's own. Where that fails they stay where they are, and who has gone on, too. */
const moveTo =
  ({ city, area }: LinkPlace): Opening =>
  async (dispatch, getState) => {
    const isStillOpen = thisScreen();
    const answer = await getLinkLocation(city, area);
    if (!answer.ok || !answer.data || !isStillOpen()) return;
    const place = locationOf(answer.data);
    const latLong: LatLong = [place.lat, place.lng];
    const { _id, fav_sports = [] } = getState().loginReducer.user;
    const saved = await dispatch(saveLastLocation(place, _id, latLong));
    if (saved?.ok) dispatch(exploreData({ latLong, sport: fav_sports, limit: 5 }));
  };

const locationOf = (found: LinkedPlace | City): UserLocation => {
  if ('locality' in found) {
    const { _id, cityId, coordinates, locality_name, popular_area, status, zone, zoneId } = found.locality;
    const [lat, lng] = coordinates.coordinates;
    const area = { _id, cityId, coordinates: coordinates.coordinates, popular_area, status, zone, zoneId };
    return { ...area, city: found.city.city, locality: locality_name, lat, lng };
  }
  const { _id, city, coordinates, locality_name, zones } = found;
  const [lat, lng] = coordinates.coordinates;
  return {
    city,
    cityId: _id,
    coordinates: coordinates.coordinates,
    locality: locality_name,
    zone: zones,
    lat,
    lng,
  };
};
