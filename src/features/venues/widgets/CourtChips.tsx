import type { Venue } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { getGreySportImage } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';
import { courtLabels } from '../rules';

type CourtChipsProps = {
  venue: Venue;
  /** The sport's sign comes first. */
  withSport?: boolean;
};

/** What can be booked at a venue, in one line, which scrolls where it is too long. */
export const CourtChips = ({ venue, withSport }: CourtChipsProps) => (
  <View scroll horizontal style={styles.line} cStyle={styles.chips}>
    {withSport && (
      <View style={styles.chip}>
        <Picture
          name={getGreySportImage(venue.type)}
          width={17}
          tint={Colors.WHITE_WHITE_2}
          label={venue.type}
        />
      </View>
    )}
    {courtLabels(venue).map((label) => (
      <Text key={label} style={[styles.chip, styles.text]}>
        {label}
      </Text>
    ))}
  </View>
);

const styles = {
  line: { height: 30, flexGrow: 0 },
  chips: { gap: 8 },
  chip: {
    height: 30,
    paddingHorizontal: 12,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: Colors.SEPERATOR_SEPERATOR,
    justifyContent: 'center',
  },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 13, lineHeight: 28, color: Colors.WHITE_WHITE_2 },
} as const;
