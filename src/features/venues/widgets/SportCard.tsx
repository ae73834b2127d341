import { LinearGradient } from 'expo-linear-gradient';
import type { SportKey } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { Picture } from '@/ui/Picture';
import { Text, View } from '@/ui/UiKit';

interface SportCardProps {
  sport: SportKey;
  onPress: (sport: SportKey) => void;
  testID: string;
  width?: number;
}

/** A sport to pick, with its own colours. */
export const SportCard = ({ sport, onPress, testID, width = sportCardWidth }: SportCardProps) => {
  const { title, from, to } = looks[sport] ?? newSport;
  const height = (width * 140) / 128;
  return (
    <View w={width} h={height} onPress={() => onPress(sport)} testID={testID} style={styles.card}>
      <LinearGradient colors={[from, to]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }}>
        <Picture name={`${sport in looks ? sport : 'football'}_bg`} width={width} height={height} />
      </LinearGradient>
      <Text style={[styles.title, { color: title }]}>{capitalizeFirstLetter(sport)}</Text>
    </View>
  );
};

export const sportCardWidth = 128;

const looks: Record<SportKey, { title: string; from: string; to: string }> = {
  football: { title: '#C06715', from: '#F9EACD', to: '#F9D48C' },
  basketball: { title: '#3C08AA', from: '#F0EBFC', to: '#C0A8F6' },
  cricket: { title: '#268D06', from: '#E0F6D9', to: '#8DE870' },
  badminton: { title: '#B70C18', from: '#F8D3D6', to: '#F5969E' },
  swimming: { title: '#1B515E', from: '#90F3FA', to: '#306291' },
  pickleball: { title: '#A13110', from: '#F7DC97', to: '#A74B4B' },
  tennis: { title: '#084C3E', from: '#11998E', to: '#73DD9B' },
  squash: { title: '#0A3561', from: '#A8DAFF', to: '#0F49A1' },
  padel: { title: '#A0235F', from: '#F9C4DD', to: '#CF4971' },
};

/** One that the backend has added since this version of the app. */
const newSport = { title: '#C06715', from: '#F8D3D6', to: '#F5969E' };

const styles = {
  card: { borderRadius: 8, overflow: 'hidden' },
  title: {
    position: 'absolute',
    top: 12,
    alignSelf: 'center',
    fontFamily: 'Nexa-ExtraBold',
    fontSize: 16,
    lineHeight: 22,
  },
} as const;
