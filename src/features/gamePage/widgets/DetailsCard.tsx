import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { pricePerHead } from '@/domain/games';
import type { Game, GameReceipt } from '@/domain/records';
import { statusColor, statusIcons, statusText } from '@/domain/status';
import { inCapitals } from '@/domain/text';
import { india } from '@/domain/time';
import { openGameVenue } from '@/features/games/events';
import { FactChip, FactLine, factText, PriceChip } from '@/features/games/widgets/Fact';
import { useAppDispatch } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { getWhite2ImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';

interface DetailsCardProps {
  game: Game;
  receipt?: GameReceipt;
  /** As the records write it. */
  status: string;
}

/** Where and when a game is, what it is, and how it stands. */
export const DetailsCard = ({ game, receipt, status }: DetailsCardProps) => {
  const dispatch = useAppDispatch();
  const { venue, start_time, end_time, sport_name, type, cost_per_head, private_game } = game;
  const { name, area, venue_display_picture } = venue.venue;
  const [start, end] = [india(start_time), india(end_time)];
  const openVenue = () => dispatch(openGameVenue(game, 'Game Info'));
  const word = statusText(status);

  return (
    <LinearGradient colors={['#242529', '#1D1F24']} style={styles.card}>
      <View isEcho onPress={openVenue} testID="venue-picture">
        <CircularImage url={venue_display_picture} size={52} />
      </View>
      <View f={1} style={styles.rows}>
        <Text role="button" testID="venue" numberOfLines={1} onPress={openVenue} style={styles.title}>
          {`${name}, ${area}`}
        </Text>
        <FactLine icon="Date" text={start.format('ddd  •  MMM Do')} />
        <FactLine icon="Time" text={`${start.format('h:mm a')} - ${end.format('h:mm a')}`} />
        <View row style={styles.chips}>
          <FactChip>
            <Picture name={getWhite2ImageBasedOnSport(sport_name)} width={15.5} label={sport_name} />
          </FactChip>
          <FactChip>
            <Text style={factText}>{formatWords(type, sport_name)}</Text>
          </FactChip>
          {cost_per_head ? <PriceChip price={pricePerHead(game, receipt?.added_expense)} /> : null}
        </View>
        <View row style={styles.chips}>
          <FactChip>
            <Text
              testID="game-status"
              style={[factText, { color: statusColor(word) ?? Colors.WHITE_WHITE_2 }]}
            >
              {inCapitals(word)}
            </Text>
            <Picture name={statusIcons(word)} width={14} />
          </FactChip>
          {private_game && (
            <FactChip>
              <Picture name="lock" width={13} />
              <Text style={factText}>Private</Text>
            </FactChip>
          )}
        </View>
      </View>
    </LinearGradient>
  );
};

/** "5 v 5" is football's way to write it, "Doubles" that of the others. */
const formatWords = (type: string, sport: string) =>
  sport === 'football' ? type.toLowerCase() : inCapitals(type);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 14,
    padding: 16,
    borderWidth: 1,
    borderColor: '#2B2E30',
    borderRadius: 12,
  },
  rows: { gap: 12 },
  title: { fontFamily: 'Nexa-Bold', fontSize: 17, lineHeight: 23, color: Colors.WHITE_WHITE_1 },
  chips: { gap: 5, flexWrap: 'wrap' },
});
