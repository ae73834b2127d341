/*
 * Shows one whole list of games grouped by day, and the route's name decides which. Routes with a
 * `load` fetch page by page through `usePages`; the invites have none and are read from the store,
 * which is refreshed when the page comes into view. Either way `dayRows` turns the games into
 * rows, and a last row may be added that loads the next page or offers a retry.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import type { LatLong, ListedGame, SportKey, VenuePlace } from '@/domain/records';
import { dayKey } from '@/domain/time';
import { hostonVenueGames } from '@/features/venues/requests';
import { back } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { EmptyComponent } from '@/ui/EmptyComponent';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { NextPage } from '@/ui/NextPage';
import { RowList } from '@/ui/RowList';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, View } from '@/ui/UiKit';
import { useLoadInView } from '@/ui/useLoad';
import { useAsOfNow } from '@/ui/useNow';
import { usePages } from '@/ui/usePages';
import { getGamesFeed } from './actions';
import { type DayRow, dayRows } from './dayRows';
import { getPublicGames } from './requests';
import { invitedGames, sportTitle } from './rules';
import { DayOfGames, dayOfGamesHeight } from './widgets/DayOfGames';
import { GameShimmer } from './widgets/FeedShimmer';

/**
 * The route's params joined with the player's place. An empty array stands for a place that isn't
 * known.
 */
interface Asked {
  sport?: SportKey;
  venue_id?: string;
  loc: LatLong | [];
}

/**
 * What differs between the routes; the page itself handles the rest alike.
 */
interface List {
  heading: (asked: Asked, venue?: Pick<VenuePlace, 'name' | 'area'>) => string;
  /** Without it the list holds the games that the player is invited to. */
  load?: (asked: Asked, skip: number) => Promise<Answer<ListedGame[]>>;
}

/**
 * Used both as the limit of each request and as the page size given to `usePages`. The two have to
 * agree, or the hook would judge a full page by the wrong number.
 */
const pageSize = 50;

/** By route. */
const lists: Record<string, List> = {
  LumoGames: {
    // The default sport is repeated in `load`, so heading and games agree when the link names no
    // sport.
    heading: ({ sport = 'football' }) => sportTitle(sport),
    load: ({ sport = 'football', loc }, skip) => getPublicGames({ sport, loc, skip, limit: pageSize }),
  },
  SeeAllGames: {
    // Reads just "Games" until a venue is known.
    heading: (_, venue) => (venue ? `Games at ${venue.name}, ${venue.area}` : 'Games'),
    load: ({ venue_id = '' }, skip) => hostonVenueGames(venue_id, pageSize, skip),
  },
  LumoInviteS: { heading: () => 'Your Invites' },
};

/**
 * `more` and `failed` are the two forms of the last row; a list has at most one of them.
 */
type Row = DayRow | { kind: 'more' | 'failed' };

/** The whole of a list that the Games tab or a venue's page shows the beginning of, day by day. */
const GamesByDay = () => {
  const { name, params } = useRoute();
  const dispatch = useAppDispatch();
  const today = useAsOfNow(dayKey);
  const loc = useAppSelector(({ userReducer }) => userReducer.location);
  // The store's place is spread last, so it replaces any `loc` among the params.
  const asked: Asked = { ...params, loc };
  // A route that shows this page needs an entry in `lists`: without one, taking `heading` and
  // `load` apart would throw.
  const { heading, load } = lists[name];
  // The invites pass no loader at all, rather than one that answers with nothing.
  const list = usePages(load && ((skip) => load(asked, skip)), pageSize);
  // A link may open it before anybody knows where the player is.
  useEffect(list.reload, [String(loc)]);
  // What the Games tab has left of them shows meanwhile.
  useLoadInView(() => (load ? undefined : dispatch(getGamesFeed(['invites']))));
  const invites = useAppSelector(({ gameReducer }) => gameReducer.invites);
  // The invites always give an array, perhaps an empty one, so the shimmer below can only appear
  // for lists with a `load`.
  const games = load ? list.entries : invitedGames(invites).map(({ game }) => game);
  const venue = useAppSelector(({ venueReducer }) => venueReducer.pages[asked.venue_id ?? '']?.venue);

  const content = () => {
    // A failure fills the page only while there are no games. When a later page fails, the days
    // already loaded stay and the last row says so.
    if (!games)
      return list.failure ? (
        <LoadFailed message={list.failure} onRetry={list.load} />
      ) : (
        <View animate f={1} pt={32} testID="games-loading" style={{ gap: 28, overflow: 'hidden' }}>
          {[0, 1].map((day) => (
            <View key={day} style={{ gap: 25 }}>
              <ShimmerBlock w={200} h={27} ml={16} />
              <GameShimmer height={168} />
            </View>
          ))}
        </View>
      );
    if (games.length === 0) return <EmptyComponent icon="invalid_game" text="No games found!" />;
    const rows: Row[] = dayRows(games, today, !load);
    // While a failure stands, the retry takes the place of the row that would ask for the next
    // page.
    if (list.hasMore) rows.push({ kind: list.failure ? 'failed' : 'more' });
    return (
      <RowList
        testID="games-by-day"
        fadesIn
        rows={rows}
        heightOf={heightOf}
        // Each answer brings a row of its own, which asks for the next page.
        keyOf={(row) => (row.kind === 'day' ? row.key : `${row.kind} ${list.version}`)}
        renderRow={(row) => {
          if (row.kind === 'day') return <DayOfGames day={row} />;
          if (row.kind === 'more') return <NextPage load={list.load} />;
          return <LoadFailed message="The next games could not be loaded." onRetry={list.load} />;
        }}
      />
    );
  };

  // The venue's name comes from its stored page if there is one, else from the first game in the
  // list.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent
        heading={heading(asked, venue?.venue ?? games?.[0]?.venue.venue)}
        onPress={() => back()}
      />
      {content()}
    </View>
  );
};

export default GamesByDay;

/**
 * The height of a day depends on its content, while either kind of last row counts as 220. A
 * change to how a day is drawn has to be matched in `dayOfGamesHeight`.
 */
const heightOf = (row: Row): number => (row.kind === 'day' ? dayOfGamesHeight(row) : 220);
