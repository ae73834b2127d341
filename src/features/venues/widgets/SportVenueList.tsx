import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { RefreshControl } from 'react-native';
import type { SportFormatOption, SportKey, Venue } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { chosenPlaceName } from '@/features/places/rules';
import { back, push } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Picture } from '@/ui/Picture';
import { RowList } from '@/ui/RowList';
import { SectionTitle, sectionTitleHeight } from '@/ui/SectionTitle';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import {
  clearVenues,
  fetchSportConfig,
  filterBasedVenue,
  formatChange,
  getMoreVenues,
  isPicked,
  sportsBasedVenues,
} from '../actions/sportList';
import { getVenueInfo } from '../actions/venuePage';
import { sportVenueOpened } from '../events';
import { type SportRow, sportRows } from '../sportRows';
import { AdStrip, adStripHeight } from './AdStrip';
import { chipHeight, FormatChips, FormatChipsShimmer } from './FormatChips';
import { HeadingComponent, headingHeight } from './HeadingComponent';
import { TimeFilterCard, timeFilterHeight } from './TimeFilterCard';
import { VenueCard, venueCardHeight } from './VenueCard';
import { VenueCardShimmer } from './VenueCardShimmer';
import { nextPageHeight, VenuesToCome } from './VenuesToCome';

interface SportVenueListProps {
  sport: SportKey;
  /** Offers to look for a day and time as well: the player is about to host a game, or has come from the Venues tab. */
  from?: 'Home' | 'Explore';
}

