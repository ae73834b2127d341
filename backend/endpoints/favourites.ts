import type { FavouriteVenue } from '@/domain/records';
import { found } from '../checks';
import type { Endpoints } from '../endpoint';
import type { State, StoredUser } from '../state';

export const favourites: Endpoints = {
  'POST v2/user/fetch_favourite_venues': ({ state, me }) => favouritesOf(state, me),
  'POST v2/user/set_favourite_venue/:venue_id': ({ state, me, now, params }) => {
    const venue = found(state.venues[params.venue_id], 'venue')._id;
    const held = state.favourites[me._id] ?? [];
    const others = held.filter((favourite) => favourite.venue !== venue);
    state.favourites[me._id] =
      others.length < held.length ? others : [...held, { venue, modified_at: now.toISOString() }];
    return favouritesOf(state, me);
  },
};

const favouritesOf = (state: State, { _id }: StoredUser): FavouriteVenue[] =>
  (state.favourites[_id] ?? []).flatMap(({ venue: id, modified_at }) => {
    const venue = state.venues[id];
    return venue ? [{ venue, modified_at }] : [];
  });
