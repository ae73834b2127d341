import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';
import { Cover } from './Cover';

export const CoinCover = () => (
  <Cover color="#397BED" title={['Vesk', 'Coins']} text={'Host and play to\nearn Vesk Coins.'}>
    <View center w={190} h={190}>
      {[165, 141, 117].map((size) => (
        <View key={size} w={size} h={size} br={size / 2} style={styles.ring} />
      ))}
      <Picture name="vesk_coin_large" width={86} />
    </View>
  </Cover>
);

const styles = StyleSheet.create({
  ring: { position: 'absolute', borderWidth: 1, borderColor: 'rgba(232, 233, 237, 0.2)' },
});
