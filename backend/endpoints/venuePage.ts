import type { CloseByVenues, Game, Review, Venue } from '@/domain/records';
import { found, pageOf } from '../checks';
import type { Call, Endpoints } from '../endpoint';
import { gameRecord } from '../gameRecords';
import { gamesToJoin } from '../openGames';
import { kilometres } from './places';
import { latestReviewsOf, ownReview, reviewsOf } from './reviews';

const mostNear = 6;

/** Guests who followed a link see all of it, but write nothing. */
export const venuePage: Endpoints = {
  'POST v2/venue/get_venue_details/:venue_id': (call) => venueOf(call),
  'GET v2/venue/get_venue_details/:venue_id': (call) => venueOf(call),

  'POST v2/venue/near_by_venues/:venue_id': (call): CloseByVenues => {
    const { state, token } = call;
    const venue = venueOf(call);
    return {
      close_by_venue: Object.values(state.venues)
        .filter((other) => other !== venue && other.type === venue.type)
        .filter(({ venue_city }) => venue_city === venue.venue_city)
        .map((other) => ({ ...other, distance: kilometres(venue.venue.latLong, other.venue.latLong) }))
        .sort((one, other) => one.distance - other.distance)
        .slice(0, mostNear),
      reviews: latestReviewsOf(state, venue._id),
      allow_to_review: Boolean(token),
      edit_review: Boolean(token && ownReview(state, call.me._id, venue._id)),
    };
  },

  'POST v2/venue/get_venue_reviews/:venue_id': (call): Review[] =>
    pageOf(reviewsOf(call.state, venueOf(call)._id), call.body, 4),

  'POST v2/venue/public_games/:venue_id': (call): Game[] => {
    const { _id } = venueOf(call);
    const here = gamesToJoin(call).filter(({ venue }) => venue === _id);
    return pageOf(here, call.body, 10).map((game) => gameRecord(call, game));
  },

  // Statistics, which nothing here reads.
  'POST v2/venue/venue_open': () => null,
};

/** Links write an id with "-" between its words. */
const venueOf = ({ state, params }: Call): Venue =>
  found(state.venues[params.venue_id.replaceAll('-', '_')], 'venue');
