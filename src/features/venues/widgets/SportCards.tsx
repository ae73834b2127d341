import type { SportKey } from '@/domain/records';
import { Strip } from '@/ui/Strip';
import { SportCard, sportCardWidth } from './SportCard';

type SportCardsProps = {
  sports: SportKey[];
  onPress: (sport: SportKey) => void;
};

/** The sports that are played in the player's city. */
export const SportCards = ({ sports, onPress }: SportCardsProps) => (
  <Strip
    items={sports}
    keyOf={(sport) => sport}
    itemWidth={sportCardWidth}
    renderItem={(sport) => <SportCard sport={sport} onPress={onPress} testID={`explore-${sport}`} />}
  />
);
