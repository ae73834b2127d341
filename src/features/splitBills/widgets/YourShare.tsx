import { StyleSheet } from 'react-native';
import { compareAmounts, inRupeesAndPaise } from '@/domain/money';
import type { SplitPayee } from '@/domain/records';
import { announce } from '@/platform/announce';
import { BillLine } from '@/ui/BillLine';
import { CircularImage } from '@/ui/CircularImage';
import { Divider } from '@/ui/Divider';
import { GuestBadge } from '@/ui/GuestBadge';
import { moneyText } from '@/ui/moneyText';
import { Picture } from '@/ui/Picture';
import { TornEdge } from '@/ui/TornEdge';
import { Colors, Text, View } from '@/ui/UiKit';

interface YourShareProps {
  userId: string;
  /** The part of each player. */
  splitup: number;
  amount_to_pay: number;
  selected_users_to_pay: SplitPayee[];
  removePlayer: (payee: SplitPayee) => void;
}

/** The shares that are about to be paid. Those of others can be taken out again. */
export const YourShare = ({
  userId,
  splitup,
  amount_to_pay,
  selected_users_to_pay,
  removePlayer,
}: YourShareProps) => {
  const own = selected_users_to_pay.find(({ _id }) => _id === userId);
  const isRest = own !== undefined && compareAmounts(own.amount, splitup) !== 0;
  return (
    <View>
      <Text role="heading" mb={12} style={moneyText.header}>
        {isRest ? 'Your pending payment' : 'Your Payment'}
      </Text>
      <View style={styles.card}>
        {selected_users_to_pay.map((payee, position) => (
          <ShareLine
            key={payee._id}
            payee={payee}
            position={position}
            onRemove={payee._id === userId ? undefined : () => removePlayer(payee)}
          />
        ))}
        <Divider />
        <BillLine label="Total" amount={inRupeesAndPaise(amount_to_pay)} color={Colors.BLUE_BLUE_1} />
      </View>
      <TornEdge />
    </View>
  );
};

interface ShareLineProps {
  payee: SplitPayee;
  position: number;
  onRemove?: () => void;
}

const ShareLine = ({ payee, position, onRemove }: ShareLineProps) => {
  const { handle, name, profile_picture, guest, amount } = payee;
  const who = handle || name;
  const remove = () => {
    onRemove?.();
    announce(`${who} removed`);
  };
  return (
    <View row ai="center" style={styles.line}>
      <View
        row
        ai="center"
        onPress={onRemove && remove}
        hitSlop={8}
        testID={onRemove && `remove ${who}`}
        aria-label={onRemove && `Remove ${who}`}
        style={styles.person}
      >
        {guest ? (
          <GuestBadge position={position} size={24} />
        ) : (
          <CircularImage url={profile_picture} size={24} defaultImage="empty_user_profile" />
        )}
        <Text numberOfLines={1} style={[moneyText.itemTitle, styles.name]}>
          {who}
        </Text>
        {onRemove && <Picture name="remove" width={16} tint="#C8515A" />}
      </View>
      <Text style={styles.amount}>{inRupeesAndPaise(amount)}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    padding: 16,
    gap: 16,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
  line: { gap: 12 },
  person: { flex: 1, gap: 10 },
  name: { flexShrink: 1 },
  amount: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
