import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { pricePerHead } from '@/domain/games';
import type { Game, GameReceipt } from '@/domain/records';
import { statusColor, statusIcons, statusText } from '@/domain/status';
import { capitalizeFirstLetter } from '@/domain/text';
import { india } from '@/domain/time';
import { useAppDispatch } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { getWhite2ImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';
import { openGameVenue } from '../events';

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
      <View onPress={openVenue} testID="venue-picture">
        <CircularImage url={venue_display_picture} size={52} />
      </View>
      <View f={1} style={styles.rows}>
        <Text role="button" testID="venue" numberOfLines={1} onPress={openVenue} style={styles.title}>
          {`${name}, ${area}`}
        </Text>
        <Line icon="Date" text={start.format('ddd  •  MMM Do')} />
        <Line icon="Time" text={`${start.format('h:mm a')} - ${end.format('h:mm a')}`} />
        <View row style={styles.chips}>
          <Chip>
            <Picture name={getWhite2ImageBasedOnSport(sport_name)} width={15.5} />
          </Chip>
          <Chip>
            <Text style={styles.chipText}>{formatWords(type, sport_name)}</Text>
          </Chip>
          {cost_per_head ? (
            <Chip>
              <Picture name="rupee_white_2" width={12} />
              <Text style={styles.chipText}>{`${pricePerHead(game, receipt?.added_expense)} /`}</Text>
              <Picture name="Person" width={13} />
            </Chip>
          ) : null}
        </View>
        <View row style={styles.chips}>
          <Chip>
            <Text
              testID="game-status"
              style={[styles.chipText, { color: statusColor(word) ?? Colors.WHITE_WHITE_2 }]}
            >
              {inCapitals(word)}
            </Text>
            <Picture name={statusIcons(word)} width={14} />
          </Chip>
          {private_game && (
            <Chip>
              <Picture name="lock" width={13} />
              <Text style={styles.chipText}>Private</Text>
            </Chip>
          )}
        </View>
      </View>
    </LinearGradient>
  );
};

const Line = ({ icon, text }: { icon: string; text: string }) => (
  <View row ai="center" style={styles.line}>
    <Picture name={icon} width={16} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const Chip = ({ children }: { children: ReactNode }) => (
  <View row ai="center" style={styles.chip}>
    {children}
  </View>
);

const inCapitals = (words: string) => words.split(' ').map(capitalizeFirstLetter).join(' ');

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
  line: { gap: 8 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
  chips: { gap: 5, flexWrap: 'wrap' },
  chip: {
    height: 28,
    paddingHorizontal: 8,
    gap: 4,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 14,
  },
  chipText: { fontFamily: 'Nexa-TextBold', fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_2 },
});
