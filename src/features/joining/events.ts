/*
 * Turns a game record into the differently keyed payloads that the analytics services take, and
 * sends them when a game is viewed, is joined, or has its joining cart opened. The senders are
 * deferred actions: Facebook, Google and Mixpanel events go through the store's `dispatch`, while
 * AppsFlyer and CleverTap are called directly. The builders keep no state, so joinEvents.ts reuses
 * them for paid spots and puts its own keys on top.
 */
import type { AnyGame } from '@/domain/records';
import { openSpots, takenSpots } from '@/domain/spots';
import { india } from '@/domain/time';
import { getZQCurrentTimezone } from '@/domain/timeOfDay';
import { customAppsFlyerEvent, customCleverTapEvent } from '@/platform/analytics';
import { commonFaceBookevent, customGoogleEvent, storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';

/**
 * Start comes first and end second, which `joining` relies on when it destructures the pair. A
 * game that starts at 19:00 in India gives "7:00 pm" by default and "07:00 pm" with the 'hh:mm a'
 * that `joining` passes.
 */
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

/**
 * The same three facts as in `forSale`, under lower-case keys. Google, AppsFlyer and CleverTap
 * events all spread this, so a renamed key changes the reports to all three.
 */
export const gameProperties = ({ venue, sport_name }: AnyGame) => ({
  venue: venue.venue.name,
  area: venue.venue.area,
  sport: sport_name,
});

/** Google knows a place in a game as an item of a shop. */
export const spotForGoogle =
  (name: string, game: AnyGame, price = 0, more = {}): Deferred =>
  (dispatch, getState) =>
    dispatch(
      customGoogleEvent(name, {
        currency: 'INR',
        value: price,
        items: [
          {
            item_id: game._id,
            item_name: game.name,
            affiliation: 'Google Merchandise Store',
            index: 0,
            price,
            quantity: 1,
            item_category: 'game_joining',
          },
        ],
        ...gameProperties(game),
        game_id: game._id,
        mobile: getState().loginReducer.user.phone,
        game_time: hours(game).join(' - '),
        page_type: 'game_joining',
        game_date: day(game),
        booking_id: game.booking_id,
        ...more,
      }),
    );

export const gameViewed =
  (game: AnyGame): Deferred =>
  (dispatch) => {
    // No money is involved in a view: `forSale` brings the value '0.00', and `spotForGoogle` falls
    // back to a price of 0.
    dispatch(commonFaceBookevent('ViewContent', forSale(game)));
    dispatch(spotForGoogle('view_item', game));
    customAppsFlyerEvent('af_content_view', {
      af_content: game.name,
      af_content_type: 'game_joining',
      af_content_id: game._id,
      ...gameProperties(game),
    });
  };

export const gameJoined =
  (game: AnyGame): Deferred =>
  (dispatch) => {
    // The value stays at the '0.00' of `forSale`, because no amount is passed in here. Paid spots
    // are reported from joinEvents.ts with their own.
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
  // A game without a host leaves 'Super Hosted Game' undefined, while a missing city, zone or
  // locality is sent as ''. The fill rate is rounded to whole percents: 7 of 12 spots give 58.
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
