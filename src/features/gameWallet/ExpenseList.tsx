/*
 * Shows a fixed example of a bill with one added expense, its price and a total. The rows are
 * drawn from a constant list, and no state, store or request is involved. Control leaves the
 * screen in two ways: the header goes back, and the button at the foot goes on to the choice of a
 * credit method.
 */
import { StyleSheet } from 'react-native';
import { NoteBox } from '@/features/hosting/widgets/ExpenseNotes';
import { back, push } from '@/platform/navigation';
import { Divider } from '@/ui/Divider';
import { GradientButton } from '@/ui/GradientButton';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { moneyText } from '@/ui/moneyText';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/**
 * The total further down is written out as 600 and not summed from this list, so a change to a
 * price or a second entry has to be carried over there by hand. The names also serve as row keys
 * and must stay distinct.
 */
const expenses = [{ expense_name: 'New Football', price: 600 }];

/** A sample of what a host can add to a game's bill. Nothing on it can be changed. */
const ExpenseList = () => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading="Add an expense" onPress={() => back()} />
    <View scroll f={1} cStyle={styles.content}>
      {expenses.map(({ expense_name, price }) => (
        <View key={expense_name} row style={{ gap: 8 }}>
          <View f={1} row ai="center" jc="space-between" style={styles.box}>
            <Text style={moneyText.itemTitle}>{expense_name}</Text>
            <View center w={24} h={24} br={12} bg="#2B1D20">
              <Picture name="minus" width={16} tint="#CC4B55" />
            </View>
          </View>
          <View row ai="center" w={114} style={styles.box}>
            <Picture name="rupee_white_1" width={14} />
            <Text style={moneyText.itemTitle}>{price}</Text>
          </View>
        </View>
      ))}
      <View row center style={styles.add}>
        <Picture name="plus" width={18} />
        <Text style={moneyText.itemTitle}>Add another expense</Text>
      </View>
      <Divider />
      <View row ai="center" style={{ gap: 4 }}>
        <Text f={1} style={[moneyText.heading, moneyText.blue]}>
          Total
        </Text>
        <Picture name="rupee_blue_1" width={17} />
        <Text style={[moneyText.heading, moneyText.blue]}>600</Text>
      </View>
      <Divider />
      <NoteBox
        title="Note"
        subText="These expenses cannot be increased once a player joins this game."
        subText2="It can however be decreased before you split the bill."
      />
    </View>
    <GradientButton button_text="Next" testID="Next" isActive onPress={() => push('HostingPaymentMethod')} />
  </View>
);

export default ExpenseList;

/**
 * The name and the price of an expense are two separate boxes sharing one style, whose fixed
 * height keeps them level with each other.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 150, gap: 20 },
  box: { height: 52, gap: 8, paddingHorizontal: 12, borderRadius: 12, backgroundColor: '#141A25' },
  add: {
    height: 48,
    gap: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#5A6580',
    borderRadius: 24,
  },
});
