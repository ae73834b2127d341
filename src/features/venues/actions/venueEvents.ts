/*
 * Turns a venue into the events that the analytics services get, each in its own field names. Some
 * services are called directly, while others go through the store as dispatched actions. A plain
 * opening reports a view; one from a link reports the view first and then the link.
 */
import type { Venue } from '@/domain/records';
import { customAppsFlyerEvent, customCleverTapEvent, facebookEvent } from '@/platform/analytics';
import { commonFaceBookevent, commonMixPanelEvent, customGoogleEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';
import { cleverTapVenue } from '../events';

/** Tells the analytics services that a venue was looked at. */
export const reportVenueView =
  ({ _id, type, venue: { name, area } }: Venue): Deferred =>
  (dispatch, getState) => {
    const { user } = getState().loginReducer;
    // Shared by both Facebook events below, which differ in their category and in the user's
    // details.
    const viewed = { Venue: name, Area: area, Sport: type, value: '0.00', currency: 'INR' };
    facebookEvent('ViewContent', {
      'User Handle': user.handle,
      'User Name': user.name,
      'Phone Number': user.phone,
      ...viewed,
      content_category: 'booking',
    });
    dispatch(
      commonFaceBookevent('ViewContent', {
        content_name: 'venue',
        ...viewed,
        content_category: 'Venue Open',
      }),
    );
    // The venue is reported as a single item with no price, as nothing has been booked yet.
    const item = {
      item_id: _id,
      affiliation: 'Google Merchandise Store',
      index: 0,
      price: 0,
      quantity: 1,
      item_category: 'booking',
    };
    dispatch(
      customGoogleEvent('view_item', {
        currency: 'INR',
        value: 0,
        items: [item],
        venue: name,
        area,
        sport: type,
        venue_id: _id,
        mobile: user.phone,
        handle: user.handle,
        page_type: 'booking',
      }),
    );
    customAppsFlyerEvent('af_content_view', {
      af_content: `${name}${area}, ${type}`,
      af_content_type: 'venue',
      af_content_id: _id,
      venue: name,
      area,
      sport: type,
    });
  };

/**
 * Sent in addition to `reportVenueView`, and only if the user is still on the screen where the
 * link was followed.
 */
export const reportLinkOpened =
  (item: Venue): Deferred =>
  (dispatch) => {
    const { _id, type, venue } = item;
    dispatch(
      commonMixPanelEvent('Venue Open', {
        VenueId: _id,
        'Venue Name': venue.name,
        'Venue Area': venue.area,
        Sport: type,
        From: 'Deep Link',
      }),
    );
    // The source stands after the spread, so it wins over a field of the same name.
    customCleverTapEvent('Venue Open', { ...cleverTapVenue(item), From: 'Deep Link' });
  };
