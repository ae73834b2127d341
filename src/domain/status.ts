interface StatusLook {
  icon: 'Booked' | 'Pending' | 'cancelled' | 'completed' | 'invalid' | 'left';
  color: string;
}

const booked: StatusLook = { icon: 'Booked', color: '#69A359' };
const pending: StatusLook = { icon: 'Pending', color: '#B58157' };
const cancelled: StatusLook = { icon: 'cancelled', color: '#A65656' };
const completed: StatusLook = { icon: 'completed', color: '#376DC8' };
const bookedOut: StatusLook = { icon: 'invalid', color: '#A65656' };
const timedOut: StatusLook = { icon: 'invalid', color: '#888E9C' };
const left: StatusLook = { icon: 'left', color: '#A65656' };

/** The words of the records, and those that `statusText` makes of them. */
const looks: Record<string, StatusLook | undefined> = {
  booked,
  after_split: booked,
  pending,
  hosted: pending,
  Hosted: pending,
  booking_pending: pending,
  cancelled,
  completed,
  Completed: completed,
  booked_out: bookedOut,
  'booked out': bookedOut,
  timedout: timedOut,
  'timed out': timedOut,
  left_the_game: left,
  Left: left,
};

const texts: Record<string, string | undefined> = {
  after_split: 'booked',
  hosted: 'pending',
  Hosted: 'pending',
  booking_pending: 'pending',
  booked_out: 'booked out',
  timedout: 'timed out',
};

const cardTexts: Record<string, string | undefined> = {
  booked: 'Slot booked',
  pending: 'Booking pending',
  hosted: 'Booking pending',
  Hosted: 'Booking pending',
  timedout: 'timed out',
};

/** Cancelled by the venue or the host, or closed. The records spell these words in several ways. */
export const isCancelled = (status = '') => /^(cancelled|cancledby(venue|host)|closed)$/i.test(status);

const plain = (status: string) => (isCancelled(status) ? 'cancelled' : status);

/** The word shown for the status of a game or booking. */
export const statusText = (status = '') => texts[status] ?? plain(status);

/** Waits for a use. */
export const gameCardStatusText = (status = '') => cardTexts[status] ?? plain(status);

/** The name of the status' picture. */
export const statusIcons = (status = '') => looks[plain(status)]?.icon ?? 'invalid';

/** An unknown word has no colour of its own. */
export const statusColor = (status = '') => looks[plain(status)]?.color;
