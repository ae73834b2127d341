import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Venue, VenueType } from '@/domain/records';
import { computeAvailability } from '@/domain/slots';
import { india, type Time } from '@/domain/time';
import {
  fetchSlotsAndOffer,
  loadSlotsWithDate,
  type SlotRequest,
  slotsKey,
} from '@/features/venues/actions/slots';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

interface Question {
  day: Time;
  category: VenueType;
  courts: number;
}

/** A venue's half hours on a day, for a kind of court and a number of them, and the offers of that day. */
export const useSlotGrid = (venue: Venue) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { slots_of, slots_list, slots_available, offer, offer_exists, booking_page_loading, failures } =
    useAppSelector(({ venueReducer }) => venueReducer);
  const [question, setQuestion] = useState<Question>(() => ({
    day: india(new Date()).startOf('day'),
    category: venue.configuration.types[0],
    courts: 1,
  }));
  const [isAsked, setAsked] = useState(false);
  /** As of when half hours count as begun. */
  const [now, setNow] = useState(() => new Date());

  const requestOf = ({ day, category }: Question): SlotRequest => ({
    venueId: venue._id,
    date: day,
    base_type: category,
  });
  const load = (asked: Question) => {
    setQuestion(asked);
    setNow(new Date());
    return requestOf(asked);
  };
  const isOwn = slots_of === slotsKey(requestOf(question));
  useEffect(() => {
    if (!isFocused) return;
    setAsked(true);
    // The store may have those of another slot screen, which was opened on top of this one.
    if (!isAsked || !isOwn) dispatch(fetchSlotsAndOffer(load(question)));
  }, [isFocused]);

  const { day, category, courts } = question;
  const isLoading = !isAsked || !isOwn || booking_page_loading;
  return {
    ...question,
    slots: isLoading ? [] : computeAvailability(slots_list, slots_available, category, day, courts, now),
    offers: offer,
    hasOffers: offer_exists,
    isLoading,
    failure: isLoading ? undefined : failures.slots,
    ask: (change: Partial<Question>) => dispatch(fetchSlotsAndOffer(load({ ...question, ...change }))),
    /** Needs no question: how many courts are free is known. */
    setCourts: (count: number) => setQuestion({ ...question, courts: count }),
    /** After somebody else was faster. */
    reload: () => dispatch(loadSlotsWithDate(load(question))),
    markNow: () => {
      const time = new Date();
      setNow(time);
      return time;
    },
  };
};
