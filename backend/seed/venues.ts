/*
 * Fills the state with venues, one record for each sport that a place offers, so a place with two
 * sports becomes two venues. A fixed table of places comes first, and football grounds with
 * counted names can be added until there are as many as wanted. Both go through the same builder,
 * which draws its choices under keys made from the venue's name, sport or id. The areas must be in
 * the state before either runs, and the filling also needs at least one football venue there,
 * since it borrows pictures from those.
 */
import type { Area, Coupon, Offer, SportKey, Venue, VenueFeature } from '@/domain/records';
import { india } from '@/domain/time';
import { chance, slug } from '../random';
import type { State } from '../state';
import { grounds } from './grounds';
import { homeAreas } from './places';

/** Places by area, each with its sports and the price of an hour of each. */
const places: Record<string, [name: string, ...sports: [SportKey, number][]][]> = {
  anna_nagar: [
    ['Tower Park Turf', ['football', 1200], ['cricket', 1100]],
    ['Second Avenue Arena', ['football', 1400]],
    ['Shuttle House', ['badminton', 420]],
    ['Blue Lane Pool', ['swimming', 180]],
    ['Baseline Club', ['tennis', 550], ['pickleball', 500]],
  ],
  kilpauk: [
    ['The Cage', ['football', 1300]],
    ['Ormes Road Courts', ['badminton', 380], ['squash', 450]],
    ['Glasshouse Padel', ['padel', 1500]],
  ],
  koyambedu: [
    ['Floodlight Five', ['football', 1000]],
    ['Market Road Nets', ['cricket', 600]],
  ],
  mogappair: [
    ['West End Football Ground', ['football', 950]],
    ['Corner Flag Turf', ['football', 1050], ['cricket', 1000]],
    ['Featherweight Badminton', ['badminton', 340]],
  ],
  kolathur: [['Lakeside Sevens', ['football', 900]]],
  ambattur: [
    ['Factory Floor Football', ['football', 850]],
    ['Hoop Yard', ['basketball', 700]],
  ],
  vadapalani: [
    ['Studio Lane Turf', ['football', 1250]],
    ['Sixer Box', ['cricket', 1150]],
  ],
  nungambakkam: [
    ['Rooftop Kick', ['football', 1600]],
    ['Sterling Squash Rooms', ['squash', 520]],
    ['Centre Court', ['tennis', 700]],
  ],
  t_nagar: [
    ['Pondy Bazaar Pitch', ['football', 1350]],
    ['Kitchen Line Pickleball', ['pickleball', 560]],
  ],
  mylapore: [
    ['Temple Tank Badminton Hall', ['badminton', 400]],
    ['Luz Corner Nets', ['cricket', 650]],
  ],
  adyar: [
    ['Riverside Turf', ['football', 1300]],
    ['Gandhi Nagar Hoops', ['basketball', 800]],
    ['Deep End Swim Club', ['swimming', 220]],
  ],
  besant_nagar: [
    ['Seabreeze Padel', ['padel', 1700]],
    ['Beach Road Tennis', ['tennis', 600]],
  ],
  velachery: [
    ['Phoenix Field', ['football', 1100]],
    ['Smash Station', ['badminton', 360], ['pickleball', 480]],
  ],
  perungudi: [
    [
      'Tech Park Turf and Multi-Sport Training Ground',
      ['football', 1200],
      ['cricket', 1200],
      ['basketball', 900],
    ],
    ['Dink and Drive', ['pickleball', 520], ['padel', 1450]],
  ],
  sholinganallur: [['Marsh Side Grounds', ['football', 1000], ['cricket', 950]]],
  porur: [
    ['Lake View Squash', ['squash', 400]],
    ['Porur Aquatics', ['swimming', 160]],
    ['Trunk Road Turf', ['football', 900]],
  ],
  r_s_puram: [['Cotton Mill Courts', ['badminton', 320]]],
  peelamedu: [['Avinashi Road Tennis', ['tennis', 450]]],
};

/**
 * Each venue gets an entry for every one of these, so what it lacks is stored as false and not
 * left out.
 */
const features: VenueFeature[] = [
  'paytm',
  'phonepe',
  'googlePay',
  'card',
  'toilet',
  'dressing_rooms',
  'parking',
  'bibs',
  'showers',
  'raquets',
];

/** What is lent for some sports only. */
const lentFor: Partial<Record<VenueFeature, SportKey[]>> = {
  bibs: ['football', 'cricket', 'basketball'],
  raquets: ['badminton', 'tennis', 'squash', 'padel', 'pickleball'],
};

