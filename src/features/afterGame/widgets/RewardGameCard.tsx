import { StyleSheet } from 'react-native';
import type { RewardPreview } from '@/domain/routes';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { getWhiteImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';

/** A game on its way to a reward: how many players it has of those that it needs. */
export const RewardGameCard = ({ game }: { game: RewardPreview }) => {
  const { venue, name, start_time, time_selected, users = 1, limit, sport } = game;
  const picture = venue?.venue_display_picture;
  return (
    <View row ai="center" style={styles.card}>
      {picture ? (
        <CircularImage url={picture} size={42} />
      ) : (
        <View center style={styles.disc}>
          <Picture name={getWhiteImageBasedOnSport(sport)} width={24} />
        </View>
      )}
      <View f={1} style={{ gap: 2 }}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.time}>
          {[start_time, time_selected].filter(Boolean).join('  •  ')}
        </Text>
      </View>
      <Picture name="People" width={18} />
      <Text style={styles.name}>{`${users}/${limit}`}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { minHeight: 82, padding: 16, gap: 12, borderRadius: 14, backgroundColor: Colors.BLACK_CARD_BLACK },
  disc: { width: 42, height: 42, borderRadius: 21, backgroundColor: '#2B3340' },
  name: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  time: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_2_5 },
});
