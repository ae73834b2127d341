import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { SportKey, SportStatsSummary } from '@/domain/records';
import { skillLevelAngle, skillLevelColors1, skillLevelLocations } from '@/domain/skill';
import { counted } from '@/features/profiles/rules';
import { useAppSelector } from '@/store/hooks';
import { atAngle } from '@/ui/gradient';
import { LineComponent } from '@/ui/LineComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Device, Text, Typo, View } from '@/ui/UiKit';
import { sportLook } from '../sportLooks';
import { Cover, coverHeight } from './Cover';

interface SportSummaryProps {
  sport: SportKey;
  summary: SportStatsSummary;
  position: string;
  onPosition: () => void;
}

/** The player's figures in one sport, above the games that they were the best of. */
export const SportSummary = ({ sport, summary, position, onPosition }: SportSummaryProps) => {
  const rating = useAppSelector(({ loginReducer }) => loginReducer.user.skill_rating?.[sport]) ?? unrated;
  const { games_played, hosted_games, user_stats } = summary;
  const figures = user_stats.sport_stats.find((stats) => stats.sport === sport);
  const { player_ratings = 0, mvp_wins = 0, mvp_votes = 0 } = figures ?? {};
  const { picture, color } = sportLook(sport);
  const fact = [styles.fact, Device.width < 360 && styles.small];
  const tiles = [
    { icon: 'stats_mvps', count: mvp_wins, label: mvp_wins === 1 ? 'MVP' : 'MVPs' },
    { icon: 'stats_votes', count: mvp_votes, label: 'Votes' },
    { icon: 'stats_hosted', count: hosted_games, label: 'Hosted' },
  ];
  return (
    <>
      <Cover color={color} title={['Sport', 'stats']} text={'See how you’ve\nperformed in\nZendaro Games'}>
        <Picture name={picture} width={Math.min(227, Device.width * 0.58)} />
      </Cover>
      <View row center h={56} style={[styles.line, styles.facts]}>
        {rating !== unrated && (
          <>
            <LinearGradient
              colors={skillLevelColors1(rating)}
              locations={skillLevelLocations(rating)}
              {...atAngle(skillLevelAngle(rating))}
              style={styles.rating}
            >
              <Text says={`Rated ${rating}`} style={fact}>
                {rating}
              </Text>
              <Picture name="star-white1" width={13} />
            </LinearGradient>
            <Dot />
          </>
        )}
        <Text numberOfLines={1} style={[fact, { flexShrink: 0 }]}>
          {counted(games_played, 'Game')}
        </Text>
        <Dot />
        <Text numberOfLines={2} style={[fact, { flexShrink: 1 }]}>
          {counted(player_ratings, 'Rating received', 'Ratings received')}
        </Text>
      </View>
      <View row mh={16} mt={14} style={{ gap: 14 }}>
        {tiles.map(({ icon, count, label }) => (
          <View accessible key={label} f={1} center h={128} style={styles.tile}>
            <Picture name={icon} width={26} />
            <Text style={styles.count}>{count}</Text>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
      {sport !== 'swimming' && (
        <View
          row
          ai="center"
          jc="space-between"
          h={56}
          mt={14}
          style={styles.line}
          onPress={onPosition}
          testID="Preferred position"
        >
          <Text style={styles.fact}>Preferred position</Text>
          <View row ai="center" style={{ gap: 10, flexShrink: 1 }}>
            <Text numberOfLines={1} style={[styles.label, { flexShrink: 1 }]}>
              {position}
            </Text>
            <Picture name="front-button-white" width={14} />
          </View>
        </View>
      )}
      <LineComponent style={{ margin: 16, marginTop: 32 }} />
      <View row ai="center" mh={16} mt={16} style={{ gap: 10 }}>
        <Picture name="stats_mvps" width={24} />
        <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
          MVPs won
        </Text>
      </View>
    </>
  );
};

const unrated = -1000;

/** Swimmers have no position. */
export const sportSummaryHeight = (sport: SportKey) =>
  coverHeight + 56 + 14 + 128 + (sport === 'swimming' ? 0 : 14 + 56) + 49 + 16 + 30 + 16;

const Dot = () => <View w={4} h={4} br={2} bg={Colors.WHITE_WHITE_3} />;

const styles = StyleSheet.create({
  line: {
    marginHorizontal: 16,
    paddingHorizontal: 16,
    gap: 12,
    borderWidth: 1,
    borderColor: Colors.CARD_BORDER,
    borderRadius: 14,
    backgroundColor: '#121315',
  },
  facts: { paddingHorizontal: 8, gap: 8 },
  small: { fontSize: 13 },
  rating: {
    height: 28,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderRadius: 14,
  },
  fact: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 21, color: Colors.WHITE_WHITE_1 },
  tile: {
    gap: 6,
    borderWidth: 1,
    borderColor: Colors.CARD_BORDER,
    borderRadius: 14,
    backgroundColor: '#121315',
  },
  count: { fontFamily: 'Nexa-ExtraBold', fontSize: 25, lineHeight: 33, color: Colors.WHITE_WHITE_1 },
  label: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 21, color: Colors.WHITE_2_5 },
});
