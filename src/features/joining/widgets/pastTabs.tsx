import { getCancelledGames, getPastGames } from '../requests';
import { GamesTimeline } from './GamesTimeline';

const pageSize = 20;

/** The player's games that are over, and those that came to nothing. */
export const pastTabs = (noneCancelled: string, silent = false) => [
  {
    title: 'Past',
    content: (
      <GamesTimeline
        loadPage={getPastGames}
        pageSize={pageSize}
        silent={silent}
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
        silent={silent}
        color="#A65656"
        empty={{ icon: 'cancelled_games', text: 'No cancelled games', subtext: noneCancelled }}
      />
    ),
  },
];
