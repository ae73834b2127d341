import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { compareAmounts, indianRupeeComma1 } from '@/domain/money';
import type { SplitBillData } from '@/domain/records';
import { push } from '@/platform/navigation';
import type { Gradient } from '@/ui/gradient';
import { ModalComponent } from '@/ui/ModalComponent';
import { purple } from '@/ui/moneyText';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { RoundedButton } from '@/ui/RoundedButton';
import { Colors, Text, View } from '@/ui/UiKit';
import { type Payee, pendingOf } from '../rules';

interface PendingPaymentSummaryProps {
  gameId: string;
  split?: SplitBillData;
  payee: Payee;
}

interface Tile {
  title: string;
  amount: number;
  color: string;
  ground: Gradient;
  heading: string;
  text: string;
}

/** What is still to be paid after the split: by whom, and to whom. */
export const PendingPaymentSummary = ({ gameId, split, payee }: PendingPaymentSummaryProps) => {
  const [explained, setExplained] = useState<Tile>();
  const tiles = split ? tilesOf(split, payee) : [];
  const close = () => setExplained(undefined);
  return (
    <PageSection heading="Pending Payments">
      {tiles.length > 0 && (
        <View scroll horizontal mb={20} mh={-16} cStyle={styles.tiles}>
          {tiles.map((tile) => (
            <LinearGradient key={tile.title} colors={tile.ground} style={styles.tile}>
              <View row ai="center" testID={tile.title} onPress={() => setExplained(tile)} style={{ gap: 6 }}>
                <Text style={[styles.title, { color: tile.color }]}>{tile.title}</Text>
                <Picture name="service-info" width={16} tint={tile.color} />
              </View>
              <Text style={styles.amount}>{`₹ ${indianRupeeComma1(tile.amount.toFixed(2))}`}</Text>
            </LinearGradient>
          ))}
        </View>
      )}
      <RoundedButton
        text="View details"
        as="flex-start"
        ml={-2}
        horizontalPadding={16}
        colors={[Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK]}
        borderColor="#2E3336"
        rightIcon={<Picture name="front-button-white" width={16} />}
        onPress={() => push('PendingPayments', { gameId, from: 'gameInfo' })}
      />
      <ModalComponent
        valid={explained !== undefined}
        heading={explained?.heading}
        body_1={explained?.text}
        button_text_2="Close"
        colors={purple}
        continue={close}
        onBackPress={close}
      />
    </PageSection>
  );
};

const tilesOf = (split: SplitBillData, { isOwn, who }: Payee): Tile[] => {
  const { toVenue, fromPlayers, toHost } = pendingOf(split);
  const tiles: Tile[] = [
    {
      title: 'To Venue',
      amount: toVenue,
      color: '#AA6DD4',
      ground: ['#2B1D36', '#17121B'],
      heading: 'Pending to Venue',
      text: 'Balance due to settle the venue bill.',
    },
    {
      title: 'From Players',
      amount: fromPlayers,
      color: '#CCA84B',
      ground: ['#332B16', '#1A1711'],
      heading: 'Pending from Players',
      text: 'Balance to be collected from players for the game. Get players to pay on Zendaro or collect it offline.',
    },
    {
      title: isOwn ? 'Your Refund' : 'Host’s Refund',
      amount: toHost,
      color: '#4BCC86',
      ground: ['#163324', '#111A15'],
      heading: isOwn ? 'Refund Due to You' : `Refund Due to ${who}`,
      text: `Amount owed to ${who} on account of excess payment while booking and for any additional expenses.`,
    },
  ];
  return tiles.filter(({ amount }) => compareAmounts(amount, 0) > 0);
};

const styles = StyleSheet.create({
  tiles: { paddingHorizontal: 16, gap: 12 },
  tile: { minWidth: 136, padding: 16, gap: 10, borderRadius: 12 },
  title: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20 },
  amount: { fontFamily: 'Nexa-ExtraBold', fontSize: 19, lineHeight: 26, color: Colors.WHITE_WHITE_1 },
});
