/*
 * Lists the banks handed over in the route's params and pays with the one that is tapped. A few
 * well-known banks stand above the list under short labels, but only those the params hold. Both
 * places end in payBy, so a bank is paid with in the same way wherever it was picked.
 */
import { StyleSheet } from 'react-native';
import type { JuspayPaymentMethod } from '@/domain/records';
import { useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { List } from '@/ui/List';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { netBankingPayment } from './sdk';
import { pay } from './session';
import { useOwnPurchase } from './useOwnPurchase';
import { PaymentFrame } from './widgets/PaymentFrame';
import { PaymentLogo } from './widgets/PaymentLogo';

/** Their short names, by the name under which a bank is offered. */
const popular: [name: string, label: string][] = [
  ['ICICI Netbanking', 'ICICI'],
  ['Kotak Bank', 'Kotak'],
  ['Axis Bank', 'Axis'],
];

/**
 * The header is part of the list and scrolls with it. A popular bank isn't taken out of the full
 * list, so it can be picked in either place.
 */
const NetBankingScreen = () => {
  const dispatch = useAppDispatch();
  const own = useOwnPurchase();
  // A record from the name of a bank to its payment method. The name is what the player reads and
  // the key of the row.
  const { netBanking } = useParams('NetBanking');
  // Only the method's paymentMethod goes to the SDK, never the name shown. Unlike the card and UPI
  // screens, it passes pay no choice about saving.
  const payBy = ({ paymentMethod }: JuspayPaymentMethod) => dispatch(pay(netBankingPayment(paymentMethod)));
  // The names must match the keys to the letter, or the bank drops out of this row. The filter
  // also makes the lookup netBanking[name] in the row sure to find a method. With no match the
  // heading goes too, and the order is that of popular.
  const offered = popular.filter(([name]) => netBanking[name]);
  return (
    <PaymentFrame heading="Select a bank" price={own?.order.price}>
      <List
        data={Object.entries(netBanking)}
        keyExtractor={([name]) => name}
        ccStyle={{ paddingHorizontal: 16, paddingTop: 32, paddingBottom: 48, gap: 10 }}
        headerComponent={
          <>
            {offered.length > 0 && (
              <>
                <Text role="heading" style={styles.title}>
                  Popular Banks
                </Text>
                <View row jc="space-around" mb={28} pv={20} br={16} bg={Colors.BLACK_CARD_BLACK}>
                  {offered.map(([name, label]) => (
                    <View key={name} ai="center" testID={label} onPress={() => payBy(netBanking[name])}>
                      <PaymentLogo name={name} otherwise="pay_bank" size={50} />
                      <Text mt={8} fs={14} lh={20} c={Colors.WHITE_WHITE_2}>
                        {label}
                      </Text>
                    </View>
                  ))}
                </View>
              </>
            )}
            <Text role="heading" style={[styles.title, { marginBottom: 4 }]}>
              All Banks
            </Text>
          </>
        }
        renderItem={({ item: [name, bank] }) => (
          <View
            row
            ai="center"
            ph={16}
            pv={14}
            br={14}
            bg={Colors.BLACK_CARD_BLACK}
            testID={name}
            onPress={() => payBy(bank)}
            style={{ gap: 14 }}
          >
            <Text f={1} numberOfLines={1} ff="Nexa-TextRegular" fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
              {name}
            </Text>
            <Picture name="front-button-grey1" width={18} />
          </View>
        )}
      />
    </PaymentFrame>
  );
};

export default NetBankingScreen;

/**
 * Both headings share this style; "All Banks" only narrows the margin beneath it.
 */
const styles = StyleSheet.create({
  title: {
    marginBottom: 14,
    fontFamily: 'Nexa-Bold',
    fontSize: 17,
    lineHeight: 24,
    color: Colors.WHITE_WHITE_1,
  },
});
