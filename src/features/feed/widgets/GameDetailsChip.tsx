import { StyleSheet } from 'react-native';
import { getDay, isItTodayrTom } from '@/domain/days';
import type { ListedGame } from '@/domain/records';
import { skillLevelImage } from '@/domain/skill';
import { india } from '@/domain/time';
import { dayIcons } from '@/domain/timeOfDay';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { FillMeter } from './FillMeter';

interface GameDetailsChipProps {
  game: ListedGame;
  /** Names the venue in place of the day, which stands above the list. */
  list?: boolean;
  levels?: boolean;
}

/** Under a game's card: when it is, how full it is, and for whom. */
export const GameDetailsChip = ({ game, list = false, levels = false }: GameDetailsChipProps) => {
  const { limit, users, offline_users = [], skill_level } = game;
  const { name, area } = game.venue.venue;
  const [start, end] = [india(game.start_time), india(game.end_time)];
  const day = useAsOfNow((now) =>
    isItTodayrTom(start, now) ? getDay(start, now) : start.format('dddd, MMM D'),
  );
  return (
    <View style={{ gap: 12 }}>
      <View row ai="flex-end" jc="space-between" style={{ gap: 8 }}>
        <View f={1}>
          {!list && <Text style={styles.day}>{day}</Text>}
          <View row ai="center" style={{ gap: 6 }}>
            <Picture name={dayIcons(start.hour()).img} width={16} />
            <Text numberOfLines={1} style={list ? styles.day : styles.time}>
              {`${start.format('h:mm a')} - ${end.format('h:mm a')}`}
            </Text>
          </View>
          {list && (
            <Text numberOfLines={1} style={styles.time}>
              {`${name}, ${area}`}
            </Text>
          )}
        </View>
        <FillMeter joined={users.length + offline_users.length} limit={limit} />
      </View>
      {levels && skill_level.length > 0 && (
        <View row style={{ gap: 8 }}>
          {skill_level.map(({ max_level }) => {
            const { tag, img } = skillLevelImage(max_level);
            return (
              <View key={tag} row ai="center" style={styles.skill}>
                <Picture name={img} width={14} />
                <Text style={styles.skillName}>{tag}</Text>
              </View>
            );
          })}
        </View>
      )}
    </View>
  );
};

/** What the levels add to the card. */
export const levelsHeight = 40;

const styles = StyleSheet.create({
  day: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  time: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_2_5 },
  skill: {
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: Colors.SEPERATOR_SEPERATOR,
    gap: 6,
  },
  skillName: { fontFamily: 'Nexa-TextRegular', fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_2 },
});