/**
 * Has a name of its own because the builder compares the rules with it, to leave it out for
 * swimming.
 */
const aboutNets = 'Damage to nets and equipment is charged.';
const rules = [
  'Please arrive 10 minutes before your slot.',
  'Smoking and alcohol are not allowed.',
  'No food on the playing area.',
  'The venue is not responsible for lost belongings.',
  'Leave the ground when your slot ends, the next players are waiting.',
  aboutNets,
];

export const seedVenues = (state: State, now: Date) => {
  for (const [areaId, here] of Object.entries(places)) {
    // The position within the area becomes the spot on the map. All sports of one place get the
    // same spot, and so the same coordinates.
    here.forEach(([name, ...sports], at) => {
      for (const [sport, price] of sports) {
        const venue = buildVenue({ name, sport, price, area: state.areas[areaId], spot: at, now });
        state.venues[venue._id] = venue;
      }
    });
  }
};

/** Football grounds all over the city, until there are so many: what a big city's list is like. */
export const fillWithVenues = (state: State, now: Date, wanted: number) => {
  const areas = homeAreas(state);
  // This list is taken before the loop and doesn't grow with it, so pictures come only from
  // grounds that were there before. As the count starts from what the state holds, a second call
  // with the same number adds nothing.
  const held = Object.values(state.venues).filter(({ type }) => type === 'football');
  // The table above has 16 football grounds. After them the first new one has at = 16: it is
  // called "Turf 17" after its locality, costs 800 + 50 * 16 = 1600, gets spot 2 and takes the
  // pictures of the first ground held. The next one starts again at 800.
  for (let at = held.length; at < wanted; at += 1) {
    const area = areas[at % areas.length];
    const name = `${area.locality_name} Turf ${at + 1}`;
    const venue = buildVenue({
      name,
      sport: 'football',
      price: 800 + 50 * (at % 17),
      area,
      spot: at % 7,
      now,
    });
    // A browser takes far longer over a new drawing than over a photo, so they share those that there are.
    const { venue_cover_picture, venue_display_picture, spotlight_picture } = held[at % held.length].venue;
    // Replaces the picture addresses that the builder made from the new name. The cover pictures
    // are an array that both venues now share, so give a venue a new array instead of changing
    // this one in place.
    Object.assign(venue.venue, { venue_cover_picture, venue_display_picture, spotlight_picture });
    state.venues[venue._id] = venue;
  }
};

interface Plan {
  name: string;
  sport: SportKey;
  price: number;
  /**
   * Gives the city, the region and the locality, and the point from which the spot is measured.
   */
  area: Area;
  /** Keeps the places of one area apart on the map. */
  spot: number;
  /**
   * Only the dates of offers and coupons depend on it.
   */
  now: Date;
}

const buildVenue = ({ name, sport, price, area, spot, now }: Plan): Venue => {
  // Keyed by the name alone, for what belongs to the place whatever is played there: address,
  // phone number, rules and features. What may differ between two sports of one place, such as the
  // booking window or the offers, is drawn from the generator below, whose key has the sport in
  // it.
  const luck = chance(name);
  const own = chance(`${name} ${sport}`);
  const place = slug(name);
  // The key in the state, and the start of the ids of courts, offer, coupon and ad. Other seeds
  // name venues by it, as the weekly games do with "tower_park_turf_football", so renaming a place
  // breaks them.
  const _id = `${place}_${sport}`;
  // Latitude comes first here, the other way round than in GeoJSON.
  const [lat, lng] = area.coordinates.coordinates;
  const ground = grounds[sport](own, price);
  // The sides hold a number of courts for each format, and the largest is how many courts there
  // are. With 4 and 2 the venue gets four, with ids ending in _court_1 to _court_4.
  const courts = Math.max(...Object.values(ground.configuration.sides));
  return {
    _id,
    type: sport,
    status: true,
    venue_city: area.cityId.city,
    region: area.zone,
    locality: area.locality_name,
    venue: {
      name,
      area: area.locality_name,
      address: `${luck.whole(3, 240)}, ${luck.pick(['Main Road', 'First Cross Street', 'Park Road', 'School Road'])}, ${area.locality_name}, ${area.cityId.city}`,
      contact: `9876${luck.whole(100000, 999999)}`,
      latLong: [round(lat + 0.004 * spot - 0.003), round(lng + 0.003 * (spot % 3) - 0.002)],
      venue_cover_picture: [1, 2, 3].map((number) => `/pictures/venue/${sport}/${place}_${number}.svg`),
      venue_display_picture: `/pictures/venue/${sport}/${place}_1.svg`,
      spotlight_picture: `/pictures/venue/${sport}/${place}_1.svg`,
      half_hour: own.happens(0.2),
      full_payment: own.happens(0.15),
    },
    offers: own.happens(0.5) ? [buildOffer(_id, now)] : [],
    coupons: own.happens(0.35) ? [buildCoupon(_id, now)] : [],
    ratings_and_reviews: { rating: 0, total_ratings: 0 },
    ...(chance(`${_id} ad`).happens(0.08) ? { venueAdId: `ad_${_id}` } : {}),
    booking_window: own.pick([7, 14, 15, 30]),
    cancellation_time: own.pick([2, 4, 6, 12, 1.5]),
    payments: own.happens(0.85),
    court_allocation: own.happens(0.5),
    court_data: Array.from({ length: courts }, (_, at) => ({ value: `${_id}_court_${at + 1}` })),
    venue_rules: luck.some(
      rules.filter((rule) => sport !== 'swimming' || rule !== aboutNets),
      luck.whole(3, 6),
    ),
    features: Object.fromEntries(
      features.map((feature) => [feature, luck.happens(0.65) && (lentFor[feature]?.includes(sport) ?? true)]),
    ),
    ...ground,
  };
};

