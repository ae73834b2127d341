import { pathId } from '@/domain/ids';
import type { ApiReply, BookingIdCheck, BookingSlotRow, VenueType } from '@/domain/records';
import { bookingConfig } from '@/features/checkout/requests';
import { type AskOptions, ask } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { list, nothing, wholeGame, withLists } from '@/server/needs';

const heldRows = (reply: ApiReply): BookingSlotRow[] | undefined => {
  const rows = list<BookingSlotRow>()(reply);
  return rows?.[0]?.booking_id ? rows : undefined;
};

// A release still under way would let go of what is held again meanwhile.
const inTurn = 'held slots';

export const holdSlots = (venueId: string, rows: BookingSlotRow[], config?: AskOptions['config']) =>
  askInTurn(inTurn, 'post', `v2/bookings/block_slot_new/${pathId(venueId)}`, rows, {
    accepts: ({ message }) => message === 'slot blocked',
    needs: heldRows,
    config,
  });

/** Holds the slots of a game that was hosted without them. */
export const holdSlotsOfGame = (venueId: string, body: { booking_id: string; game_id: string }) =>
  askInTurn(inTurn, 'post', `v2/bookings/check_availabity_and_block/${pathId(venueId)}`, body, {
    needs: heldRows,
  });

export const releaseSlots = (bookingId: string) =>
  askInTurn(
    inTurn,
    'post',
    `user/booking_timeout/${pathId(bookingId)}`,
    {},
    { accepts: ({ message }) => message === 'slot is available', needs: nothing },
  );

export interface SlotQuestion {
  booking_date: string;
  venue_type: VenueType;
  courts: number;
  slot_time: string[];
}

/** Whether somebody else has any of these slots. */
export const checkSlotAvailable = (venueId: string, question: SlotQuestion) =>
  ask('post', `v2/bookings/check_slot_available_via_slots/${pathId(venueId)}`, question, {
    needs: ({ data }) => Boolean(data),
  });

export const hostGameAt = (venueId: string, rows: BookingSlotRow[]) =>
  ask('post', `v2/bookings/host_game/${pathId(venueId)}`, rows, { needs: wholeGame, isRepeatable: true });

/** Books held slots; `lapsed` ones are booked if nobody else has them by now. */
export const bookHeldSlots = (rows: BookingSlotRow[], lapsed: boolean) =>
  ask('post', lapsed ? 'v2/bookings/timeout_book_slot_and_host' : 'v2/bookings/book_slot_and_host', rows, {
    needs: wholeGame,
  });

/** Waits for a use. Tells of a payment for held slots that the gateway has authorised, but not collected yet. */
export const authorizedBookingPayment = (rows: BookingSlotRow[]) =>
  ask('post', 'v2/user/booking_authpayment_check', rows, { needs: nothing });

/** Waits for a use. The same for a booking that was changed. */
export const authorizeModifyBookSlot = (rows: BookingSlotRow[]) =>
  ask('post', 'v2/user/authorized_modify_payment_booking', rows, { needs: nothing });

/** The game of a booking, or null while there is none. Whoever asks may have paid for it, and waits for the answer. */
export const findBookedGame = (bookingId: string) =>
  ask(
    'post',
    `v2/user/booking_id_check/${pathId(bookingId)}`,
    {},
    {
      needs: ({ message, data }: ApiReply) => {
        if (message !== 'slot booked') return null;
        const { game } = (data ?? {}) as BookingIdCheck;
        return game ? withLists(game) : undefined;
      },
      patience: 10_000,
    },
  );

export const getBookingConfig = (booking_id: string) =>
  ask('post', 'v2/user/app_booking_config', { booking_id }, { needs: bookingConfig });
