import { StyleSheet } from 'react-native';
import type { CreditMethodId } from '@/domain/refunds';
import { moneyText } from '@/ui/moneyText';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { InstantShine, InstantSign } from './InstantSign';

interface MethodRowProps {
  selected: boolean;
  onClick?: () => void;
  disabled?: boolean;
}

interface Look extends MethodRowProps {
  picture: string;
  title: string;
  /** A second line. */
  detail?: string;
  /** When the money is there. */
  time: string;
  isInstant?: boolean;
}

/** One way for money to come back, in a few lines: inside the screens that ask for it. */
const MethodRow = ({
  picture,
  title,
  detail,
  time,
  isInstant,
  selected,
  onClick,
  disabled = false,
}: Look) => (
  <View
    row
    ai="center"
    {...(disabled ? { accessible: true } : { role: 'radio', 'aria-checked': selected, onPress: onClick })}
    testID={title}
    style={[styles.row, selected && styles.selected]}
  >
    {isInstant && <InstantShine />}
    <View center w={36} h={36} br={18} style={styles.ring}>
      <Picture name={picture} width={20} />
    </View>
    <View f={1} style={{ gap: 4 }}>
      <View row ai="center" style={styles.title}>
        <Text numberOfLines={1} style={[moneyText.itemTitle, styles.words]}>
          {title}
        </Text>
        {isInstant && <InstantSign />}
      </View>
      {detail ? (
        <Text fs={14} lh={19} c={Colors.WHITE_WHITE_3}>
          {detail}
        </Text>
      ) : null}
      <Text style={moneyText.itemSubtitle}>{time}</Text>
    </View>
  </View>
);

export const RefundMethodItem = ({ upi = '', ...row }: MethodRowProps & { upi?: string }) => (
  <MethodRow {...row} picture="upi1" title={upi} time="Credit Time : Within 30 minutes" />
);

export const VeskCoinItem = (row: MethodRowProps) => (
  <MethodRow
    {...row}
    isInstant
    picture="vesk_coin"
    title="Vesk Coins"
    time="Receive instantly as Vesk Coins."
  />
);

/** What the hosts of this row tell of the account. */
export const toSource = 'Refund will be made to the original method of payment';

export const SourceMethodItem = ({ sourceAcc, ...row }: MethodRowProps & { sourceAcc?: string }) => (
  <MethodRow
    {...row}
    picture="pay_bank"
    title="Source"
    detail={sourceAcc}
    time="Credit Time : Within 5 days"
  />
);

/** Any way for money to come back. */
export const MethodItem = ({ method, ...row }: MethodRowProps & { method: CreditMethodId }) => {
  if (method === 'veskcoins') return <VeskCoinItem {...row} />;
  if (method === 'source') return <SourceMethodItem {...row} sourceAcc={toSource} />;
  return <RefundMethodItem {...row} upi={method} />;
};

const styles = StyleSheet.create({
  row: {
    padding: 14,
    gap: 14,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: '#272A2E',
    overflow: 'hidden',
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
  title: { gap: 6 },
  words: { flexShrink: 1 },
  selected: { borderColor: '#2B69D6' },
  ring: { borderWidth: 1, borderColor: '#2E3336' },
});
