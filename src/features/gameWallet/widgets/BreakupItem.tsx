import { StyleSheet } from 'react-native';
import { moneyText } from '@/ui/moneyText';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface BreakupItemProps {
  title: string;
  subTitle?: string;
  /** As it is shown. */
  price: string;
  /** Name of a picture. */
  imgUrl?: string;
  /** Explains the row, which then carries the sign for that. */
  onClick?: () => void;
}

/** One part of a refund, or of what left a game's wallet. */
export const BreakupItem = ({ title, subTitle, price, imgUrl = '', onClick }: BreakupItemProps) => (
  <View accessible={!onClick} row ai="center" style={{ gap: 14 }}>
    <View center style={styles.ring}>
      <Picture name={imgUrl} width={24} />
    </View>
    <View f={1} style={{ gap: 2 }}>
      <View row ai="center" as="flex-start" testID={onClick && title} onPress={onClick} style={{ gap: 6 }}>
        <Text numberOfLines={1} style={[moneyText.itemTitle, { flexShrink: 1 }]}>
          {title}
        </Text>
        {onClick && <Picture name="service-info" width={16} />}
      </View>
      {subTitle ? (
        <Text numberOfLines={2} style={moneyText.itemSubtitle}>
          {subTitle}
        </Text>
      ) : null}
    </View>
    <Text numberOfLines={1} style={styles.price}>
      {price}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  ring: { width: 49, height: 49, borderWidth: 1, borderRadius: 25, borderColor: '#2E3336' },
  price: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
