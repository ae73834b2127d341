import { useIsFocused } from '@react-navigation/native';
import { startTransition, useEffect, useState } from 'react';
import type { Slot, Venue } from '@/domain/records';
import { courtsByName, holdRows, hostRows } from '@/domain/slotRows';
import { brokenHourRule } from '@/domain/slots';
import { india } from '@/domain/time';
import { thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { isRefused } from '@/server/ask';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { useCheck } from '@/ui/useCheck';
import { useTask } from '@/ui/useTask';
import { blockSlot, checkSlots, hostGame } from './actions';
import { bookingChosen, nextPressed } from './events';
import type { Picked } from './picked';
import { clearSlotError } from './releaseHold';
import { hourRuleWords, lateHourRuleWords, notBegun, type Problem, taken } from './rules';
import type { useSlotGrid } from './useSlotGrid';

interface Given {
  venue: Venue;
  grid: ReturnType<typeof useSlotGrid>;
  picked: Picked;
  /** The picked half hours, their time in words and their price. */
  cells: Slot[];
  timeSelected: string;
  price: number;
  discountedPrice: number;
}

/** The way from picked half hours to a hold, or to a game whose slots are booked later, and what stands in the way. */
export const useBookingSteps = ({ grid, picked, cells, ...given }: Given) => {
  const { venue, discountedPrice } = given;
  const { day, category, courts } = grid;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const user = useUser();
  const selected_courts = useAppSelector(({ venueReducer }) => venueReducer.selected_courts);
  const { slot_block_error, refresh_booking_page } = useAppSelector(({ bookingReducer }) => bookingReducer);
  const [sheet, setSheet] = useState<'choice' | 'later'>();
  const [problem, setProblem] = useState<Problem>();
  const [lateError, setLateError] = useState<[string, string?]>();
  const check = useCheck([cells.map(({ sId }) => sId).join(), day, category, courts]);
  const task = useTask();
  const [isNextPressed, setNextPressed] = useState(false);
  const picks = { ...given, day };

  const startAnew = () => {
    picked.set([]);
    grid.reload();
  };
  useEffect(() => {
    if (!slot_block_error || !isFocused) return;
    dispatch(clearSlotError());
    if (refresh_booking_page) startAnew();
    else setProblem(taken);
  }, [slot_block_error, isFocused]);

  /** Half hours that have begun since they were picked are picked no more: what is left is not what was wanted. */
  const haveBegun = () => {
    const left = notBegun(cells, day, grid.markNow());
    if (left.length === cells.length) return false;
    picked.set(left.map(({ sId }) => sId));
    say('Some of these slots have begun already.');
    return true;
  };
  const goOn = async () => {
    dispatch(nextPressed(picks));
    if (haveBegun()) return;
    const rule = brokenHourRule(cells, venue.venue);
    if (rule) return setProblem({ icon: 'hold-over', ...hourRuleWords[rule] });
    const question = {
      booking_date: india(day).format('YYYY-MM-DD[T00:00:00Z]'),
      venue_type: category,
      courts,
      slot_time: cells.map(({ timeRepresentation }) => timeRepresentation),
    };
    const answer = await check.run(() => dispatch(checkSlots(venue._id, question)));
    // Without an answer the hold decides.
    if (answer) answer.ok && answer.data ? setProblem(taken) : setSheet('choice');
  };

  // A half hour picked right before "Next" is not among the cells yet, but will be by the time that this runs.
  useEffect(() => {
    if (!isNextPressed) return;
    setNextPressed(false);
    goOn();
  }, [isNextPressed]);

  /** The same for the rule about hours, which has held so far. */
  const breaksRule = () => {
    const rule = brokenHourRule(cells, venue.venue);
    if (!rule) return false;
    setLateError(lateHourRuleWords[rule]);
    setTimeout(() => setLateError(undefined), rule === 'whole' ? 6000 : 3000);
    return true;
  };
  const book = (when: 'Book Now' | 'Book Later') =>
    task.run(async () => {
      setSheet(undefined);
      const isStillOpen = thisScreen();
      const isNow = when === 'Book Now';
      const court_blocked = courtsByName(venue, courts, selected_courts);
      const booking = { cells, discountedPrice, courts, format: category, day, venue, user, court_blocked };
      const rows = haveBegun() || breaksRule() ? [] : isNow ? holdRows(booking) : hostRows(booking);
      dispatch(bookingChosen(picks, when, rows));
      if (rows.length === 0) return;
      const answer = await (isNow ? dispatch(blockSlot(rows, venue)) : dispatch(hostGame(rows, venue)));
      if (!answer || answer.ok) return answer;
      if (isStillOpen() && isRefused(answer)) setProblem(taken);
      // Whoever has left has given up a hold, but still counts on their game.
      else if (isStillOpen() || !isNow) say(answer.message);
      return answer;
    });

  return {
    next: () => startTransition(() => setNextPressed(true)),
    isChecking: check.isRunning,
    isBusy: task.isBusy,
    lateError,
    sheets: {
      sheet,
      onChange: setSheet,
      onBook: book,
      problem,
      onUnderstood: () => {
        setProblem(undefined);
        if (problem?.icon === 'slot_blocked') startAnew();
      },
    },
  };
};
