import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { Gradient } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface EntranceCardProps {
  title: string;
  text: string;
  /** On a chip below the text. */
  offer?: string;
  /** Name of the picture at the right, which is as high as the card. */
  picture: string;
  height: number;
  colors: Gradient;
  onPress: () => void;
}

/** One of Home's large ways into the app. */
export const EntranceCard = ({ title, text, offer, picture, height, colors, onPress }: EntranceCardProps) => (
  <View h={height} style={styles.card} testID={title} onPress={onPress} ao={0.9}>
    <LinearGradient
      colors={colors}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={StyleSheet.absoluteFill}
    />
    <View style={styles.picture}>
      <Picture name={picture} height={height} />
    </View>
    <View f={1} jc="center" pl={18}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
      {offer && (
        <View row ai="center" style={styles.offer}>
          <Picture name="coupon-discount-card" width={16} />
          <Text style={styles.offerText}>{offer}</Text>
        </View>
      )}
    </View>
  </View>
);

/** What stands in the picture is as wide on every phone. */
const besidePicture = 165;

const styles = StyleSheet.create({
  card: { marginTop: 16, marginHorizontal: 16, borderRadius: 16, overflow: 'hidden' },
  picture: { position: 'absolute', right: 0, top: 0 },
  title: {
    marginRight: besidePicture,
    fontFamily: 'Nexa-ExtraBold',
    fontSize: 26,
    lineHeight: 34,
    color: '#fff',
  },
  text: {
    marginTop: 2,
    marginRight: besidePicture,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 15,
    lineHeight: 21,
    color: '#E3ECFF',
  },
  offer: {
    alignSelf: 'flex-start',
    marginTop: 12,
    height: 26,
    paddingLeft: 7,
    paddingRight: 11,
    gap: 5,
    borderRadius: 13,
    backgroundColor: 'rgba(6, 16, 42, 0.55)',
  },
  offerText: { fontFamily: 'Nexa-TextBold', fontSize: 12, lineHeight: 16, color: Colors.WHITE_WHITE_1 },
});
