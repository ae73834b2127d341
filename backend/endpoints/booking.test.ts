import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { expect, test } from 'vitest';
import type { BookingSlotRow, Game } from '@/domain/records';
import { india } from '@/domain/time';
import { coinBalance } from '../coins';

const venueId = 'sixer_box_cricket';
const start = new Date('2027-03-15T12:10:00+05:30');

/** One court, an hour of it, and whoever wants it. */
const openVenue = () => {
  let time = start.getTime();
  const backend = newBackend({ clock: () => new Date(time) });
  const { state } = backend;
  state.bookings = {};
  const venue = state.venues[venueId];
  Object.assign(venue, { offers: [], coupons: [] });
  Object.assign(venue.venue, { full_payment: false, half_hour: false });
  const [asha, vikram, meera] = ['asha', 'vikram', 'meera'].map((handle) => player(backend, handle));
  const rows = (times = ['1800-1830', '1830-1900'], day = '2027-03-15') =>
    times.map((slot_time) => ({
      booking_date: `${day}T00:00:00Z`,
      venue_type: 'ground',
      courts: 1,
      slot_time,
      court_blocked: ['the first'],
    }));
  const hold = (who: typeof asha, wanted = rows()) =>
    who.post(`v2/bookings/block_slot_new/${venueId}`, wanted);
  const held = async (who: typeof asha, wanted = rows()) =>
    (await hold(who, wanted)).data as (BookingSlotRow & { booking_id: string })[];
  /** Pays the advance, or what is given, with coins. */
  const book = (
    who: typeof asha,
    held: BookingSlotRow[],
    { coins, ...more }: Partial<BookingSlotRow> = {},
  ) => {
    const cost = held.reduce((sum, { amount }) => sum + amount, 0);
    const spent = coins ?? Math.floor(cost * 0.2 * 100 + cost * 0.03 * 100) / 100;
    const row = {
      transaction_id: 'free_slot',
      coins: spent / held.length,
      limit: 8,
      format: '7 v 7',
      ...more,
    };
    return who.post(
      'v2/bookings/book_slot_and_host',
      held.map((each) => ({ ...each, ...row })),
    );
  };
  const release = (who: typeof asha, id: string) => who.post(`user/booking_timeout/${id}`);
  const pass = (seconds: number) => {
    time += seconds * 1000;
  };
  return { backend, state, venue, asha, vikram, meera, rows, hold, held, book, release, pass };
};

test('a held court is taken for others alone, until it is released or lapses', async () => {
  const { asha, vikram, hold, held, release, rows, pass, state } = openVenue();
  const isTaken = async (who: typeof asha) =>
    (
      await who.post(`v2/bookings/check_slot_available_via_slots/${venueId}`, {
        ...rows()[0],
        slot_time: rows().map(({ slot_time }) => slot_time),
      })
    ).data;
  const [{ booking_id, modified_at }] = await held(asha);
  expect(modified_at).toBe(start.toISOString());
  expect([await isTaken(asha), await isTaken(vikram)]).toEqual([false, true]);
  expect(await hold(vikram)).toMatchObject({ status: 'error' });
  expect(await release(vikram, booking_id)).toMatchObject({ status: 'error' });

  // Asked again, it is the same hold; another pick takes its place.
  expect((await held(asha))[0].booking_id).toBe(booking_id);
  await held(asha, rows(['1830-1900', '1900-1930']));
  expect((await hold(vikram, rows(['1730-1800', '1800-1830']))).message).toBe('slot blocked');

  pass(121);
  expect(await isTaken(vikram)).toBe(false);
  const [mine] = await held(vikram);
  expect(await release(asha, booking_id)).toMatchObject({ status: 'error' });
  for (const _ of [1, 2]) expect((await release(vikram, mine.booking_id)).message).toBe('slot is available');
  expect(Object.values(state.bookings).filter(({ user }) => user === vikram.user._id)).toHaveLength(1);
});

