import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { getDates } from '@/domain/days';
import type { AnyGame } from '@/domain/records';
import { takenSpots } from '@/domain/spots';
import { statusColor, statusIcons, statusText } from '@/domain/status';
import { capitalizeFirstLetter } from '@/domain/text';
import { india } from '@/domain/time';
import { openGameVenue } from '@/features/games/events';
import { FactChip, FactLine, factText, PriceChip } from '@/features/games/widgets/Fact';
import { shownPrice } from '@/features/joining/rules';
import { FillBar } from '@/features/joining/widgets/FillBar';
import { useAppDispatch } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { DashedLine } from '@/ui/DashedLine';
import { Picture } from '@/ui/Picture';
import { getNewBlueImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';

interface GameCardProps {
  game: AnyGame;
  /** For all above the venue, which is a way of its own. */
  onPress: () => void;
}

/** Waits for a use. A game with its court and the way to its venue, for where its card stands alone. */
export const GameCard = ({ game, onPress }: GameCardProps) => {
  const dispatch = useAppDispatch();
  const { name, image, sport_name, start_time, end_time, venue, booking_status, courts } = game;
  const [start, end] = [india(start_time), india(end_time)];
  const day = useAsOfNow((now) => getDates(start_time, now));
  const format = capitalizeFirstLetter(game.type);
  const court = { ac: 'AC', nonac: 'Non AC' }[game.venue_type as string] ?? format;
  const isBooked = statusText(booking_status) === 'booked';

  return (
    <LinearGradient colors={['#242529', '#1D1F24']} style={styles.card}>
      <View onPress={onPress} ao={0.9} testID={`game ${name}`} style={{ gap: 10 }}>
        <View row ai="center" mb={6} style={{ gap: 14 }}>
          <CircularImage url={image || venue.venue.venue_display_picture} size={54} />
          <View f={1} style={{ gap: 4 }}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <FactLine
              icon={getNewBlueImageBasedOnSport(sport_name)}
              text={`${capitalizeFirstLetter(sport_name)}  •  ${format}`}
            />
          </View>
        </View>
        <FactLine icon="Date" text={`${day}, ${start.format('MMM Do')}`} />
        <FactLine icon="Time" text={`${start.format('h:mm a')} - ${end.format('h:mm a')}`} />
        <View row ai="center" style={{ gap: 8 }}>
          <Picture name="People" width={16} />
          <FillBar taken={takenSpots(game)} limit={game.limit} />
        </View>
      </View>
      <DashedLine />
      <View onPress={() => dispatch(openGameVenue(game, 'Game Profile'))} hitSlop={10} testID="venue">
        <FactLine icon="location_grey" text={`${venue.venue.name}, ${venue.venue.area}`} />
      </View>
      <View row style={styles.chips}>
        <FactChip>
          <Text style={factText}>{`${court}  •  ${courts} Court${courts === 1 ? '' : 's'}`}</Text>
        </FactChip>
        <FactChip>
          <Text style={[factText, { color: statusColor(booking_status) }]}>
            {isBooked ? 'Booked' : 'Booking Pending'}
          </Text>
          <Picture name={statusIcons(booking_status)} width={14} />
        </FactChip>
        <PriceChip price={shownPrice(game)} />
      </View>
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  card: { padding: 16, borderWidth: 1, borderColor: '#2B2E30', borderRadius: 14 },
  name: { fontFamily: 'Nexa-Bold', fontSize: 18, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  chips: { marginTop: 14, gap: 8, flexWrap: 'wrap' },
});
