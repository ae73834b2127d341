import { useState } from 'react';
import { ScrollView } from 'react-native';
import { hasBegun } from '@/domain/slots';
import { india, type Time } from '@/domain/time';
import { getDayPartIndex } from '@/domain/timeOfDay';
import { usePicked } from '@/features/booking/picked';
import { notBegun, pickedCells, timeText } from '@/features/booking/rules';
import { Calendar2 } from '@/features/booking/widgets/Calendar2';
import { CourtSelector } from '@/features/booking/widgets/CourtSelector';
import { SlotPager } from '@/features/booking/widgets/SlotPager';
import { SlotSelectionBar } from '@/features/booking/widgets/SlotSelectionBar';
import { SporSelector } from '@/features/booking/widgets/SporSelector';
import { slotList } from '@/features/venues/actions/slots';
import { filterBasedVenue } from '@/features/venues/actions/sportList';
import { back, useParams } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useNow } from '@/ui/useNow';
import { hasKinds, timeFilter } from './timeFilter';

/** Picks a day and time, for which the list below then shows the venues that are free. */
const DateTimeScreen = () => {
  const { sport } = useParams('DateTimeScreen');
  const dispatch = useAppDispatch();
  const latLong = useAppSelector(({ userReducer }) => userReducer.location);
  const { format, date_time_filter: held } = useAppSelector(({ venueReducer }) => venueReducer);
  const types = format.map(({ key }) => key).filter((key) => key !== 'price' && key !== 'courts');

  const [day, setDay] = useState<Time>(() => new Date());
  const [category, setCategory] = useState(held.category || types[0]);
  const [courts, setCourts] = useState(held.number_of_courts ?? 1);
  // What lies before it today is over.
  const [page, setPage] = useState(() => getDayPartIndex(new Date()));
  const { data: groups, failure, load } = useLoad(slotList);
  const [ids, picked] = usePicked();
  const { now } = useNow();

  const slots = (groups ?? []).map((group) => ({
    ...group,
    item: group.item.map((slot) => ({ ...slot, timeOut: hasBegun(slot, day, now) })),
  }));
  const cellsOf = (picks: number[]) => notBegun(pickedCells(slots, picks), day, now);
  const cells = cellsOf(ids);

  const next = () => {
    const wanted = cellsOf(picked.current());
    if (wanted.length === 0) return;
    const wish = {
      day,
      cells: wanted,
      number_of_courts: courts,
      category: category ?? '',
      latLong,
      sport,
    } as const;
    dispatch(filterBasedVenue(timeFilter({ ...wish, current_page: page })));
    back();
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Host" onPress={() => back()} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <Text role="heading" mh={16} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
          Pick a slot you're looking for
        </Text>
        {hasKinds(sport) && category && (
          <SporSelector sport={sport} types={types} category={category} onPress={setCategory} />
        )}
        {['badminton', 'cricket'].includes(sport) && (
          <CourtSelector
            most={6}
            number_of_courts={courts}
            sport={sport}
            category={category}
            makeChangeCourts={setCourts}
          />
        )}
        <LineComponent style={styles.line} />
        <Calendar2 date={day} booking_window={15} getSelectedDate={(date) => setDay(india(date))} />
        <LineComponent style={styles.line} />
        {failure ? (
          <LoadFailed message={failure} onRetry={load} />
        ) : (
          <SlotPager
            slots={slots}
            loading={!groups}
            current_page={page}
            handleCurrentPage={setPage}
            picked={picked}
          />
        )}
      </ScrollView>
      {cells.length > 0 && (
        <SlotSelectionBar timeSelected={timeText(cells)} date={day} handleBooking={next} />
      )}
    </View>
  );
};

export default DateTimeScreen;

const styles = {
  page: { paddingTop: 24, paddingBottom: 150, gap: 28 },
  line: { marginHorizontal: 16 },
};
