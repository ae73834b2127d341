import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { go, push } from '@/platform/navigation';
import type { Gradient } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Text, View } from '@/ui/UiKit';

/** Where else to look for people to play with. */
export const DiscoverTiles = () => (
  <View row ph={16} style={{ gap: 12 }}>
    <Tile
      name="Venues"
      picture="discover_venues"
      colors={['#12836B', '#0A3A3A']}
      onPress={() => go('Details')}
    />
    <Tile
      name="Clubs"
      picture="discover_clubs"
      colors={['#2563D9', '#0E2A66']}
      onPress={() => push('DiscoverClubs')}
    />
  </View>
);

interface TileProps {
  name: string;
  picture: string;
  colors: Gradient;
  onPress: () => void;
}

const Tile = ({ name, picture, colors, onPress }: TileProps) => (
  <View f={1} h={discoverHeight} ao={0.9} onPress={onPress} testID={`discover ${name}`} style={styles.tile}>
    <LinearGradient colors={colors} end={{ x: 1, y: 1 }} style={StyleSheet.absoluteFill} />
    <View>
      <Picture name={picture} height={128} />
    </View>
    <Text style={styles.name}>{name}</Text>
  </View>
);

export const discoverHeight = 172;

const styles = StyleSheet.create({
  tile: { alignItems: 'center', borderRadius: 16, overflow: 'hidden' },
  name: { marginTop: 4, fontFamily: 'Nexa-ExtraBold', fontSize: 18, lineHeight: 26, color: '#fff' },
});
