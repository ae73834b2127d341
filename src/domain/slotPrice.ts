import { showOffersForToday } from './offers';
import type { Offer, Slot, VenueType } from './records';
import type { Time } from './time';
import { isTimeBetween } from './timeOfDay';

type Cell = Pick<Slot, 'timeRepresentation' | 'price'>;

interface SlotPick {
  /** In the order of the day. */
  cells: Cell[];
  courts: number;
  format: VenueType;
  day: Time;
  offers: Offer[];
}

interface SlotPrice {
  price: number;
  /** After offers, in whole rupees. */
  discountedPrice: number;
  /** The id of the offer that the player is told of, or 0. It need not be the one that gave the lowest price. */
  offer_index: string | 0;
}

/** No more offers than these are looked at. */
const mostOffers = 6;

/** What some half hours cost. Offers hold from an hour on, and each half hour has the best one for it. */
export const priceSlots = (pick: SlotPick): SlotPrice => {
  const { cells, courts } = pick;
  const price = courts * cells.reduce((sum, cell) => sum + cell.price, 0);
  const offers = cells.length < 2 ? [] : eligibleOffers(pick).slice(0, mostOffers);

  let discounted = 0;
  let offer_index: SlotPrice['offer_index'] = 0;
  cells.forEach((cell, at) => {
    const held = offers.filter((offer) => holdsFor(offer, cell, at, cells.length));
    discounted += Math.min(cell.price, ...held.map((offer) => lessOffer(cell.price, offer)));
    offer_index = held.at(-1)?._id ?? offer_index;
  });
  return { price, discountedPrice: offer_index ? Math.round(discounted * courts) : price, offer_index };
};

const eligibleOffers = ({ cells, format, day, offers }: SlotPick) =>
  showOffersForToday(day, offers).filter(
    (offer) =>
      (!offer.set_format_status || offer.format === format) &&
      (!offer.min_hour_exculsive ||
        [cells[0], cells[cells.length - 1]].every((cell) => isInside(offer, cell))),
  );

const isInside = ({ start_time, end_time }: Offer, { timeRepresentation }: Cell) =>
  isTimeBetween(timeRepresentation.slice(0, 4), start_time, end_time);

const shortest = ({ minhours }: Offer) => minhours || 1;

const holdsFor = (offer: Offer, cell: Cell, at: number, count: number) => {
  if (Math.floor(count / 2) < shortest(offer) || !isInside(offer, cell)) return false;
  const block = shortest(offer) ** 2;
  return !offer.min_hour_exculsive || at < block * Math.floor(count / block);
};

/** A flat sum is spread over the half hours of the shortest booking that it asks for. */
const lessOffer = (price: number, offer: Offer) => {
  if (offer.discount_type === 'discount') return price - (price * offer.discount) / 100;
  const part = offer.discount / (shortest(offer) * 2);
  return price - Math.round(part) > 0 ? price - Math.round(part * 10) / 10 : 0;
};
