import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

export interface MenuItem {
  name: string;
  /** Name of a picture. */
  icon: string;
  onPress: () => void;
  /** At the right end, how it stands. */
  value?: string;
}

/** One way out of a menu. */
export const MenuRow = ({ name, icon, onPress, value }: MenuItem) => (
  <View row ai="center" ao={0.6} onPress={onPress} testID={name} style={styles.row}>
    <Picture name={icon} width={24} />
    <Text f={1} numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {value && (
      <Text fs={16} lh={24} c={Colors.BLUE_BLUE_1}>
        {value}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: 56, paddingHorizontal: 16, gap: 16 },
  name: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});
