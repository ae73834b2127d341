/*
 * Shows the player's games in swipeable tabs: the upcoming ones, loaded page by page through
 * getUpcomingGames, followed by the tabs that pastTabs builds.
 */
import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { SwipeTabs } from '@/ui/SwipeTabs';
import { Colors, View } from '@/ui/UiKit';
import { getUpcomingGames } from './requests';
import { GamesTimeline } from './widgets/GamesTimeline';
import { pastTabs } from './widgets/pastTabs';

/** The player's own games: to come, behind them, and those that came to nothing. */
const YourGames = () => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading="Your games" onPress={() => back()} />
    <SwipeTabs wide tabs={tabs} />
  </View>
);

export default YourGames;

/**
 * Built once when the module loads, so each render hands SwipeTabs the same array and elements. It
 * may stand below the component because that reads it only when rendered.
 */
const tabs = [
  {
    title: 'Upcoming',
    content: (
      <GamesTimeline
        loadPage={getUpcomingGames}
        empty={{
          icon: 'upcoming_games',
          text: 'No games scheduled',
          subtext: 'Your upcoming games will start showing up here.',
        }}
      />
    ),
  },
  ...pastTabs('Games you leave or gets cancelled, will start showing up here.'),
];
