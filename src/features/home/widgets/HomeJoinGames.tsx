import type { ListedGame } from '@/domain/records';
import { LumoCard } from '@/features/feed/widgets/LumoCard';
import { go } from '@/platform/navigation';
import { SectionTitle } from '@/ui/SectionTitle';
import { Strip } from '@/ui/Strip';
import { View } from '@/ui/UiKit';

/** Waits for a use. Games to join, for Home. */
export const HomeJoinGames = ({ data }: { data: ListedGame[] }) => {
  if (data.length === 0) return null;
  return (
    <View mt={36}>
      <SectionTitle text="Join a game" onSeeAll={() => go('Lumo')} />
      <Strip
        items={data.slice(0, 6)}
        keyOf={({ _id }) => _id}
        itemWidth={cardWidth}
        renderItem={(game) => <LumoCard look="venue" item={game} width={cardWidth} />}
      />
    </View>
  );
};

const cardWidth = 284;
