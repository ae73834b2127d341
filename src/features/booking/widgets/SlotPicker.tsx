import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet } from 'react-native';
import type { Offer, Venue } from '@/domain/records';
import { priceSlots } from '@/domain/slotPrice';
import { holdRows, hostRows } from '@/domain/slotRows';
import { brokenHourRule } from '@/domain/slots';
import { india } from '@/domain/time';
import { getDayPartIndex } from '@/domain/timeOfDay';
import { back, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Device } from '@/ui/Device';
import { Divider } from '@/ui/Divider';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { ModalComponent } from '@/ui/ModalComponent';
import { Picture } from '@/ui/Picture';
import { Colors, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { blockSlot, clearSlotError, hostGame } from '../actions';
import { bookingChosen, nextPressed, offerPressed } from '../events';
import { usePicked } from '../picked';
import { checkSlotAvailable, isRefused } from '../requests';
import { hourRuleWords, lateHourRuleWords, notBegun, pickedCells, timeText } from '../rules';
import { useSlotGrid } from '../useSlotGrid';
import { Calendar2 } from './Calendar2';
import { CourtSelector } from './CourtSelector';
import { OfferConditions } from './OfferConditions';
import { OfferSavingsBar, savingsBarHeight } from './OfferSavingsBar';
import { OfferShimmer, OfferStrip } from './OfferStrip';
import { SlotErrorBanner } from './SlotErrorBanner';
import { SlotPager } from './SlotPager';
import { SlotSelectionBar, selectionBarHeight } from './SlotSelectionBar';
import { SporSelector } from './SporSelector';

interface Problem {
  icon: 'hold-over' | 'slot_blocked';
  heading: string;
  body: string;
}

const taken: Problem = {
  icon: 'slot_blocked',
  heading: 'Oops! Slot blocked',
  body: 'This slot has been blocked by another user. Please try again in a few minutes.',
};

const haveBegun = 'Some of these slots have begun already.';

/** The way from a venue's half hours to a hold, or to a game whose slots are booked later. */
export const SlotPicker = ({ venue }: { venue: Venue }) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
  const grid = useSlotGrid(venue);
  const { day, category, courts, slots, offers, isLoading, failure } = grid;
  const [ids, picked] = usePicked();
  const [page, setPage] = useState(() => getDayPartIndex());
  const [sheet, setSheet] = useState<'choice' | 'later'>();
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

  const isLost = useAppSelector(({ bookingReducer }) => bookingReducer.slot_block_error);
  const isQuiet = useAppSelector(({ bookingReducer }) => bookingReducer.refresh_booking_page);
  const startAnew = () => {
    picked.set([]);
    grid.reload();
  };
  useEffect(() => {
    if (!isLost || !isFocused) return;
    dispatch(clearSlotError());
    if (isQuiet) startAnew();
    else setProblem(taken);
  }, [isLost, isFocused]);

  const change = (question: Parameters<typeof grid.ask>[0]) => {
    picked.set([]);
    grid.ask(question);
  };
  const changeCourts = (count: number) => {
    picked.set([]);
    grid.setCourts(count);
  };

  /** Half hours that have begun since they were picked are picked no more. */
  const dropBegun = () => {
    const left = notBegun(cells, day, grid.markNow());
    if (left.length < cells.length) picked.set(left.map(({ sId }) => sId));
    return left;
  };
  const next = async () => {
    dispatch(nextPressed(picks));
    const left = dropBegun();
    const rule = brokenHourRule(left, venue.venue);
    if (rule) return setProblem({ icon: 'hold-over', ...hourRuleWords[rule] });
    if (left.length < cells.length) return say(haveBegun);
    const answer = await check.run(() =>
      checkSlotAvailable(venue._id, {
        booking_date: india(day).format('YYYY-MM-DD[T00:00:00Z]'),
        venue_type: category,
        courts,
        slot_time: left.map(({ timeRepresentation }) => timeRepresentation),
      }),
    );
    // Without an answer the hold decides.
    if (answer) answer.ok && answer.data ? setProblem(taken) : setSheet('choice');
  };

  const book = (when: 'Book Now' | 'Book Later') =>
    task.run(async () => {
      setSheet(undefined);
      const left = dropBegun();
      const rule = brokenHourRule(left, venue.venue);
      if (rule) {
        setLateError(lateHourRuleWords[rule]);
        setTimeout(() => setLateError(undefined), rule === 'whole' ? 6000 : 3000);
        return;
      }
      if (left.length < cells.length) {
        say(haveBegun);
        return;
      }
      const booking = { cells, discountedPrice, courts, format: category, day, venue, user };
      const rows = when === 'Book Now' ? holdRows(booking) : hostRows(booking);
      dispatch(bookingChosen(picks, when, rows));
      const answer = await (when === 'Book Now'
        ? dispatch(blockSlot(rows, venue))
        : dispatch(hostGame(rows, venue)));
      if (isRefused(answer)) setProblem(taken);
      else if (!answer.ok) say(answer.message);
      return answer;
    });

  const closeProblem = () => {
    setProblem(undefined);
    if (problem?.icon === 'slot_blocked') startAnew();
  };

  const { name, area } = venue.venue;
  const isSaving = hasPicked && price !== discountedPrice;
  const bars = hasPicked ? selectionBarHeight + (isSaving ? savingsBarHeight : 0) : 0;
  const scroll = useNudge(bars);
  const isSpecial = offers.some(({ _id, special_offer }) => _id === offer_index && special_offer);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={`${name}, `} subheading={area} onPress={() => back()} bg={Boolean(sheet)} />
      <ScrollView
        ref={scroll.ref}
        onScroll={scroll.follow}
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
        <Divider />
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
        <Divider />
        <View onLayout={({ nativeEvent }) => scroll.setGrid(nativeEvent.layout)}>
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
        </View>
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
      <ModalComponent
        valid={sheet === 'choice'}
        heading="Book this slot?"
        body_1="Pay now and reserve this timing before someone beats you to it."
        body_2="Or wait till you’ve gathered enough players?"
        button_text_1="Book later"
        testID_1="book-later-button"
        cancel={() => setSheet('later')}
        button_text_2="Book now"
        testID_2="book-now-button"
        continue={() => book('Book Now')}
        onBackPress={() => setSheet(undefined)}
      />
      <ModalComponent
        valid={sheet === 'later'}
        heading="Leaving it for later?"
        body_1="This slot will not be reserved for you. Once you have gathered enough players, you can pay and book it."
        button_text_1="Cancel"
        testID_1="leaveit-later-button"
        cancel={() => setSheet(undefined)}
        button_text_2="Continue"
        testID_2="cancel-leaveit-later-button"
        continue={() => book('Book Later')}
        onBackPress={() => setSheet(undefined)}
      />
      <ModalComponent
        valid={Boolean(problem)}
        icon={<Picture name={problem?.icon ?? ''} width={40} />}
        heading={problem?.heading}
        body_1={problem?.body}
        button_text_2="Ok"
        continue={closeProblem}
        onBackPress={closeProblem}
      />
    </View>
  );
};

