import { showOffersForToday } from '@/domain/offers';
import type { Court, VenueType } from '@/domain/records';
import { dayKey, india, type Time } from '@/domain/time';
import { wait } from '@/platform/wait';
import type { Answer } from '@/server/ask';
import { latest } from '@/store/actions/latest';
import { venueConstants } from '@/store/actionTypes';
import { batch, type Deferred, type StoreAction } from '@/store/store';
import { getFreeCourts, getOffers, getSlots, getUsualSlots } from '../requests';
import { loadFailed } from './loadFailed';

export interface SlotRequest {
  venueId: string;
  /** Any moment of the wanted day. */
  date: Time;
  base_type: VenueType;
}

/** Names what the lists of a slot screen were loaded for. */
export const slotsKey = ({ venueId, date, base_type }: SlotRequest): string =>
  [venueId, dayKey(date), base_type].join(' ');

/** Resolves with nothing when another day, format or venue was asked for meanwhile. */
type Load = Deferred<Promise<Answer<unknown> | undefined>>;

const newGrid = latest();

/** Fills the slot screen: the grid of the day, and the offers that hold on it. */
export const fetchSlotsAndOffer =
  (request: SlotRequest): Load =>
  async (dispatch, getState) => {
    const isLatest = newGrid();
    dispatch({ type: venueConstants.COMBINE_BOOKING_ACTION, payload: slotsKey(request) });
    const [grid, offers] = await Promise.all([
      getGrid(request),
      getOffers(getState().loginReducer.user._id, request.venueId),
    ]);
    const answer = grid.answer.ok ? offers : grid.answer;
    if (answer.ok) await wait(200);
    if (!isLatest()) return;
    const held = offers.ok ? showOffersForToday(request.date, offers.data) : [];
    dispatch(
      answer.ok
        ? batch(
            { type: venueConstants.OFFER_FETCHED, payload: held },
            { type: venueConstants.OFFER_EXISTS, payload: held.length > 0 },
            ...grid.changes,
          )
        : loadFailed('slots', answer),
    );
    return answer;
  };

/** Loads the grid anew after a slot was lost to another player; the offers stay. */
export const loadSlotsWithDate =
  (request: SlotRequest): Load =>
  async (dispatch) => {
    const isLatest = newGrid();
    dispatch({ type: venueConstants.FETCH_SLOT, payload: slotsKey(request) });
    const { answer, changes } = await getGrid(request);
    if (!isLatest()) return;
    dispatch(answer.ok ? batch(...changes) : loadFailed('slots', answer));
    return answer;
  };

/** The slots of a day without a venue, to pick a time from. */
export const slotList = () => getUsualSlots({ day: weekday(new Date()), venue_type: '5s' });

/** Waits for a use. */
export const selectedCourt = (payload: Court[]) => ({ type: venueConstants.SELECTED_COURTS, payload });

export const resetPage = () => ({ type: venueConstants.RESET_PAGE });

/** The answers are kept as they are: the screen works out from them what is free, for any number of courts. */
const getGrid = async ({ venueId, date, base_type }: SlotRequest) => {
  const booking_date = india(date).startOf('day').toISOString();
  const [slots, free] = await Promise.all([
    getSlots(venueId, { day: weekday(date), venue_type: base_type }),
    getFreeCourts(venueId, { booking_date, venue_type: base_type }),
  ]);
  if (!slots.ok || !free.ok) return { answer: slots.ok ? free : slots, changes: [] };
  const changes: StoreAction[] = [
    { type: venueConstants.SLOTS_AVAIABLE_DATA, payload: free.data ?? {} },
    { type: venueConstants.SLOTS_LIST, payload: slots.data },
  ];
  return { answer: free, changes };
};

const weekday = (day: Time) => india(day).format('dddd').toLowerCase();
