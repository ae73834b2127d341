import { StyleSheet } from 'react-native';
import type { Game } from '@/domain/records';
import { takenSpots } from '@/domain/spots';
import { india } from '@/domain/time';
import { openGame } from '@/doors/game';
import { useUserId } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** The game that is talked about, and the way to it. */
export const CommentGameCard = ({ game }: { game: Game }) => {
  const userId = useUserId();
  const { name, image, limit, venue } = game;
  const [start, end] = [india(game.start_time), india(game.end_time)];
  return (
    <View row ai="center" onPress={() => openGame(game, userId)} testID={`game ${name}`} style={styles.card}>
      <CircularImage url={image || venue.venue.venue_display_picture} size={55} />
      <View f={1} style={styles.lines}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View row ai="center" style={styles.facts}>
          <Text style={styles.fact}>
            {`${start.format('ddd')}  •  ${start.format('h:mm a')} - ${end.format('h:mm a')}`}
          </Text>
          <View row ai="center" style={styles.facts}>
            <Picture name="People" width={18} />
            <Text says={`${takenSpots(game)} of ${limit} players`} style={styles.fact}>
              {`${takenSpots(game)}/${limit}`}
            </Text>
          </View>
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    padding: 14,
    gap: 14,
    borderRadius: 14,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
  lines: { gap: 6 },
  name: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  facts: { flexWrap: 'wrap', columnGap: 8 },
  fact: { fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
});
