import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Venue, VenueType } from '@/domain/records';
import { computeAvailability } from '@/domain/slots';
import { india, type Time } from '@/domain/time';
import { fetchSlotsAndOffer, loadSlotsWithDate } from '@/features/venues/actions/slots';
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
  const { slots_list, slots_available, offer, offer_exists, booking_page_loading, failures } = useAppSelector(
    ({ venueReducer }) => venueReducer,
  );
  const isOwn = useAppSelector(({ venueReducer }) => venueReducer.slots_of === venue._id);
  const [question, setQuestion] = useState<Question>(() => ({
    day: india().startOf('day'),
    category: venue.configuration.types[0],
    courts: 1,
  }));
  const [isAsked, setAsked] = useState(false);
  /** As of when half hours count as begun. */
  const [now, setNow] = useState(() => new Date());

  const load = (asked: Question) => {
    setQuestion(asked);
    setAsked(true);
    setNow(new Date());
    const { day, category, courts } = asked;
    return { venueId: venue._id, date: day, base_type: category, courts };
  };
  useEffect(() => {
    if (!isFocused || (isAsked && isOwn)) return;
    // Another venue was opened on top meanwhile, and its slots are in the store.
    dispatch(fetchSlotsAndOffer(load(question)));
  }, [isFocused]);

  const { day, category, courts } = question;
  const isLoading = !isAsked || booking_page_loading;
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