/**
 * Five decimals are about a metre, and cut off the long tails that adding fractions leaves. Spot
 * 4, for example, lies 0.004 * 4 - 0.003 = 0.013 degrees north of the area's point and 0.003 * 1 -
 * 0.002 = 0.001 east of it.
 */
const round = (degrees: number) => Number(degrees.toFixed(5));

const buildOffer = (venue: string, now: Date): Offer => {
  const luck = chance(`${venue} offer`);
  // Decides how the number in discount is to be read: 10 to 20 as a percentage, or 50 or 100 as an
  // amount. The type and the number must be chosen by the same flag.
  const percent = luck.happens(0.6);
  const wholeDay = luck.happens(0.4);
  const weekdays = luck.happens(0.4);
  return {
    _id: `offer_${venue}`,
    name: weekdays ? 'Weekday offer' : 'Happy hours',
    ...days(weekdays),
    ...period(now),
    status: true,
    start_time: wholeDay ? '00:00' : '06:00',
    end_time: wholeDay ? '24:00' : '16:00',
    discount_type: percent ? 'discount' : 'discountAmount',
    discount: percent ? luck.pick([10, 15, 20]) : luck.pick([50, 100]),
    minhours: luck.pick([1, 1, 2]),
    min_hour_exculsive: false,
    set_format_status: false,
    special_offer: luck.happens(0.2),
  };
};

const buildCoupon = (venue: string, now: Date): Coupon => {
  const luck = chance(`${venue} coupon`);
  const percent = luck.happens(0.5);
  // Drawn once, because the code, the title and the discount itself must agree: 10 percent gives
  // PLAY10 and "10% off your booking". Venues can share a code, so only the id tells their coupons
  // apart.
  const discount = percent ? luck.pick([5, 10, 15]) : luck.pick([50, 75, 100]);
  // A full date with its time, where an offer has bare clock times such as 06:00.
  const midnight = india(now).startOf('day').format();
  return {
    _id: `coupon_${venue}`,
    code: `PLAY${discount}`,
    title: percent ? `${discount}% off your booking` : `₹${discount} off your booking`,
    description: 'For bookings at this venue, any day and any slot.',
    ...days(false),
    ...period(now),
    status: true,
    start_time: midnight,
    end_time: midnight,
    discount_type: percent ? 'discount' : 'discountAmount',
    discount,
    usage_limit_per_user: luck.whole(1, 3),
    special_offer: false,
  };
};

/**
 * An empty list goes with allDay and means no limit to certain days. Only customDay names its
 * days.
 */
const days = (weekdaysOnly: boolean): Pick<Offer, 'offer_type' | 'days'> => {
  if (!weekdaysOnly) return { offer_type: 'allDay', days: [] };
  // Without "as const" these would be plain strings, which don't fit the day names that the type
  // asks for.
  const weekdays = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday'] as const;
  return { offer_type: 'customDay', days: weekdays.map((day) => ({ day, isFixed: true })) };
};

/**
 * Began a week ago and ends 180 days from today, counted from midnight in India, so offers and
 * coupons are running at the moment of seeding.
 */
const period = (now: Date) => ({
  start_date: india(now).startOf('day').subtract(7, 'day').format(),
  end_date: india(now).startOf('day').add(180, 'day').format(),
});
