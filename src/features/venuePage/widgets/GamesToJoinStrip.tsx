import type { ListedGame } from '@/domain/records';
import { LumoCard } from '@/features/feed/widgets/LumoCard';
import { push } from '@/platform/navigation';
import { useDeviceWidth } from '@/ui/Device';
import { PageSection } from '@/ui/PageSection';
import { Strip } from '@/ui/Strip';

interface GamesToJoinStripProps {
  games: ListedGame[];
  venueId: string;
}

const most = 6;

/** The section "Games to join": the first public ones at the venue, and the way to all of them. */
export const GamesToJoinStrip = ({ games, venueId }: GamesToJoinStripProps) => {
  // The next card peeks in, but the times need their room.
  const width = Math.max(258, useDeviceWidth() - 102);
  if (games.length === 0) return null;
  const seeAll = () => push('SeeAllGames', { type: 'venue', venue_id: venueId });
  return (
    <PageSection heading="Games to join" onSeeAll={games.length > 2 ? seeAll : undefined} wide>
      <Strip
        items={games.slice(0, most)}
        keyOf={({ _id }) => _id}
        itemWidth={width}
        renderItem={(game) => <LumoCard look="venue" item={game} width={width} />}
      />
    </PageSection>
  );
};
