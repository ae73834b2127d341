import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Offer, Venue } from '@/domain/records';
import { priceSlots } from '@/domain/slotPrice';
import { getDayPartIndex } from '@/domain/timeOfDay';
import { back } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, View } from '@/ui/UiKit';
import { offerPressed } from '../events';
import { usePicked } from '../picked';
import { pickedCells, timeText } from '../rules';
import { useBookingSteps } from '../useBookingSteps';
import { useNudge } from '../useNudge';
import { useSlotGrid } from '../useSlotGrid';
import { Calendar2 } from './Calendar2';
import { CourtSelector } from './CourtSelector';
import { OfferConditions } from './OfferConditions';
import { OfferSavingsBar, savingsBarHeight } from './OfferSavingsBar';
import { OfferRoom, OfferShimmer, OfferStrip } from './OfferStrip';
import { SlotErrorBanner } from './SlotErrorBanner';
import { SlotPager } from './SlotPager';
import { SlotSelectionBar, selectionBarHeight } from './SlotSelectionBar';
import { SlotSheets } from './SlotSheets';
import { SporSelector } from './SporSelector';

/** A venue's half hours and offers, and the way to book some of them. */
export const SlotPicker = ({ venue }: { venue: Venue }) => {
  const dispatch = useAppDispatch();
  const grid = useSlotGrid(venue);
  const { day, category, courts, slots, offers, isLoading, failure } = grid;
  const [ids, picked] = usePicked();
  const [page, setPage] = useState(() => getDayPartIndex(new Date()));
  const [offer, setOffer] = useState<Offer>();
  const [isOfferOpen, setOfferOpen] = useState(false);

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
  const steps = useBookingSteps({ venue, grid, picked, cells, timeSelected, price, discountedPrice });

  const change = (question: Parameters<typeof grid.ask>[0]) => {
    picked.set([]);
    grid.ask(question);
  };
  const changeCourts = (count: number) => {
    picked.set([]);
    grid.setCourts(count);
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
        bg={Boolean(steps.sheets.sheet) || steps.isBusy}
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
        <OfferRoom isOpen={isLoading ? grid.hasOffers : offers.length > 0} gap={gap}>
          {isLoading ? (
            <OfferShimmer />
          ) : (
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
        </OfferRoom>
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
          handleBooking={steps.next}
          loader={steps.isChecking}
        />
      )}
      {steps.isBusy && <LoadingCover />}
      {steps.lateError && (
        <SlotErrorBanner
          error_message_text={steps.lateError[0]}
          error_message_sub_text={steps.lateError[1]}
        />
      )}
      {offer && (
        <OfferConditions offer={offer} toggle={isOfferOpen} handleClose={() => setOfferOpen(false)} />
      )}
      <SlotSheets {...steps.sheets} />
    </View>
  );
};

const roomForBars = 180;
const gap = 24;

const styles = StyleSheet.create({
  page: { paddingTop: 20, paddingBottom: roomForBars, gap },
});
