import type { ListedGame, SportKey } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { customCleverTapEvent } from '@/platform/analytics';
import { push } from '@/platform/navigation';
import { Strip } from '@/ui/Strip';
import { lumoSportIcons } from '@/ui/sportPictures';
import { sportTitle } from '../rules';
import { LumoCard } from './LumoCard';
import { SectionHead } from './SectionHead';

interface SportGamesProps {
  sport: SportKey;
  games: ListedGame[];
}

/** The next public games of a sport, and the way to all of them. */
export const SportGames = ({ sport, games }: SportGamesProps) => {
  const seeAll = () => {
    push('LumoGames', { sport });
    customCleverTapEvent(`Games - ${capitalizeFirstLetter(sport)} See All`);
  };
  return (
    <>
      <SectionHead text={sportTitle(sport)} icon={lumoSportIcons(sport)} onSeeAll={seeAll} />
      <Strip
        items={games}
        keyOf={({ _id }) => _id}
        itemWidth={width}
        renderItem={(game) => <LumoCard look="tab" item={game} width={width} />}
      />
    </>
  );
};

const width = 256;
