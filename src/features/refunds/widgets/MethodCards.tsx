import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { moneyText } from '@/ui/moneyText';
import { Picture } from '@/ui/Picture';
import { Radio } from '@/ui/Radio';
import { Colors, Text, View } from '@/ui/UiKit';
import { InstantShine, InstantSign } from './InstantSign';
import { toSource } from './MethodRows';

interface CardProps {
  selected: boolean;
  onClick?: () => void;
  disabled?: boolean;
}

interface ChoiceProps extends CardProps {
  picture: string;
  title: ReactNode;
  testID: string;
  text?: string;
  isInstant?: boolean;
}

const Choice = ({
  picture,
  title,
  testID,
  text,
  isInstant,
  selected,
  onClick,
  disabled = false,
}: ChoiceProps) => (
  <View
    row
    ai="center"
    role="radio"
    aria-checked={selected}
    testID={testID}
    onPress={disabled ? undefined : onClick}
    style={styles.choice}
  >
    {isInstant && <InstantShine />}
    <Ring picture={picture} />
    <View f={1} style={{ gap: 2 }}>
      <View row ai="center" style={styles.title}>
        <Text style={[moneyText.itemTitle, styles.words]}>{title}</Text>
        {isInstant && <InstantSign />}
      </View>
      {text ? <Text style={moneyText.itemSubtitle}>{text}</Text> : null}
    </View>
    <Radio checked={selected} />
  </View>
);

const Ring = ({ picture }: { picture: string }) => (
  <View center w={36} h={36} br={18} style={styles.ring}>
    <Picture name={picture} width={20} />
  </View>
);

export const VeskCoinCard = (card: CardProps) => (
  <View style={styles.card}>
    <Choice
      {...card}
      isInstant
      picture="vesk_coin"
      testID="Vesk Coins"
      title="Vesk Coins"
      text="Instantly receive payments as Vesk Coins."
    />
  </View>
);

export const SourceCard = (card: CardProps) => (
  <View style={styles.card}>
    <Choice {...card} picture="pay_bank" testID="Source" title={toSource} />
  </View>
);

interface UpiSectionProps {
  /** The chosen method. */
  tempSelected?: string;
  onClick: (address: string) => void;
  onAdd: () => void;
}

/** The player's UPI ids, and the way to one more. */
export const UpiSection = ({ tempSelected, onClick, onAdd }: UpiSectionProps) => {
  const methods = useAppSelector(({ refundMethodReducer }) => refundMethodReducer.refundMethods);
  return (
    <View style={styles.card}>
      {(methods ?? [])
        .filter(({ account_type }) => account_type === 'vpa')
        .map(({ id, vpa: { address } = { address: '' } }) => (
          <View key={id} style={styles.divided}>
            <UpiItem upi={address} selected={tempSelected === address} onClick={() => onClick(address)} />
          </View>
        ))}
      <View row ai="center" testID="Add UPI ID" onPress={onAdd} style={styles.choice}>
        <Ring picture="pay_new" />
        <Text style={[moneyText.paymentName, moneyText.blue]}>Add UPI ID</Text>
      </View>
    </View>
  );
};

export const UpiItem = ({ upi = '', ...card }: CardProps & { upi?: string }) => (
  <Choice {...card} picture="upi1" testID={upi} title={upi} />
);

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.BLACK_CARD_BLACK },
  title: { gap: 6 },
  words: { flexShrink: 1 },
  choice: { minHeight: 68, padding: 16, gap: 14 },
  divided: { borderBottomWidth: 1, borderBottomColor: '#272A2E' },
  ring: { borderWidth: 1, borderColor: '#2E3336' },
});
