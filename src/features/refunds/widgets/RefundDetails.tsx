import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { inRs } from '@/domain/money';
import type { RefundPayout } from '@/domain/records';
import { refundState } from '@/domain/refunds';
import { Divider } from '@/ui/Divider';
import { moneyText } from '@/ui/moneyText';
import { Text, View } from '@/ui/UiKit';
import { StatusChip } from './StatusChip';

/** How a refund comes: as coins, to an account, or partly each. */
export const RefundDetails = ({ refund }: { refund: RefundPayout }) => {
  const { coins = 0, cash_amt = 0, method } = refund;
  if (!method) return null;
  if (coins <= 0 || cash_amt <= 0)
    return (
      <Component>
        <Fact name="Refund Method:" value={methodText(method)} />
      </Component>
    );
  return (
    <>
      <Component title="Refund Component 1">
        <Fact name="Amount:" value={inRs(coins)} />
        <Fact name="Refund Method:" value="Vesk Coins" />
        <Text style={moneyText.itemSubtitle}>
          {`${coins.toFixed(2)} Vesk Coins have been refunded to your account.`}
        </Text>
      </Component>
      <Component title="Refund Component 2">
        <Fact name="Amount:" value={inRs(cash_amt)} />
        <Fact name="Refund Method:" value={methodText(method)} />
      </Component>
    </>
  );
};

interface StatusSectionProps {
  amount: number;
  status: string;
  /** Where the money goes. */
  source?: string;
}

/** Waits for a use. A refund in a few lines. */
export const StatusSection = ({ amount, status, source = '' }: StatusSectionProps) => (
  <Component title="Refund">
    <StatusChip state={refundState(status)} />
    <Fact name="Refund amount:" value={inRs(amount)} />
    {source ? <Fact name="Refund Method:" value={source} /> : null}
  </Component>
);

const methodText = (method: string) =>
  ({ Coins: 'Vesk Coins', source: 'Source' })[method] ?? `UPI  •  ${method}`;

const Component = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.component}>
    <Divider />
    {title && (
      <Text role="heading" style={moneyText.header}>
        {title}
      </Text>
    )}
    {children}
  </View>
);

interface FactProps {
  name: string;
  /** Cut at its end where it is too long for the line. */
  value: ReactNode;
}

/** One line about a refund. */
export const Fact = ({ name, value }: FactProps) => (
  <View row ai="center" style={styles.fact}>
    <Text style={moneyText.itemTitle}>{name}</Text>
    {typeof value === 'string' ? (
      <Text f={1} numberOfLines={1} style={moneyText.itemSubtitle}>
        {value}
      </Text>
    ) : (
      value
    )}
  </View>
);

const styles = StyleSheet.create({
  component: { gap: 16 },
  fact: { gap: 8 },
});
