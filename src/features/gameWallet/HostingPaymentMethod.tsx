/*
 * Lays out example payment methods in three cards: saved ones, UPI and bank transfer. The small
 * components below the screen give the cards their common shape, and their content is written out
 * in place. The two rows for adding a method are the way onward, each opening its own form screen.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { back, push } from '@/platform/navigation';
import { Divider } from '@/ui/Divider';
import { GradientButton } from '@/ui/GradientButton';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { moneyText } from '@/ui/moneyText';
import { Picture } from '@/ui/Picture';
import { Radio } from '@/ui/Radio';
import { Colors, Text, View } from '@/ui/UiKit';

/** A sample of how a host could be paid. Nothing can be chosen on it. */
const HostingPaymentMethod = () => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading="Pick a credit method" onPress={() => back()} />
    <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 24, paddingBottom: 150, gap: 32 }}>
      <Text role="heading" style={moneyText.heading}>
        How would you like to receive this payment?
      </Text>
      <Card label="Saved Methods">
        <Saved picture="pay_bank" text="BANK - 0012345678" />
        <Divider />
        <Saved picture="upi1" text="player.one@ba…" />
      </Card>
      <Card label="UPI">
        <Add text="Add UPI ID" onPress={() => push('HostingUPIScreen')} />
      </Card>
      <Card label="Bank Transfer">
        <Add text="Add Bank Account" onPress={() => push('HostingBankScreen')} />
      </Card>
    </View>
    <GradientButton button_text="Save" testID="Save" isActive />
  </View>
);

export default HostingPaymentMethod;

/**
 * The card's style clips its children, so rows and dividers that run to the edge still follow the
 * rounded corners.
 */
const Card = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={{ gap: 12 }}>
    <Text style={moneyText.header}>{label}</Text>
    <View style={styles.card}>{children}</View>
  </View>
);

/**
 * The radio is fixed as unchecked, since the row keeps no choice. The text is held to one line, so
 * a long account name is cut short rather than making the row taller.
 */
const Saved = ({ picture, text }: { picture: string; text: string }) => (
  <View row ai="center" style={styles.row}>
    <View center w={36} h={36} br={18} style={styles.ring}>
      <Picture name={picture} width={20} />
    </View>
    <Text f={1} numberOfLines={1} style={moneyText.itemTitle}>
      {text}
    </Text>
    <Radio checked={false} />
  </View>
);

/**
 * The visible text doubles as the test id, so rewording a row also changes how tests find it.
 */
const Add = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <View row ai="center" testID={text} onPress={onPress} style={styles.row}>
    <Picture name="pay_new" width={20} />
    <Text style={[moneyText.paymentName, moneyText.blue]}>{text}</Text>
  </View>
);

/**
 * Saved and added methods share the row style, which keeps both kinds at the same minimum height
 * of 64.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.BLACK_CARD_BLACK },
  row: { minHeight: 64, paddingHorizontal: 16, gap: 14 },
  ring: { borderWidth: 1, borderColor: '#2E3336' },
});
