import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { CartTitle } from '@/features/checkout/widgets/CartTitle';
import { Device } from '@/ui/Device';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { PlayerCountPicker } from './PlayerCountPicker';

interface SplitBillPromoCardProps {
  limit: number;
  setLimit: (count: number) => void;
  total_amount: number;
  /** Explains the split; absent where the venue takes no part in it. */
  hadnleNavgiate?: () => void;
}

/** How many will play, and how the bill is shared among them afterwards. */
export const SplitBillPromoCard = ({
  limit,
  setLimit,
  total_amount,
  hadnleNavgiate,
}: SplitBillPromoCardProps) => (
  <View>
    <CartTitle text="How many players?" />
    <PlayerCountPicker players={limit} setLimit={setLimit} share={Math.trunc(total_amount / limit)} />
    {hadnleNavgiate && <Promo onPress={hadnleNavgiate} />}
  </View>
);

const Promo = ({ onPress }: { onPress: () => void }) => (
  <View mt={20} testID="split-the-bill" onPress={onPress} style={styles.card}>
    <LinearGradient
      colors={['#2A2150', '#17142A']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={StyleSheet.absoluteFill}
    />
    <View f={1} jc="center" pl={16} pv={16}>
      <Text style={styles.title}>Split the bill on Zendaro</Text>
      <View row ai="flex-end" mt={8} style={{ gap: 8 }}>
        <Text style={styles.text}>{'Get your excess payment\nrefunded'}</Text>
        <View mb={2}>
          <Picture name="front-button-white" width={16} tint={Colors.WHITE_WHITE_2} />
        </View>
      </View>
    </View>
    <View>
      <Picture name="split_promo" width={Device.width < 340 ? 120 : 146} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    minHeight: 126,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 16,
    overflow: 'hidden',
  },
  title: { fontFamily: 'Nexa-ExtraBold', fontSize: 18, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
});
