import type { GameFormat, SportKey, VenueType } from '@/domain/records';
import { formatLabel, formatTypeForSport } from '@/domain/sports';
import { ChoiceStrip } from './ChoiceStrip';

interface FormatChooserProps {
  sport: SportKey;
  venueType: VenueType;
  format?: GameFormat;
  setFormat: (format: GameFormat) => void;
}

/** What will be played on the booked court; nothing where there is no choice. */
export const FormatChooser = ({ sport, venueType, format, setFormat }: FormatChooserProps) => {
  const formats = formatTypeForSport(sport, venueType) ?? [];
  if (formats.length === 0) return null;
  return (
    <ChoiceStrip
      title="What will you be playing?"
      options={formats.map((key) => ({ key, label: formatLabel(key, sport, venueType), testID: key }))}
      chosen={format ?? formats[0]}
      onPress={setFormat}
    />
  );
};
