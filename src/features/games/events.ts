import type { AnyGame } from '@/domain/records';
import { india } from '@/domain/time';
import { getVenueInfo } from '@/features/venues/actions/venuePage';
import { customCleverTapEvent } from '@/platform/analytics';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';

interface More extends Record<string, unknown> {
  /** CleverTap's own name for the place, where it has one. */
  cleverTapFrom?: string;
}

/** A game's public view was opened; `from` names the place of the tap. */
export const gameOpened =
  (game: AnyGame, from: string, { cleverTapFrom = from, ...more }: More = {}): Deferred =>
  (dispatch) => {
    dispatch(
      storeMixPanelEvent('Game Profile Page', {
        From: from,
        'Game Name': game.name,
        'Game ID': game._id,
        ...more,
      }),
    );
    reportGameOpen(game, cleverTapFrom);
  };

/** For places that tell CleverTap alone. */
export const reportGameOpen = (game: AnyGame, from: string) => {
  const { venue } = game;
  const start = india(game.start_time);
  customCleverTapEvent('Game Open', {
    From: from,
    'Game Name': game.name,
    'Game ID': game._id,
    "Game's Sport": game.sport_name,
    'Venue Name': venue.venue.name,
    'Venue Area': venue.venue.area,
    'Venue Sport': game.sport_name,
    'Game Date': start.format('MMMM Do, YYYY'),
    'Game Time': `${start.format('h:mm a')} - ${india(game.end_time).format('h:mm a')}`,
    Host: game.host[0]?.handle ?? '',
    'Posted on Lumo': game.feed,
    'Venue City': venue.venue_city ?? '',
    'Venue Zone': venue.region ?? '',
    'Venue Locality': venue.locality,
    'Venue ID': venue._id,
  });
};

/** Something that a player did on a game's page. */
export const gameEvent = (
  name: string,
  game: Pick<AnyGame, '_id' | 'name'>,
  more: Record<string, unknown> = {},
) => storeMixPanelEvent(name, { 'Game Name': game.name, 'Game ID': game._id, ...more });

/** Opens the page of the place where a game is played; `from` names the place of the tap. */
export const openGameVenue =
  ({ venue }: Pick<AnyGame, 'venue'>, from: string): Deferred =>
  (dispatch) => {
    const place = { 'Venue Name': venue.venue.name, 'Venue Area': venue.venue.area };
    dispatch(storeMixPanelEvent('Venue Open', { ...place, Sport: venue.type, From: from }));
    dispatch(getVenueInfo(venue));
    customCleverTapEvent('Venue Open', {
      'Venue City': venue.venue_city ?? '',
      'Venue Zone': venue.region ?? '',
      'Venue Locality': venue.locality ?? '',
      'Venue ID': venue._id,
      ...place,
      'Venue Sport': venue.type,
      From: from,
    });
  };
