import type { SportKey, VenueType } from '@/domain/records';
import { courtSizeNamesForSport } from '@/domain/sports';
import { ChoiceStrip } from './ChoiceStrip';

interface CourtSelectorProps {
  /** How many there can be in one booking. */
  most: number;
  number_of_courts: number;
  sport: SportKey;
  category?: VenueType;
  makeChangeCourts: (count: number) => void;
}

export const CourtSelector = ({
  most,
  number_of_courts,
  sport,
  category,
  makeChangeCourts,
}: CourtSelectorProps) => (
  <ChoiceStrip
    small
    title={courtSizeNamesForSport(sport, category)}
    options={Array.from({ length: Math.max(1, most) }, (_, at) => ({
      key: at + 1,
      label: String(at + 1),
      testID: `court_${at + 1}`,
    }))}
    chosen={number_of_courts}
    onPress={makeChangeCourts}
  />
);
