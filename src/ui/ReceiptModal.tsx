import { StyleSheet } from 'react-native';
import { BillLine } from './BillLine';
import { BottomSheet } from './BottomSheet';
import { Divider } from './Divider';
import type { Gradient } from './gradient';
import { moneyText, purple } from './moneyText';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';
import { WideCapsuleButton } from './WideCapsuleButton';

/** One line of a bill on a sheet. */
export interface LineItem {
  label: string;
  value: string;
  /** A line above parts it from the others. */
  lineTop?: boolean;
  bold?: boolean;
  /** Whose it is. */
  imageUrl?: string;
  /** The amount's. */
  testID?: string;
}

/** What the lines come to. */
export type BillTotal = Pick<LineItem, 'label' | 'value' | 'testID'>;

interface ReceiptModalProps {
  show: boolean;
  title: string;
  /** Explains the lines. */
  subtitle?: string;
  list: LineItem[];
  total?: BillTotal;
  /** The button's. */
  colors?: Gradient;
  /** Every way out. */
  onClose: () => void;
}

/** A bill on a sheet, explained line by line. */
export const ReceiptModal = ({
  show,
  title,
  subtitle,
  list,
  total,
  colors = purple,
  onClose,
}: ReceiptModalProps) => (
  <BottomSheet visible={show} onBack={onClose} label={title}>
    <View ph={16} pt={28} pb={28} style={{ gap: 14, flexShrink: 1 }}>
      <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
        {title}
      </Text>
      {subtitle ? <Text style={moneyText.subTitle}>{subtitle}</Text> : null}
      <View scroll mt={8} style={{ flexGrow: 0 }} cStyle={{ gap: 14 }}>
        {list.map(({ label, value, lineTop, bold, ...line }, at) => (
          <View key={`${label}${at}`} style={{ gap: 14 }}>
            {lineTop && <Divider />}
            <BillLine
              {...line}
              label={label}
              amount={value}
              color={bold ? Colors.WHITE_WHITE_1 : undefined}
            />
          </View>
        ))}
      </View>
      {total && (
        <>
          <Divider />
          <BillLine
            label={total.label}
            amount={total.value}
            testID={total.testID}
            color={Colors.WHITE_WHITE_1}
          />
        </>
      )}
      <View mt={20}>
        <WideCapsuleButton
          text="Close"
          testID="Close"
          height={52}
          colors={colors}
          textstyles={styles.button}
          onPress={onClose}
        />
      </View>
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({ button: moneyText.button });
