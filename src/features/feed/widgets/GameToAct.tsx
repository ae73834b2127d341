import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { ListedGame } from '@/domain/records';
import { india } from '@/domain/time';
import { openGamePage } from '@/doors/game';
import { CircularImage } from '@/ui/CircularImage';
import { Divider } from '@/ui/Divider';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface GameToActProps {
  game: ListedGame;
  /** What it waits for. */
  deed: string;
  color: string;
}

/** A game that waits for the player, on a line with the others. */
export const GameToAct = ({ game, deed, color }: GameToActProps) => {
  const { name, image, start_time, end_time, venue } = game;
  const start = india(start_time);
  return (
    <View
      onPress={() => openGamePage(game, { tab: 0 })}
      ao={0.9}
      testID={`game ${name}`}
      style={styles.entry}
    >
      <View style={styles.line} />
      <View center style={[styles.mark, { borderColor: color }]}>
        <View w={10} h={10} br={5} bg={color} />
      </View>
      <Text style={styles.day}>{start.format('dddd, MMM D')}</Text>
      <LinearGradient colors={['#1B1D20', '#121315']} style={styles.card}>
        <View row style={{ gap: 14 }}>
          <CircularImage url={image || venue.venue.venue_display_picture} size={44} defaultImage="GameIcon" />
          <View f={1}>
            <Text numberOfLines={1} ff="Nexa-Bold" fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
              {name}
            </Text>
            <Text numberOfLines={1} style={styles.text}>
              {`${start.format('ddd')}  •  ${start.format('h:mm a')} - ${india(end_time).format('h:mm a')}`}
            </Text>
            <Text numberOfLines={1} style={styles.text}>
              {`${venue.venue.name}, ${venue.venue.area}`}
            </Text>
          </View>
        </View>
        <Divider styles={{ marginVertical: 14 }} />
        <View row ai="center" jc="space-between">
          <Text ff="Nexa-Bold" fs={15} lh={20} c={color}>
            {deed}
          </Text>
          <Picture name="front-button-white" width={16} tint={color} />
        </View>
      </LinearGradient>
    </View>
  );
};

/** Ends the line below the last game. */
export const LineEnd = () => <View style={styles.end} />;

/** Where the line runs, from the left edge. */
const axis = 27;

const styles = StyleSheet.create({
  entry: { paddingLeft: 50, paddingRight: 16, paddingTop: 24, paddingBottom: 4 },
  line: { position: 'absolute', left: axis, top: 0, bottom: 0, width: 1, backgroundColor: '#2F3235' },
  end: {
    width: 7,
    height: 7,
    marginLeft: axis - 3,
    borderRadius: 4,
    backgroundColor: '#2F3235',
  },
  mark: {
    position: 'absolute',
    left: axis - 11,
    top: 24,
    width: 22,
    height: 22,
    borderWidth: 1,
    borderRadius: 11,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
  day: {
    marginBottom: 12,
    fontFamily: 'Nexa-Bold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
  card: { padding: 16, borderWidth: 1, borderColor: Colors.CARD_BORDER, borderRadius: 18 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_2_5 },
});
