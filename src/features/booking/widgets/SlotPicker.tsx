import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Offer, Venue } from '@/domain/records';
import { priceSlots } from '@/domain/slotPrice';
import { courtsByName, holdRows, hostRows } from '@/domain/slotRows';
import { brokenHourRule } from '@/domain/slots';
import { india } from '@/domain/time';
import { getDayPartIndex } from '@/domain/timeOfDay';
import { back, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { isRefused } from '@/server/ask';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, View } from '@/ui/UiKit';
import { useCheck } from '@/ui/useCheck';
import { useTask } from '@/ui/useTask';
import { blockSlot, checkSlots, hostGame } from '../actions';
import { bookingChosen, nextPressed, offerPressed } from '../events';
import { clearSlotError } from '../letGo';
import { usePicked } from '../picked';
import { hourRuleWords, lateHourRuleWords, notBegun, pickedCells, timeText } from '../rules';
import { useNudge } from '../useNudge';
import { useSlotGrid } from '../useSlotGrid';
import { Calendar2 } from './Calendar2';
import { CourtSelector } from './CourtSelector';
import { OfferConditions } from './OfferConditions';
import { OfferSavingsBar, savingsBarHeight } from './OfferSavingsBar';
import { OfferShimmer, OfferStrip } from './OfferStrip';
import { SlotErrorBanner } from './SlotErrorBanner';
import { SlotPager } from './SlotPager';
import { SlotSelectionBar, selectionBarHeight } from './SlotSelectionBar';
import { type Problem, type SlotSheet, SlotSheets, taken } from './SlotSheets';
import { SporSelector } from './SporSelector';

/** The way from a venue's half hours to a hold, or to a game whose slots are booked later. */
export const SlotPicker = ({ venue }: { venue: Venue }) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
  const selected_courts = useAppSelector(({ venueReducer }) => venueReducer.selected_courts);
  const grid = useSlotGrid(venue);
  const { day, category, courts, slots, offers, isLoading, failure } = grid;
  const [ids, picked] = usePicked();
  const [page, setPage] = useState(() => getDayPartIndex(new Date()));
  const [sheet, setSheet] = useState<SlotSheet>();
  const [problem, setProblem] = useState<Problem>();
  const [lateError, setLateError] = useState<[string, string?]>();
  const [offer, setOffer] = useState<Offer>();
  const [isOfferOpen, setOfferOpen] = useState(false);
  const check = useCheck([ids, day, category, courts]);
  const task = useTask();

  const cells = pickedCells(slots, ids);
  const { price, discountedPrice, offer_index } = priceSlots({
    cells,
    courts,
    format: category,
    day,
    offers,
  });
  const timeSelected = timeText(cells);
  const hasPicked = cells.length > 0;
  const picks = { venue, day, timeSelected, price, discountedPrice };

  const { slot_block_error, refresh_booking_page } = useAppSelector(({ bookingReducer }) => bookingReducer);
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

  const change = (question: Parameters<typeof grid.ask>[0]) => {
    picked.set([]);
    grid.ask(question);
  };
  const changeCourts = (count: number) => {
    picked.set([]);
    grid.setCourts(count);
  };

  /** Half hours that have begun since they were picked are picked no more: what is left is not what was wanted. */
  const haveBegun = () => {
    const left = notBegun(cells, day, grid.markNow());
    if (left.length === cells.length) return false;
    picked.set(left.map(({ sId }) => sId));
    say('Some of these slots have begun already.');
    return true;
  };
  const next = async () => {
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

  const closeProblem = () => {
    setProblem(undefined);
    if (problem?.icon === 'slot_blocked') startAnew();
  };

  const { name, area } = venue.venue;
  const isSaving = hasPicked && price !== discountedPrice;
  const bars = hasPicked ? selectionBarHeight + (isSaving ? savingsBarHeight : 0) : 0;
  const scroll = useNudge(bars, roomForBars);
  const isSpecial = offers.some(({ _id, special_offer }) => _id === offer_index && special_offer);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent
        heading={`${name}, `}
        subheading={area}
        onPress={() => back()}
        bg={Boolean(sheet) || task.isBusy}
      />
      <ScrollView
        {...scroll}
        scrollEventThrottle={16}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
      >
        <SporSelector
          sport={venue.type}
          types={venue.configuration.types}
          category={category}
          onPress={(format) => change({ category: format, courts: 1 })}
        />
        <CourtSelector
          most={venue.configuration[category] ?? 1}
          number_of_courts={courts}
          sport={venue.type}
          category={category}
          makeChangeCourts={changeCourts}
        />
        <LineComponent style={{ marginHorizontal: 16 }} />
        <Calendar2
          date={day}
          booking_window={venue.booking_window}
          getSelectedDate={(date) => change({ day: date })}
        />
        {isLoading && grid.hasOffers && <OfferShimmer />}
        {!isLoading && offers.length > 0 && (
          <OfferStrip
            data={offers}
            category={category}
            offer_index={offer_index}
            handlePress={(entry) => {
              setOffer(entry);
              setOfferOpen(true);
              dispatch(offerPressed(venue, entry.special_offer));
            }}
          />
        )}
        <LineComponent style={{ marginHorizontal: 16 }} />
        {failure ? (
          <LoadFailed message={failure} onRetry={() => grid.ask({})} />
        ) : (
          <SlotPager
            slots={slots}
            loading={isLoading}
            current_page={page}
            handleCurrentPage={setPage}
            picked={picked}
          />
        )}
      </ScrollView>

      {isSaving && <OfferSavingsBar saving={price - discountedPrice} isSpecial={isSpecial} />}
      {hasPicked && (
        <SlotSelectionBar
          timeSelected={timeSelected}
          price={price}
          discountedPrice={discountedPrice}
          handleBooking={next}
          loader={check.isRunning}
        />
      )}
      {task.isBusy && <LoadingCover />}
      {lateError && (
        <SlotErrorBanner error_message_text={lateError[0]} error_message_sub_text={lateError[1]} />
      )}
      {offer && (
        <OfferConditions offer={offer} toggle={isOfferOpen} handleClose={() => setOfferOpen(false)} />
      )}
      <SlotSheets
        sheet={sheet}
        onChange={setSheet}
        onBook={book}
        problem={problem}
        onUnderstood={closeProblem}
      />
    </View>
  );
};

const roomForBars = 180;

const styles = StyleSheet.create({
  page: { paddingTop: 20, paddingBottom: roomForBars, gap: 24 },
});
