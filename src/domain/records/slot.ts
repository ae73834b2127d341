import type { LatLong } from './place';
import type { SportKey, VenueType } from './sport';

/** One half hour of a day. */
export interface Slot {
  /** 1 to 48, the place in the day. */
  sId: number;
  /** "0630-0700"; the last one ends "0000". */
  timeRepresentation: string;
  /** "6:30 AM", "6 AM". */
  time: string;
  /** The end without its marker, such as "7". */
  timeEnd: string;
  representation: 'AM' | 'PM';
  /** Rupees for one court. */
  price: number;
  available: boolean;
  /** Past. */
  timeOut: boolean;
  blocked?: boolean;
  show_time?: boolean;
  current_time?: boolean;
  toggle?: boolean;
  /** Free courts of every kind. */
  side?: Partial<Record<VenueType, number | string>>;
}

export interface SlotGroup {
  id: number;
  text: 'Twilight' | 'Morning' | 'Noon' | 'Evening';
  /** Twelve cells, and a last one that only labels the end. */
  item: Slot[];
}

export interface SlotAvailability {
  /** Free courts by `timeRepresentation`. An empty map means unknown. */
  slots_available: Record<string, Partial<Record<VenueType, number | string>>>;
}

/** The wish for a day and time that a venue list is filtered by. */
export interface DateTimeFilter {
  date: string;
  /** The Indian day, written as midnight with "Z". */
  booking_date: string;
  /** "6 AM - 7 AM". */
  timeSelected: string;
  timeslotRepresentations: Slot[];
  slot_time: string[];
  /** 1 to 6. */
  number_of_courts: number;
  category: VenueType | '';
  latLong: LatLong | [];
  sport: SportKey;
  skip: number;
  current_page?: number;
  limit?: number;
  from?: string;
}

/** Waits for a use. What was picked on the slot screen, as other places may hand it on. */
export interface SlotSelection {
  /** Without gaps. */
  timeslotRepresentations: Slot[];
  timeSelected: string;
  slot_time: string;
  /** All cells and courts. */
  price: number;
  /** After offers. */
  discountedPrice: number;
  /** The id of an offer, or 0. */
  offer_index?: string | 0;
  validity?: boolean;
  game_id?: string;
}

/** The day's slots. They stand beside `data` in the reply. */
export interface SlotList {
  slots: SlotGroup[];
}
