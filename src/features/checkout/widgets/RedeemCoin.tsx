import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { addAmounts, indianRupeeComma1 } from '@/domain/money';
import { wait } from '@/platform/wait';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { SwitchComponent } from '@/ui/SwitchComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import { CartTitle } from './CartTitle';

interface RedeemCoinProps {
  /** Coins are spent on this payment. */
  isEnabled: boolean;
  toggleSwitch: () => void;
  /** The balance. */
  coins: number;
  /** Coins spent while it is on, else the balance. */
  total_available_coins: number;
}

/** Lets the player pay with their coins. */
export const RedeemCoin = ({ isEnabled, toggleSwitch, coins, total_available_coins }: RedeemCoinProps) => {
  /** Changes of the last moment. They count at once; only the line below takes a breath. */
  const [changes, setChanges] = useState(0);
  const change = async () => {
    toggleSwitch();
    setChanges((count) => count + 1);
    await wait(400);
    setChanges((count) => count - 1);
  };

  return (
    <View>
      <View row ai="flex-start" jc="space-between">
        <CartTitle text="Redeem Vesk Coins" />
        <View testID="vesk_coin">
          <SwitchComponent
            value={isEnabled}
            onChange={change}
            label="Redeem Vesk Coins"
            testID="veskCoinToggle"
          />
        </View>
      </View>
      {changes > 0 ? (
        <ShimmerBlock h={24} w="68%" />
      ) : (
        <View accessible animate style={styles.line}>
          {!isEnabled && <Text style={styles.text}>You have</Text>}
          <Coins amount={total_available_coins} />
          <Text style={[styles.text, isEnabled && styles.blue]}>
            {isEnabled ? 'redeemed!' : 'in your wallet.'}
          </Text>
          {isEnabled && (
            <>
              <Text style={styles.text}>You have</Text>
              <Coins grey amount={addAmounts(coins, -total_available_coins)} />
              <Text style={styles.text}>left.</Text>
            </>
          )}
        </View>
      )}
    </View>
  );
};

const Coins = ({ amount, grey }: { amount: number; grey?: boolean }) => (
  <View row ai="center" style={{ gap: 2 }}>
    <Text style={[styles.text, !grey && styles.blue]}>{indianRupeeComma1(amount)}</Text>
    <Picture name="vesk_coin_blue" width={16} tint={grey ? Colors.WHITE_WHITE_3 : undefined} />
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4, minHeight: 24 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_WHITE_3 },
  blue: { fontFamily: 'Nexa-TextBold', color: Colors.BLUE_BLUE_1 },
});
