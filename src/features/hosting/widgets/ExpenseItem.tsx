import { StyleSheet, TextInput } from 'react-native';
import { Picture } from '@/ui/Picture';
import { plainField } from '@/ui/plainField';
import { Colors, View } from '@/ui/UiKit';
import { cleanPrice, type ExpenseRow } from '../expenseRules';
import { RoundControl } from './RoundControl';

interface ExpenseItemProps {
  row: ExpenseRow;
  onChange: (change: Partial<ExpenseRow>) => void;
  onRemove: () => void;
}

/** One expense: its name, and its price. */
export const ExpenseItem = ({ row, onChange, onRemove }: ExpenseItemProps) => (
  <View row style={{ gap: 8 }}>
    <View row ai="center" style={[styles.box, { flex: 1 }]}>
      <TextInput
        testID="expense-name"
        aria-label="Expense name"
        value={row.type}
        placeholder="Expense Name"
        maxLength={50}
        onChangeText={(type) => onChange({ type })}
        {...look}
      />
      <RoundControl icon="minus" size={24} label={`remove ${row.type || 'expense'}`} onPress={onRemove} />
    </View>
    <View row ai="center" style={[styles.box, { width: 114 }]}>
      <Picture name={row.amount ? 'rupee_white_1' : 'rupee-grey'} width={14} />
      <TextInput
        testID="expense-price"
        aria-label={row.type ? `Price of ${row.type}` : 'Price'}
        value={row.amount}
        placeholder="Price"
        maxLength={9}
        keyboardType="numeric"
        onChangeText={(typed) => onChange({ amount: cleanPrice(typed) })}
        {...look}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: {
    height: 52,
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
  field: {
    ...plainField,
    flex: 1,
    height: '100%',
    padding: 0,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    color: Colors.WHITE_WHITE_1,
  },
});

const look = {
  allowFontScaling: false,
  placeholderTextColor: Colors.WHITE_WHITE_3,
  selectionColor: Colors.BLUE_BLUE_1,
  keyboardAppearance: 'dark',
  style: styles.field,
} as const;
