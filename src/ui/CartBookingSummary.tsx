import { StyleSheet } from 'react-native';
import type { BookingSlotRow, GameVenue, Venue } from '@/domain/records';
import { formatLabel, isRacketSport, sportWiseTypeNames, venueTypeName } from '@/domain/sports';
import { indianClock } from '@/domain/time';
import { CircularImage } from './CircularImage';
import { Device } from './Device';
import { Picture } from './Picture';
import { getWhite2ImageBasedOnSport } from './sportPictures';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

type Court = Pick<BookingSlotRow, 'sport_name' | 'venue_type' | 'courts'>;

interface CartBookingSummaryProps {
  booking_data: Pick<BookingSlotRow, 'booking_date'> & Partial<Court>;
  venue?: { venue: Pick<(Venue | GameVenue)['venue'], 'name' | 'area' | 'venue_display_picture'> };
  /** "06:00 pm - 07:00 pm". */
  timeSelected: string;
  /** The game's. */
  name?: string;
  /** What is played in the game, such as "doubles", in place of the kind of court. */
  format?: string;
  /** Of its spots so many are taken: "8/10". */
  players?: string;
  onPress?: () => void;
}

/** What is booked or joined: where, when and on what. */
export const CartBookingSummary = ({
  booking_data,
  venue,
  timeSelected,
  name,
  format,
  players,
  onPress,
}: CartBookingSummaryProps) => {
  const { booking_date, sport_name, venue_type, courts = 1 } = booking_data;
  const place = venue && `${venue.venue.name}, ${venue.venue.area}`;
  const court =
    sport_name &&
    venue_type &&
    (format ? formatLabel(format, sport_name, venue_type) : courtText({ sport_name, venue_type }));
  const hasCount = courts > 1 || format || (sport_name && isRacketSport(sport_name));
  const count = hasCount && sport_name && venue_type && `${courts} ${unitOf(sport_name, venue_type, courts)}`;
  return (
    <View row mt={8} testID={name} onPress={onPress} style={styles.card}>
      <CircularImage url={venue?.venue.venue_display_picture} size={44} defaultImage="" />
      <View f={1} ml={12}>
        <Text numberOfLines={1} style={styles.name}>
          {name ?? place}
        </Text>
        <View row ai="center" mt={4} style={styles.line}>
          <Text style={styles.time}>{indianClock(booking_date).format('MMM D')}</Text>
          {/* On a narrow phone the time may come below. */}
          {Device.width >= 360 && <Dot />}
          <Text style={styles.time}>{timeSelected}</Text>
        </View>
        {name && place ? (
          <Text numberOfLines={1} mt={4} style={styles.time}>
            {place}
          </Text>
        ) : null}
        {sport_name && (
          <View row ai="center" mt={12} style={styles.line}>
            <View center style={styles.chip}>
              <Picture name={getWhite2ImageBasedOnSport(sport_name)} width={16} label={sport_name} />
            </View>
            {court ? (
              <View center style={styles.chip}>
                <Text style={styles.chipText}>{court}</Text>
              </View>
            ) : null}
            {players ? (
              <View row center style={[styles.chip, styles.players]}>
                <Picture name="People" width={16} />
                <Text says={`${players.replace('/', ' of ')} players`} style={styles.chipText}>
                  {players}
                </Text>
              </View>
            ) : null}
            {count ? (
              <View row ai="center" style={styles.line}>
                {court ? <Dot /> : null}
                <Text style={styles.count}>{count}</Text>
              </View>
            ) : null}
          </View>
        )}
      </View>
    </View>
  );
};

const Dot = () => <View w={4} h={4} br={2} bg={Colors.WHITE_WHITE_3} />;

/** "5 v 5 Pitch"; nothing where all courts are of one kind. */
const courtText = ({ sport_name, venue_type }: Omit<Court, 'courts'>): string => {
  if (isRacketSport(sport_name) || venue_type === 'net') return '';
  const word = sportWiseTypeNames(sport_name, venue_type);
  return sport_name === 'swimming' ? word : `${venueTypeName(venue_type)} ${word}`.trim();
};

const unitOf = (sport: string, venueType: string, courts: number) => {
  const isOne = courts === 1;
  if (sport === 'football' || venueType === 'ground') return isOne ? 'Pitch' : 'Pitches';
  if (venueType === 'net') return isOne ? 'Net' : 'Nets';
  if (sport === 'swimming') return isOne ? 'Spot' : 'Spots';
  return isOne ? 'Court' : 'Courts';
};

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16, backgroundColor: Colors.BLACK_CARD_BLACK },
  line: { flexWrap: 'wrap', gap: 8 },
  name: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  time: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
  chip: { height: 28, paddingHorizontal: 12, borderRadius: 14, backgroundColor: '#272A2E' },
  players: { gap: 6 },
  chipText: { fontFamily: 'Nexa-TextRegular', fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_1 },
  count: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20, color: Colors.BLUE_BLUE_1 },
});
