/*
 * A page of fixed text about what happens to the share of a player who leaves a booked game. It
 * only fills PolicyPage: each rule has a text and may bring a picture and further content below
 * it, and the note about removed players follows as a child. Nothing is calculated here, so the
 * percentages and the promise of a full refund are plain words that must be changed by hand
 * whenever the rules for refunds change.
 */
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { PolicyPage, RuleText } from './widgets/PolicyPage';

/** What a host may expect when players leave a booked game. */
const LeavePolicy = () => (
  <PolicyPage
    heading="Players leaving"
    picture={<Picture name="LeaveGame" width={40} />}
    title="Rules for leaving players"
    rules={[
      {
        picture: 'leave_timer',
        text: 'If players leave before safe cancellation has expired, their share will be refunded.',
      },
      {
        picture: 'leave_timer_over',
        text: 'If players leave after safe cancellation has expired, they will be charged a cancellation fee.',
        more: <RuleText text="This fee will be transfered to the slot and reduced from the slot cost." />,
      },
      {
        text: 'Cancellation fee is calculated as:',
        more: [
          '50% of the share - If the game happens with all spots filled.',
          '100% of the share - If the game doesn’t happen or happens with lesser than required no. of players.',
        ].map((text) => (
          <View key={text} row style={{ gap: 12 }}>
            <View mt={9} w={6} h={6} br={3} bg={Colors.WHITE_WHITE_2} />
            <View f={1}>
              <RuleText text={text} />
            </View>
          </View>
        )),
      },
    ]}
  >
    <View style={styles.note}>
      <Text ff="Nexa-Bold" fs={16} lh={24} c={Colors.BLUE_BLUE_1}>
        Note:
      </Text>
      <RuleText text="If the host kicks a player from the game, the player will receive a full refund." />
    </View>
  </PolicyPage>
);

export default LeavePolicy;

/**
 * Declared below the component, which is fine because it is read only when the page is drawn.
 */
const styles = StyleSheet.create({
  note: { padding: 16, gap: 6, borderRadius: 12, backgroundColor: Colors.BLACK_CARD_BLACK },
});