test.each([
  ['what has begun', ['1200-1230', '1230-1300'], '2027-03-15'],
  ['half an hour', ['1800-1830'], '2027-03-15'],
  ['half hours with a gap', ['1800-1830', '1900-1930'], '2027-03-15'],
  ['a day beyond the booking window', ['1800-1830', '1830-1900'], '2027-09-15'],
  ['no known time', ['noon'], '2027-03-15'],
])('%s cannot be held', async (_, times, day) => {
  const { asha, hold, rows, state } = openVenue();
  expect(await hold(asha, rows(times, day))).toMatchObject({ status: 'error' });
  expect(state.bookings).toEqual({});
});

test('a hold becomes one booking with one game, paid once, however often that is asked', async () => {
  const { state, asha, vikram, held, hold, book, release, pass } = openVenue();
  const rows = await held(asha);
  const [{ booking_id }] = rows;
  const before = coinBalance(state, 'user_asha');
  const check = () => asha.post(`v2/user/booking_id_check/${booking_id}`);
  expect((await check()).message).toBe('slot failed');
  pass(130);

  const [first, second] = await Promise.all([book(asha, rows), book(asha, rows)]);
  const game = first.data as Game;
  expect(second.data).toEqual(first.data);
  expect(game).toMatchObject({
    name: "asha's game",
    booking_id,
    booking_status: 'booked',
    booked_by: { _id: 'user_asha' },
    start_time: '2027-03-15T18:00:00+05:30',
    end_time: '2027-03-15T19:00:00+05:30',
    limit: 8,
    type: '7 v 7',
  });
  const cost = rows[0].amount + rows[1].amount;
  expect(before - coinBalance(state, 'user_asha')).toBeCloseTo(cost * 0.23);
  expect(game).toMatchObject({ cost_per_head: cost, wallet_balace: Math.round(cost * 23) / 100 });
  expect(await check()).toMatchObject({ message: 'slot booked', data: { game: { _id: game._id } } });
  expect(await release(asha, booking_id)).toMatchObject({ status: 'error' });
  pass(1000);
  expect(await hold(vikram)).toMatchObject({ status: 'error' });
});

test('a booking makes no larger game than its host could choose', async () => {
  const { asha, held, book } = openVenue();
  const { data } = await book(asha, await held(asha), { limit: 1_000_000 });
  expect(data).toMatchObject({ limit: 38 });
});

test('a booking is refused unless coins and coupon cover what is due', async () => {
  const { state, venue, asha, vikram, meera, held, book, pass, hold } = openVenue();
  const coupon = {
    _id: 'one',
    code: 'HALF',
    title: '',
    description: '',
    offer_type: 'allDay' as const,
    status: true,
    discount_type: 'discount' as const,
    discount: 50,
    start_date: '2027-03-01T00:00:00+05:30',
    end_date: '2027-03-31T00:00:00+05:30',
    start_time: '2027-03-01T00:00:00+05:30',
    end_time: '2027-03-01T00:00:00+05:30',
    usage_limit_per_user: 1,
  };
  venue.coupons = [coupon];
  const rows = await held(asha);
  const cost = rows[0].amount + rows[1].amount;
  const refused = async (change: Partial<BookingSlotRow>) => {
    const before = structuredClone(state);
    expect(await book(asha, rows, change), JSON.stringify(change)).toMatchObject({ status: 'error' });
    expect(state).toEqual(before);
  };
  await refused({ coins: 0 });
  await refused({ coins: cost * 0.2 });
  await refused({ coins: -100 });
  await refused({ transaction_id: 'pay_made_up' });
  await refused({ coupons_used: 'NONE' });
  state.coins.user_asha = [{ type: 'reward', amount: 10, created_at: start.toISOString() }];
  await refused({});
  expect(await book(vikram, rows)).toMatchObject({ status: 'error' });

  state.coins.user_asha = [{ type: 'reward', amount: 5000, created_at: start.toISOString() }];
  const coins = Math.floor((cost * 0.5 * 0.2 + cost * 0.03) * 100) / 100;
  expect(await book(asha, rows, { coins, coupons_used: 'HALF' })).toMatchObject({
    status: 'success',
    data: { cost_per_head: cost / 2 },
  });
  expect(state.usedCoupons.user_asha.at(-1)).toEqual({ venue: venueId, coupons_used: 'HALF' });

  // A lapsed hold is booked only as long as nobody else has the court.
  state.bookings = {};
  const late = await held(meera);
  pass(130);
  await hold(vikram);
  state.coins.user_meera = [{ type: 'reward', amount: 5000, created_at: start.toISOString() }];
  expect(await book(meera, late)).toMatchObject({ status: 'error' });
  expect(coinBalance(state, 'user_meera')).toBe(5000);
});