/** The venues of one sport around the player, to filter by their courts. */
export const SportVenueList = ({ sport, from }: SportVenueListProps) => {
  const dispatch = useAppDispatch();
  const place = useAppSelector(({ userReducer }) => userReducer);
  const list = useAppSelector(({ venueReducer }) => venueReducer);
  const [isCutShort, setCutShort] = useState(false);
  const isFocused = useIsFocused();
  const request = { sport, latLong: place.location, ...(from ? { limit: 5, from } : { limit: 10 }) };
  const { date_time_filter: time } = list;
  const isTimed = isPicked(time) && time.sport === sport;
  const isOther = list.sport_selected !== sport;

  const load = () => {
    dispatch(isTimed ? filterBasedVenue(time) : sportsBasedVenues(request));
  };
  const loadAll = () => {
    dispatch(sportsBasedVenues(request));
  };
  // Another list may have lain on top of this one, and emptied the store when it closed.
  const isDue = isOther && !isTimed && !list.venue_fetching && !list.failures.sport;
  // A link may open this one before anybody knows where the player is.
  const where = String(place.location);
  const shownFor = useRef(where);
  useEffect(() => {
    if (!isFocused) return;
    const hasMoved = shownFor.current !== where;
    shownFor.current = where;
    if (isDue) loadAll();
    else if (hasMoved) loadThere();
  }, [isFocused, isDue, where]);
  useEffect(
    () => () => {
      dispatch(clearVenues());
    },
    [],
  );

  const filter = (venue_type: SportFormatOption['key'][]) => {
    setCutShort(false);
    dispatch(formatChange({ ...request, limit: from ? 5 : 20, venue_type }));
  };

  /** With what the player has picked by then. */
  const loadThere = () => {
    if (isTimed) dispatch(filterBasedVenue({ ...time, latLong: place.location }));
    else if (list.venue_type.length > 0) filter(list.venue_type);
    else loadAll();
  };

  const pick = (picked: SportFormatOption['key'][]) => {
    if (from && picked.includes('courts')) return;
    filter(picked);
    if (picked.length > list.venue_type.length)
      dispatch(storeMixPanelEvent('Sport Filter', { Sport: sport, Filter: picked.join() }));
  };

  const loadMore = async () => {
    setCutShort(false);
    const page = await dispatch(getMoreVenues(request));
    if (page && !page.ok) setCutShort(true);
  };

  const open = (venue: Venue, tapped: 'Sport Listing' | 'Sport Ad Card') => {
    dispatch(getVenueInfo(venue));
    if (!from) dispatch(sportVenueOpened(venue, tapped));
  };
  const pickTime = () => push('DateTimeScreen', { sport });

  const draw = (row: SportRow) => {
    switch (row.kind) {
      case 'ads':
        return <AdStrip ads={row.ads} onPress={(venue) => open(venue, 'Sport Ad Card')} />;
      case 'title':
        return (
          <View pt={titleGap}>
            <SectionTitle
              text={from === 'Home' ? 'Pick a Venue' : `${capitalizeFirstLetter(sport)} Venues`}
            />
          </View>
        );
      case 'when':
        return <HeadingComponent pickDate={pickTime} />;
      case 'time':
        return <TimeFilterCard filter={row.filter} onEdit={pickTime} onClear={loadAll} />;
      case 'chips':
        return (
          <>
            <FormatChips formats={list.format} picked={list.venue_type} onChange={pick} />
            {list.format_change_loading && (
              // Over them, so that the chip that was pressed keeps the focus of the keyboard and of screen readers.
              <View absolute bg={Colors.BLACK_BG_BLACK} style={styles.cover}>
                <FormatChipsShimmer />
              </View>
            )}
          </>
        );
      case 'noChips':
        return (
          <LoadFailed
            message="The filters could not be loaded."
            onRetry={() => dispatch(fetchSportConfig(request))}
          />
        );
      case 'venue':
        return (
          <VenueCard item={row.venue} from={from} clickVenue={(venue) => open(venue, 'Sport Listing')} />
        );
      case 'refiltering':
        return <VenueCardShimmer />;
      case 'failed':
        return list.venues.length > 0 ? (
          <LoadFailed message="The next venues could not be loaded." onRetry={loadMore} />
        ) : (
          <LoadFailed
            message={list.failures.sport ?? ''}
            onRetry={() => (isTimed ? load() : filter(list.venue_type))}
          />
        );
      case 'nothing':
        return (
          <Text role="status" ta="center" mt={64} c={Colors.WHITE_2_5} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
            No venues found!
          </Text>
        );
      case 'loading':
        return <VenuesToCome load={loadMore} />;
      case 'end':
        return (
          from && (
            <View animate center mt={24}>
              <View style={{ opacity: 0.6 }}>
                <Picture name="live_to_play" width={228} />
              </View>
            </View>
          )
        );
    }
  };

  const hasFailed = isCutShort || Boolean(list.failures.sport);
  const area = place.location_loading ? 'Loading...' : chosenPlaceName(place);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={from === 'Home' ? 'Host' : area} onPress={() => back()} />
      {isOther ? (
        list.failures.sport ? (
          <LoadFailed message={list.failures.sport} onRetry={load} />
        ) : (
          <VenueListShimmer />
        )
      ) : (
        <RowList
          rows={sportRows({
            ...list,
            ...(from && { ads: [], when: isTimed ? time : 'any' }),
            lacksFilters: Boolean(list.failures.formats),
            hasFailed,
          })}
          keyOf={(row, index) =>
            row.kind === 'venue' ? row.venue._id : row.kind === 'loading' ? `loading${index}` : row.kind
          }
          heightOf={heightOf}
          renderRow={draw}
          refreshControl={
            from && <RefreshControl refreshing={false} onRefresh={loadAll} tintColor={Colors.WHITE_WHITE_1} />
          }
        />
      )}
    </View>
  );
};

const VenueListShimmer = () => (
  <View pt={24} style={{ gap: 28 }}>
    <FormatChipsShimmer />
    <VenueCardShimmer />
  </View>
);

/** Keeps the title clear of the header's fade where it comes first. */
const titleGap = 20;

const heightOf = (row: SportRow) => (row.kind === 'venue' ? venueCardHeight(row.venue) : heights[row.kind]);

const heights: Record<Exclude<SportRow['kind'], 'venue'>, number> = {
  ads: adStripHeight,
  title: sectionTitleHeight + titleGap,
  chips: chipHeight + 32,
  noChips: 200,
  refiltering: nextPageHeight,
  when: headingHeight,
  time: timeFilterHeight,
  nothing: 160,
  failed: 280,
  loading: nextPageHeight,
  end: 300,
};

const styles = { cover: { top: 0, left: 0, right: 0 } } as const;
