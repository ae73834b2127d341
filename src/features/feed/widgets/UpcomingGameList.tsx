/*
 * Puts a section heading over a strip of game cards, once for upcoming games and once for games
 * still waiting for an MVP. Both lists hand their games to the same inner component, which works
 * out one card width from the device and gives it to the strip and to the cards alike, so that the
 * two agree.
 */
import type { ListedGame } from '@/domain/records';
import { push } from '@/platform/navigation';
import { useDeviceWidth } from '@/ui/Device';
import { Strip } from '@/ui/Strip';
import { SectionHead } from './SectionHead';
import { UpcomingGameCard, upcomingCardHeight } from './UpcomingGameCard';

/** The player's next games. */
export const UpcomingGameList = ({ games }: { games: ListedGame[] }) => (
  <>
    <SectionHead text="Your Games" icon="Upcoming" onSeeAll={() => push('YourGames')} />
    <Cards games={games} />
  </>
);

/** The games behind the player whose best player isn't found yet. */
export const MVPList = ({ games }: { games: ListedGame[] }) => (
  <>
    <SectionHead text="Pick an MVP" icon="mvp_award_icon" />
    <Cards games={games} />
  </>
);

const Cards = ({ games }: { games: ListedGame[] }) => {
  const deviceWidth = useDeviceWidth();
  const whole = deviceWidth - 32;
  // A lone game fills the row; several are narrower where there is room. At 390 wide, one game
  // gets 358 and several get 318. At 320, several get 288, since the floor of 290 may not exceed
  // the row.
  const width = games.length === 1 ? whole : Math.min(whole, Math.max(290, deviceWidth - 72));
  return (
    <Strip
      items={games}
      keyOf={({ _id }) => _id}
      itemWidth={width}
      renderItem={(game) => <UpcomingGameCard item={game} width={width} />}
    />
  );
};

/** As high as the highest card. */
export const upcomingHeight = (games: ListedGame[]) => Math.max(...games.map(upcomingCardHeight));
