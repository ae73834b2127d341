import type { AnyGame } from '@/domain/records';
import { india } from '@/domain/time';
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
    const { venue } = game;
    const start = india(game.start_time);
    dispatch(
      storeMixPanelEvent('Game Profile Page', {
        From: from,
        'Game Name': game.name,
        'Game ID': game._id,
        ...more,
      }),
    );
    customCleverTapEvent('Game Open', {
      From: cleverTapFrom,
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
