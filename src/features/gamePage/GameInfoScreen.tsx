/*
 * Shows a game to those in it as two swipeable tabs, the game's details and its chat, under a
 * shared header. The channel from the route is the key to everything: it loads the game through
 * the page hook, feeds the chat, and supplies a name and picture until the game has arrived. Until
 * then the first tab shows a placeholder, or the failure with a way to retry. A cover lies over
 * the page while a request for this very game is running.
 */
import { useState } from 'react';
import { takenSpots } from '@/domain/spots';
import { turnAway } from '@/doors/game';
import { GroupChat } from '@/features/chat/widgets/GroupChat';
import { GameInfoHeader } from '@/features/games/widgets/GameInfoHeader';
import { back, useBackToFirst, useParams } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { SwipeTabs } from '@/ui/SwipeTabs';
import { Toasts } from '@/ui/Toasts';
import { Colors, View } from '@/ui/UiKit';
import { useGamePage } from './useGamePage';
import { GameInfoTab } from './widgets/GameInfoTab';
import { GroupchatLoading } from './widgets/GroupchatLoading';

/** The page of a game for those who are in it: all about it, and its chat. */
const GameInfoScreen = () => {
  // Tabs count from 0, so without a given tab the page opens on the chat.
  const { channel, tab = 1, from, prev_page } = useParams('GameInfoScreen').params;
  const page = useGamePage(channel);
  // Follows the swipes, so that the chat knows whether it is the tab in view; the route's tab only
  // gives the start.
  const [shown, setShown] = useState<number>(tab);
  const { game, split, failure, isLoading, load } = page;
  // Compares ids, so a request that runs for another game does not cover this page. Before the
  // game is loaded there is no id to compare.
  const isBusy = useAppSelector(
    ({ gameReducer: { game_info_page_loading, leave_game_loading } }) =>
      game !== undefined && [game_info_page_loading, leave_game_loading].includes(game._id),
  );

  useBackToFirst(from === 'pay_to_join');

  // With 4 players splitting, the header gets a count of 4 and a total of 0. With 0 or no split it
  // falls back to the spots taken and the limit, such as 7 and 10.
  const sharing = split?.final_number_of_players_splitting ?? 0;
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <GameInfoHeader
        header={game?.name ?? channel.game?.name ?? ''}
        image={game?.image ?? channel.game?.image ?? ''}
        count={sharing || (game ? takenSpots(game) : 0)}
        total={sharing ? 0 : (game?.limit ?? 0)}
        handleBackAction={() => back()}
        bg={isBusy}
      />
      <SwipeTabs
        wide
        page={tab}
        onChange={setShown}
        tabs={[
          {
            title: 'Game info',
            content: game ? (
              <GameInfoTab
                {...page}
                game={game}
                reloadsFeed={prev_page === 'lumo' || from === 'pay_to_join'}
              />
            ) : failure ? (
              <LoadFailed message={failure} onRetry={load} loading={isLoading} />
            ) : (
              <GroupchatLoading />
            ),
          },
          {
            title: 'Messages',
            // The page itself hears what happens to the game.
            content: (
              <GroupChat
                channelId={channel._id}
                isShown={shown === 1}
                onRemoved={() => turnAway(channel._id)}
              />
            ),
          },
        ]}
      />
      <Toasts />
      {isBusy && <LoadingCover />}
    </View>
  );
};

export default GameInfoScreen;
