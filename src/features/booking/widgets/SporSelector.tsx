import type { SportKey, VenueType } from '@/domain/records';
import { setKeyForSport, sizeNamesForSport } from '@/domain/sports';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { ChoiceStrip } from './ChoiceStrip';

interface SporSelectorProps {
  sport: SportKey;
  /** What can be booked. */
  types: VenueType[];
  category: VenueType;
  onPress: (category: VenueType) => void;
  loading?: boolean;
}

/** The kind of court or pitch. */
export const SporSelector = ({ sport, types, category, onPress, loading }: SporSelectorProps) => (
  <ChoiceStrip
    small
    title={sizeNamesForSport(sport)}
    options={types.map((key) => ({ key, label: setKeyForSport(key) }))}
    chosen={category}
    onPress={onPress}
    placeholder={loading && <ShimmerBlock ml={16} w={96} h={38} br={19} />}
  />
);