test('courts are handed out by name: the wanted ones while they are free, else others', async () => {
  const { asha, vikram, venue, rows, held, book, pass, state } = openVenue();
  Object.assign(venue, { court_allocation: true, court_data: ['A', 'B', 'C'].map((value) => ({ value })) });
  venue.configuration.sides = { ground: 3 };
  const [{ booking_id, court_blocked }] = await held(asha);
  expect(court_blocked).toEqual(['A']);
  expect((await held(vikram))[0].court_blocked).toEqual(['B']);
  delete state.bookings[booking_id].court_names;
  expect((await held(vikram))[0].court_blocked).toEqual(['B']);
  const last = rows().map((row) => ({ ...row, court_blocked: ['C'] }));
  expect((await held(vikram, last))[0].court_blocked).toEqual(['C']);
  expect((await held(asha, last))[0].court_blocked).toEqual(['A']);

  // A hold that is booked late leaves its court to whoever has got it since.
  state.bookings = {};
  const late = await held(asha);
  pass(130);
  await held(vikram);
  state.coins.user_asha = [{ type: 'reward', amount: 5000, created_at: start.toISOString() }];
  expect(await book(asha, late)).toMatchObject({ status: 'success' });
  expect(Object.values(state.bookings).map(({ court_names }) => court_names)).toEqual([['B'], ['A']]);
});

test('a game hosted without its slots is booked later, by its hosts, as long as they are free', async () => {
  const { asha, vikram, venue, rows, held, book, hold, release, state } = openVenue();
  Object.assign(venue, { court_allocation: true, court_data: [{ value: 'A' }] });
  const hosted = (await asha.post(`v2/bookings/host_game/${venueId}`, rows())).data as Game;
  expect(hosted).toMatchObject({
    booking_status: 'hosted',
    split_status: 'booking_pending',
    booked_by: 'NA',
    // Without it, no change of the game would be accepted.
    private_game: false,
  });
  const [{ booking_id: other }] = await held(vikram);
  const ask = (who: typeof asha) =>
    who.post(`v2/bookings/check_availabity_and_block/${venueId}`, {
      booking_id: hosted.booking_id,
      game_id: hosted._id,
    });
  expect(await ask(asha)).toMatchObject({ status: 'error' });
  await release(vikram, other);
  expect(await ask(vikram)).toMatchObject({ status: 'error' });

  // A first hold of their own gives way, with its court.
  await held(asha);
  const later = (await ask(asha)).data as BookingSlotRow[];
  expect(later).toMatchObject([
    { booking_id: hosted.booking_id, court_blocked: ['A'] },
    { slot_time: '1830-1900' },
  ]);
  expect(await hold(vikram)).toMatchObject({ status: 'error' });
  const { data } = await book(asha, later);
  expect(data).toMatchObject({ _id: hosted._id, booking_status: 'booked', limit: hosted.limit });
  // Whoever had paid to join by then has paid the right price.
  const { cost_per_head, service_fee } = hosted;
  expect(data).toMatchObject({ cost_per_head, service_fee });
  expect(state.messages[hosted.channel].at(-1)).toMatchObject({ message_type: 'game_booked' });
  expect(india(hosted.start_time).format('HH:mm')).toBe('18:00');
});