/** A question about what is picked. Its answer counts as long as nothing else is picked and the screen is in front. */
const useCheck = (about: unknown[]) => {
  const [isRunning, setRunning] = useState(false);
  const asked = useRef<object>(null);
  useEffect(() => {
    asked.current = null;
    setRunning(false);
  }, about);

  const run = async <Result,>(ask: () => Promise<Result>): Promise<Result | undefined> => {
    if (asked.current) return;
    const mine = {};
    asked.current = mine;
    const isStillOpen = thisScreen();
    setRunning(true);
    const answer = await ask();
    if (asked.current !== mine) return;
    asked.current = null;
    setRunning(false);
    return isStillOpen() ? answer : undefined;
  };
  return { isRunning, run };
};

/** Brings the whole grid into view when bars come to lie over the lower end of the page. */
const useNudge = (bars: number) => {
  const ref = useRef<ScrollView>(null);
  const place = useRef({ offset: 0, end: 0 });
  useEffect(() => {
    const seen = Device.height - 180 - bars;
    const wanted = place.current.end - seen;
    if (bars > 0 && wanted > place.current.offset) ref.current?.scrollTo({ y: wanted, animated: true });
  }, [bars]);
  return {
    ref,
    follow: ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) => {
      place.current.offset = nativeEvent.contentOffset.y;
    },
    setGrid: ({ y, height }: LayoutRectangle) => {
      place.current.end = y + height;
    },
  };
};

const styles = StyleSheet.create({
  page: { paddingTop: 20, paddingBottom: 180, gap: 24 },
});
