import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { SwipeTabs } from '@/ui/SwipeTabs';
import { Colors, View } from '@/ui/UiKit';
import { getCancelledGames, getPastGames, getUpcomingGames } from './requests';
import { GamesTimeline } from './widgets/GamesTimeline';

/** The player's own games: to come, behind them, and those that came to nothing. */
const YourGames = () => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading="Your games" onPress={() => back()} />
    <SwipeTabs wide tabs={tabs} />
  </View>
);

export default YourGames;

const pageSize = 20;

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
  {
    title: 'Past',
    content: (
      <GamesTimeline
        loadPage={getPastGames}
        pageSize={pageSize}
        empty={{
          icon: 'past_games',
          text: 'No completed games ',
          subtext: 'All completed games will start showing up here.',
        }}
      />
    ),
  },
  {
    title: 'Cancelled',
    content: (
      <GamesTimeline
        loadPage={getCancelledGames}
        pageSize={pageSize}
        color="#A65656"
        empty={{
          icon: 'cancelled_games',
          text: 'No cancelled games',
          subtext: 'Games you leave or gets cancelled, will start showing up here.',
        }}
      />
    ),
  },
];
