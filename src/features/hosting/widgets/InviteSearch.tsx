import { type ReactElement, useState } from 'react';
import { isHost } from '@/domain/games';
import type { Club, ShareablePlayer, ShareSearchResult } from '@/domain/records';
import { back } from '@/platform/navigation';
import { fetchSentInvites, userShareSearch } from '@/store/actions/sharing';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { useGameNews } from '@/store/useGameNews';
import { useOwnGame } from '@/store/useOwnGame';
import { keyboardDismissMode } from '@/ui/keyboard';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchHeader } from '@/ui/SearchHeader';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { SwipeTabs } from '@/ui/SwipeTabs';
import { Colors, List, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useTermSearch } from '@/ui/useTermSearch';
import { isOffered } from '../inviteRules';
import { GameInviteRow } from './GameInviteRow';
import { InviteHint } from './InviteHint';

interface InviteSearchProps {
  gameId: string;
  /** What is offered until something is searched for, and how it stands with it. */
  atFirst?: Pick<ReturnType<typeof useTermSearch<ShareSearchResult>>, 'found' | 'failure' | 'retry'>;
  /** Stand in empty tabs, in place of hints how to search. */
  emptyTabs?: Record<keyof ShareSearchResult, ReactElement>;
}

/** Finds players and clubs by name, to invite them to a game. */
export const InviteSearch = ({ gameId, atFirst, emptyTabs }: InviteSearchProps) => {
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useState('');
  const userId = useUserId();
  const { game, failure, load } = useOwnGame(gameId);
  const news = useGameNews(gameId);
  useLoad(() => dispatch(fetchSentInvites(gameId)), [gameId], [news]);
  const search = useTermSearch((searchTerm) => userShareSearch({ searchTerm }), typed);
  const offered = typed === '' ? atFirst : undefined;
  const shown = offered ?? search;
  const isAwaited = offered ? !offered.found : search.isSearching && typed.trim().length > 2;

  const list = (tab: keyof ShareSearchResult, hints: Hints) => {
    const items: (ShareablePlayer | Club)[] = shown.found?.[tab] ?? [];
    if (failure) return <LoadFailed message={failure} onRetry={load} />;
    if (shown.failure) return <LoadFailed message={shown.failure} onRetry={shown.retry} />;
    if (!game || isAwaited)
      return (
        <View ph={16} pt={32}>
          <SearchShimmer />
        </View>
      );
    return (
      <List
        data={items.filter((item) => isOffered(item, game, userId)).slice(0, 22)}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <GameInviteRow gameId={gameId} item={item} />}
        separatorComponent={Gap}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={keyboardDismissMode}
        emptyComponent={emptyTabs?.[tab] ?? hintFor(typed, hints)}
        ccStyle={styles.list}
      />
    );
  };

  const isClosedToClubs = game?.private_game && !isHost(game, userId);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <SearchHeader backAction={() => back()} search={typed} onChangeText={setTyped} />
      <SwipeTabs
        wide
        tabs={[
          { title: 'All', content: list('data', { start: 'Search for Lumoies and clubs' }) },
          {
            title: 'Clubs',
            content: isClosedToClubs ? (
              <InviteHint text="Private games cannot be shared to clubs by other players." />
            ) : (
              list('clubs', { short: 'Search for clubs' })
            ),
          },
          { title: 'Lumoies', content: list('users', { start: 'Search for lumoies' }) },
        ]}
      />
    </View>
  );
};

const Gap = () => <View h={28} />;

interface Hints {
  /** Before anything is typed. */
  start?: string;
  /** For one or two characters, which find little. */
  short?: string;
}

const hintFor = (typed: string, { start, short }: Hints) => {
  if (typed.length > 2)
    return <InviteHint title="Uh-oh!" text={`No results for "${typed}". Please try something else.`} />;
  return <InviteHint text={typed === '' ? start : short} />;
};

const styles = { list: { paddingTop: 32, paddingBottom: 150 } };
