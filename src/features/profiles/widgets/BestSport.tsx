import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { SportKey } from '@/domain/records';
import { skillLevelAngle, skillLevelColors, skillLevelLocations } from '@/domain/skill';
import { atAngle } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { getWhite2ImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';

interface BestSportProps {
  sport: SportKey;
  rating: number;
}

/** How well a player plays the sport that they are best at. */
export const BestSport = ({ sport, rating }: BestSportProps) => (
  <View row ai="center" mt={6} style={styles.line}>
    <Rating rating={rating} />
    <Picture name="star-white1" width={13} />
    <View w={4} h={4} br={2} bg={Colors.WHITE_WHITE_3} />
    <Picture name={getWhite2ImageBasedOnSport(sport)} width={16} label={sport} />
  </View>
);

const Rating = ({ rating }: { rating: number }) => {
  const shown = Math.max(1, rating);
  return rating === -1000 ? (
    <>
      <View style={styles.unrated} />
      <Text style={styles.fact}>-</Text>
    </>
  ) : (
    <>
      <LinearGradient
        colors={skillLevelColors(shown)}
        locations={skillLevelLocations(shown)}
        {...atAngle(skillLevelAngle(shown))}
        style={styles.dot}
      />
      <Text style={styles.fact}>{rating < 1 ? '1.0' : rating}</Text>
    </>
  );
};

const styles = StyleSheet.create({
  line: { gap: 6 },
  fact: { fontSize: 14, lineHeight: 19, color: Colors.WHITE_2_5 },
  dot: { width: 16, height: 16, borderRadius: 8 },
  unrated: {
    width: 17,
    height: 17,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#5C5A5A',
    borderRadius: 8.5,
  },
});
