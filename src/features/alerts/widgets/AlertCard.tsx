import { StyleSheet } from 'react-native';
import { gameDayLabel } from '@/domain/days';
import type { AlertRecord } from '@/domain/records';
import { india } from '@/domain/time';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import type { AlertKind } from '../alertKinds';
import { commentWords, type Piece } from '../sentence';
import { Words } from './Words';

/** What an alert is about, in a box below its sentence. */
export const AlertCard = ({ card, alert }: { card: AlertKind['card']; alert: AlertRecord }) => {
  const { game, feed } = alert;
  // Without its weekday, which would push the end of the game off narrow phones.
  const day = useAsOfNow((now) => game && gameDayLabel(game.start_time, now).split(',')[0]);
  if (card === 'comment') return <Card title={commentWords(alert)} />;
  if (!card || !game) return null;
  const title: Piece[] = [{ text: game.name }];
  if (card === 'mention')
    return <Card title={title} lines={[typeof feed === 'object' ? feed.last_comment?.message : '']} />;

  const [start, end] = [game.start_time, game.end_time].map((time) => india(time).format('h:mm a'));
  const { name, area } = game.venue?.venue ?? {};
  const when = game.start_time && game.end_time ? `${day}  •  ${start} - ${end}` : '';
  return <Card title={title} lines={[when, [name, area].filter(Boolean).join(', ')]} />;
};

const Card = ({ title, lines = [] }: { title: Piece[]; lines?: (string | undefined)[] }) => (
  <View style={styles.card}>
    <Words isTitle pieces={title} />
    {lines.filter(Boolean).map((line) => (
      <Text key={line} numberOfLines={1} style={styles.line}>
        {line}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { marginTop: 16, padding: 16, borderRadius: 10, backgroundColor: Colors.BLACK_CARD_BLACK },
  line: { fontFamily: 'Nexa-Regular', fontSize: 15, lineHeight: 25, color: Colors.WHITE_2_5 },
});
