import { useEffect, useState } from 'react';
import type { SportFormatOption, Venue } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { back, useParams } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { RowList } from '@/ui/RowList';
import { SectionTitle, sectionTitleHeight } from '@/ui/SectionTitle';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { chosenPlaceName } from '../home/rules';
import { clearVenues, formatChange, getMoreVenues, sportsBasedVenues } from './actions/sportList';
import { getVenueInfo } from './actions/venuePage';
import { sportVenueOpened } from './events';
import { type SportRow, sportRows } from './sportRows';
import { AdStrip, adStripHeight } from './widgets/AdStrip';
import { chipHeight, FormatChips, FormatChipsShimmer } from './widgets/FormatChips';
import { NextPage, nextPageHeight } from './widgets/NextPage';
import { VenueCard, venueCardHeight } from './widgets/VenueCard';
import { VenueCardShimmer } from './widgets/VenueCardShimmer';

/** The venues of one sport around the player, to filter by their courts. */
const SportVenues = () => {
  const { sport } = useParams('VenueList');
  const dispatch = useAppDispatch();
  const place = useAppSelector(({ userReducer }) => userReducer);
  const list = useAppSelector(({ venueReducer }) => venueReducer);
  const [isCutShort, setCutShort] = useState(false);
  const request = { sport, latLong: place.location, limit: 10 };

  const load = () => {
    dispatch(sportsBasedVenues(request));
  };
  useEffect(() => {
    load();
    return () => {
      dispatch(clearVenues());
    };
  }, []);

  const filter = (venue_type: SportFormatOption['key'][]) => {
    setCutShort(false);
    dispatch(formatChange({ ...request, limit: 20, venue_type }));
  };

  const pick = (picked: SportFormatOption['key'][]) => {
    filter(picked);
    if (picked.length > list.venue_type.length)
      dispatch(storeMixPanelEvent('Sport Filter', { Sport: sport, Filter: picked.join() }));
  };

  const loadMore = async () => {
    setCutShort(false);
    const page = await dispatch(getMoreVenues(request));
    if (page && !page.ok) setCutShort(true);
  };

  const open = (venue: Venue, from: 'Sport Listing' | 'Sport Ad Card') => {
    dispatch(getVenueInfo(venue));
    dispatch(sportVenueOpened(venue, from));
  };

  const draw = (row: SportRow) => {
    switch (row.kind) {
      case 'ads':
        return <AdStrip ads={row.ads} onPress={(venue) => open(venue, 'Sport Ad Card')} />;
      case 'title':
        return <SectionTitle text={`${capitalizeFirstLetter(sport)} Venues`} />;
      case 'chips':
        return list.format_change_loading ? (
          <FormatChipsShimmer />
        ) : (
          <FormatChips formats={list.format} picked={list.venue_type} onChange={pick} />
        );
      case 'venue':
        return <VenueCard item={row.venue} clickVenue={(venue) => open(venue, 'Sport Listing')} />;
      case 'refiltering':
        return <VenueCardShimmer />;
      case 'failed':
        return list.venues.length > 0 ? (
          <LoadFailed message="The next venues could not be loaded." onRetry={loadMore} />
        ) : (
          <LoadFailed message={list.failures.sport ?? ''} onRetry={() => filter(list.venue_type)} />
        );
      case 'nothing':
        return (
          <Text ta="center" mt={64} c={Colors.WHITE_2_5} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
            No venues found!
          </Text>
        );
      case 'loading':
        return <NextPage load={loadMore} />;
      case 'end':
        return null;
    }
  };

  const isOther = list.sport_selected !== sport;
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={chosenPlaceName(place)} onPress={() => back()} />
      {isOther ? (
        list.failures.sport ? (
          <LoadFailed message={list.failures.sport} onRetry={load} />
        ) : (
          <SportShimmer />
        )
      ) : (
        <RowList
          rows={sportRows({ ...list, hasFailed: isCutShort || Boolean(list.failures.sport) })}
          keyOf={(row, index) =>
            row.kind === 'venue' ? row.venue._id : row.kind === 'loading' ? `loading${index}` : row.kind
          }
          heightOf={heightOf}
          renderRow={draw}
        />
      )}
    </View>
  );
};

export default SportVenues;

const SportShimmer = () => (
  <View pt={24} style={{ gap: 28 }}>
    <FormatChipsShimmer />
    <VenueCardShimmer />
  </View>
);

const heightOf = (row: SportRow) => (row.kind === 'venue' ? venueCardHeight(row.venue) : heights[row.kind]);

const heights: Record<Exclude<SportRow['kind'], 'venue'>, number> = {
  ads: adStripHeight,
  title: sectionTitleHeight,
  chips: chipHeight + 32,
  refiltering: nextPageHeight,
  nothing: 160,
  failed: 280,
  loading: nextPageHeight,
  end: 60,
};
