import type { AnyGame } from '@/domain/records';
import { openSpots, takenSpots } from '@/domain/spots';
import { india } from '@/domain/time';
import { getZQCurrentTimezone } from '@/domain/timeOfDay';
import { customAppsFlyerEvent, customCleverTapEvent } from '@/platform/analytics';
import { commonFaceBookevent, customGoogleEvent, storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';

export const hours = ({ start_time, end_time }: AnyGame, pattern = 'h:mm a') =>
  [start_time, end_time].map((time) => india(time).format(pattern));

export const day = ({ start_time }: AnyGame) => india(start_time).format('MMMM Do, YYYY');

/** The shops of the advertising services: joining is what is sold there. */
export const forSale = (game: AnyGame) => ({
  content_name: game.name,
  Venue: game.venue.venue.name,
  Area: game.venue.venue.area,
  Sport: game.sport_name,
  'Game ID': game._id,
  'Game Time': hours(game).join(' - '),
  value: '0.00',
  currency: 'INR',
  content_category: 'game_joining',
});

export const gameViewed =
  (game: AnyGame): Deferred =>
  (dispatch, getState) => {
    const { _id, name, sport_name } = game;
    const place = { venue: game.venue.venue.name, area: game.venue.venue.area, sport: sport_name };
    dispatch(commonFaceBookevent('ViewContent', forSale(game)));
    dispatch(
      customGoogleEvent('view_item', {
        currency: 'INR',
        value: 0,
        items: [
          {
            item_id: _id,
            item_name: name,
            affiliation: 'Google Merchandise Store',
            index: 0,
            price: 0,
            quantity: 1,
            item_category: 'game_joining',
          },
        ],
        ...place,
        game_id: _id,
        mobile: getState().loginReducer.user.phone,
        game_time: hours(game).join(' - '),
        page_type: 'game_joining',
        game_date: day(game),
        booking_id: game.booking_id,
      }),
    );
    customAppsFlyerEvent('af_content_view', {
      af_content: name,
      af_content_type: 'game_joining',
      af_content_id: _id,
      ...place,
    });
  };

export const gameJoined =
  (game: AnyGame): Deferred =>
  (dispatch) => {
    dispatch(commonFaceBookevent('Purchase', { ...forSale(game), 'Game Date': day(game) }));
    customCleverTapEvent('Join Game', joining(game));
  };

/** `from` names the place of the tap. */
export const joinCartOpened =
  (game: AnyGame, from: string): Deferred =>
  (dispatch) => {
    dispatch(storeMixPanelEvent('Game Joining Cart', { 'Game name': game.name, From: from }));
    customCleverTapEvent('Join Game', joining(game));
  };

/** A game as the engagement service knows it. */
export const joining = (game: AnyGame) => {
  const { venue, limit } = game;
  const [start, end] = hours(game, 'hh:mm a');
  return {
    content_name: game.name,
    'Venue Name': venue.venue.name,
    'Venue Area': venue.venue.area,
    'Venue Sport': game.sport_name,
    'Venue ID': venue._id,
    'Game ID': game._id,
    Date: new Date(game.start_time),
    'Start Time': start,
    'End Time': end,
    'Posted on Lumo': Boolean(game.feed),
    'Pay to Join': game.pay_to_join,
    'Private Game': game.private_game,
    'No of Slots Left': openSpots(game),
    'No of Slots Filled': takenSpots(game),
    'Super Hosted Game': game.host[0]?.super_host,
    'Venue City': venue.venue_city ?? '',
    'Venue Zone': venue.region ?? '',
    'Venue Locality': venue.locality ?? '',
    'Fill %': Math.round((100 * takenSpots(game)) / limit),
    'Time Zone': getZQCurrentTimezone(game.start_time),
  };
};
