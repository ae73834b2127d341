import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { RefreshControl } from 'react-native';
import { shallowEqual } from 'react-redux';
import { customCleverTapEvent } from '@/platform/analytics';
import { go, push } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useDeviceWidth } from '@/ui/Device';
import { RowList } from '@/ui/RowList';
import { SearchBar } from '@/ui/SearchBar';
import { Strip } from '@/ui/Strip';
import { View } from '@/ui/UiKit';
import { invitesSeen } from '../actions';
import { type FeedRow, feedRows } from '../feedRows';
import { ActionCards, actionCardHeight } from './ActionCards';
import { DiscoverTiles, discoverHeight } from './DiscoverTiles';
import { GameDropCards, gameDropCardHeight } from './GameDropCards';
import { gameCardHeight, LumoCard, useWideCardWidth } from './LumoCard';
import { NoGames, noGamesHeight } from './NoGames';
import { SectionHead, sectionHeadHeight } from './SectionHead';
import { SportGames } from './SportGames';
import { ToFollowList, toFollowHeight } from './ToFollowList';
import { MVPList, UpcomingGameList, upcomingHeight } from './UpcomingGameList';

/** What the Games tab holds for the player. */
export const FeedView = ({ onRefresh }: { onRefresh: () => void }) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const deviceWidth = useDeviceWidth();
  // Open games lie in the same slice, and change while this tab lies below their pages.
  const feed = useAppSelector(
    ({ gameReducer: { bill, upcoming_game, to_follow, invites, game_collection, gamesData } }) => ({
      bill,
      upcoming_game,
      to_follow,
      invites,
      game_collection,
      games: gamesData,
    }),
    shallowEqual,
  );
  const fav_sports = useAppSelector(({ loginReducer }) => loginReducer.user.fav_sports);

  useEffect(() => {
    if (isFocused && feed.invites.length > 0) dispatch(invitesSeen(feed.invites));
  }, [feed.invites]);

  return (
    <RowList
      testID="games"
      fadesIn
      rows={feedRows({ ...feed, fav_sports })}
      keyOf={(row) => (row.kind === 'sport' ? row.sport : row.kind)}
      heightOf={(row) => gapOf(row) + contentHeightOf(row, deviceWidth)}
      renderRow={(row) => (
        <View pt={gapOf(row)}>
          <FeedRowView row={row} />
        </View>
      )}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} tintColor="#fff" />}
    />
  );
};

const FeedRowView = ({ row }: { row: FeedRow }) => {
  const dispatch = useAppDispatch();
  const cardWidth = useWideCardWidth();

  const openSearch = () => {
    go('Search');
    dispatch(storeMixPanelEvent('Explore search'));
    customCleverTapEvent('Search', { From: 'Games Tab' });
  };

  switch (row.kind) {
    case 'search':
      return (
        <View mh={16}>
          <SearchBar setFocus={openSearch} testID="explore-search-box" />
        </View>
      );
    case 'actions':
      return <ActionCards actions={row.actions} />;
    case 'drops':
      return (
        <>
          {row.isTitled && <SectionHead text="Explore" icon="star-white1" />}
          <GameDropCards data={row.collections} />
        </>
      );
    case 'mvp':
      return <MVPList games={row.games} />;
    case 'upcoming':
      return <UpcomingGameList games={row.games} />;
    case 'invites':
      return (
        <>
          <SectionHead text="Your Invites" onSeeAll={() => push('LumoInviteS')} />
          <Strip
            items={row.invited}
            keyOf={({ game }) => game._id}
            itemWidth={cardWidth}
            renderItem={({ game, inviting }) => (
              <LumoCard look="invites" item={game} inviting={inviting} width={cardWidth} />
            )}
          />
        </>
      );
    case 'sport':
      return <SportGames sport={row.sport} games={row.games} />;
    case 'empty':
      return <NoGames />;
    case 'discover':
      return <DiscoverTiles />;
    case 'to_follow':
      return <ToFollowList data={row.players} hasTopBorder />;
    case 'end':
      return null;
  }
};

/** Between a row and the one above. */
const gapOf = (row: FeedRow): number => {
  if (row.kind === 'drops') return row.isTitled ? 48 : 0;
  return gaps[row.kind];
};

const gaps: Record<Exclude<FeedRow['kind'], 'drops'>, number> = {
  search: 20,
  mvp: 0,
  actions: 0,
  upcoming: 48,
  invites: 56,
  sport: 56,
  empty: 56,
  discover: 56,
  to_follow: 32,
  end: 0,
};

const contentHeightOf = (row: FeedRow, deviceWidth: number): number => {
  switch (row.kind) {
    case 'search':
      return 46 + 28;
    case 'actions':
      return actionCardHeight;
    case 'drops':
      return (row.isTitled ? sectionHeadHeight : 0) + gameDropCardHeight(row.collections.length, deviceWidth);
    case 'mvp':
      return sectionHeadHeight + upcomingHeight(row.games) + 28;
    case 'upcoming':
      return sectionHeadHeight + upcomingHeight(row.games);
    case 'invites':
    case 'sport':
      return sectionHeadHeight + gameCardHeight;
    case 'empty':
      return noGamesHeight;
    case 'discover':
      return discoverHeight;
    case 'to_follow':
      return toFollowHeight;
    case 'end':
      // The last row ends above the tab bar.
      return 200;
  }
};
