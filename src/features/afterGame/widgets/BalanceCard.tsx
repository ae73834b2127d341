import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { roundOff } from '@/domain/money';
import { useAppSelector } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** How many coins the player has, and what they are good for. */
export const BalanceCard = () => {
  const coins = useAppSelector(({ userReducer }) => userReducer.user_coins);
  return (
    <LinearGradient colors={['#1B1D20', '#121315']} style={styles.card}>
      <Text style={styles.label}>Balance</Text>
      <View row ai="center" style={{ gap: 10 }}>
        <Text testID="coin-balance" style={styles.coins}>
          {coins !== undefined && roundOff(coins)}
        </Text>
        <Picture name="vesk_coin" width={30} />
      </View>
      <View>
        <Text style={styles.text}>Vesk coins can be redeemed during checkout.</Text>
        <Text style={styles.text}>1 Vesk Coin = 1 Rupee</Text>
      </View>
    </LinearGradient>
  );
};

export const balanceCardHeight = 180;

const styles = StyleSheet.create({
  card: {
    height: balanceCardHeight,
    marginHorizontal: 16,
    padding: 20,
    justifyContent: 'space-between',
    borderWidth: 1,
    borderColor: Colors.CARD_BORDER,
    borderRadius: 18,
  },
  label: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_2_5 },
  coins: { fontFamily: 'Nexa-TextHeavy', fontSize: 40, lineHeight: 48, color: Colors.WHITE_WHITE_1 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 21, color: Colors.WHITE_2_5 },
});
