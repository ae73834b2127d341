import { StyleSheet } from 'react-native';
import { PlayersCard } from '@/features/games/widgets/PlayersCard';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { PolicyPage } from './widgets/PolicyPage';

const red = '#D06C6C';

/** When a player who has paid for a game gets the money back. */
const RefundPolicy = () => (
  <PolicyPage
    heading="Refund policy"
    picture={<Picture name="refunds" width={160} />}
    title="Rules to get your refund"
    rules={[
      {
        text: 'If the game doesn’t happen due to a lack of players or the host cancelling the booking, your entire payment will be refunded.',
        more: <PlayersCard totalCount={12} currentCount={5} refund_policy />,
      },
      {
        text: 'If you feel the game may not happen, stay in the game till the venue or host cancels the booking to get your refund.',
        more: <Cancelled />,
      },
      { text: 'Leaving the game voluntarily will lead to a cancellation fee being charged.' },
    ]}
  />
);

export default RefundPolicy;

const Cancelled = () => (
  <View aria-hidden row ai="center" style={styles.alert}>
    <Picture name="rupee_white_3_slash" width={24} tint={red} />
    <Text f={1} style={styles.words}>
      <Text style={[styles.words, styles.host]}>{'The Host '}</Text>
      has cancelled this slot and a refund has been initiated.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  alert: { padding: 16, gap: 14, borderWidth: 1, borderRadius: 12, borderColor: 'rgba(158, 54, 62, 0.6)' },
  words: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_2_5 },
  host: { fontFamily: 'Nexa-Bold', color: red },
});
