import { StyleSheet } from 'react-native';
import { useWasReadable } from '@/ui/flight';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Strip } from '@/ui/Strip';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import type { DayRow } from '../dayRows';
import { levelsHeight } from './GameDetailsChip';
import { gameCardHeight, LumoCard, useWideCardWidth } from './LumoCard';

/** A day's games side by side. */
export const DayOfGames = ({ day: { key, name, date, weeks, games } }: { day: DayRow }) => {
  const wasReadable = useWasReadable();
  const width = useWideCardWidth();
  return (
    <View testID={`day ${key}`}>
      <View row ai="center" style={styles.head}>
        <View>
          <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
            {name}
          </Text>
          <View h={2} br={1} bg={Colors.BLUE_BLUE_1} />
        </View>
        <View w={5} h={5} br={3} bg={Colors.BLUE_BLUE_1} />
        <Text numberOfLines={1} f={1} fs={16} lh={22} c={Colors.WHITE_2_5}>
          {date}
        </Text>
        {weeks ? <Text style={styles.weeks}>{weeks}</Text> : null}
      </View>
      {wasReadable ? (
        <Strip
          items={games}
          keyOf={({ _id }) => _id}
          itemWidth={width}
          renderItem={(game) => <LumoCard look="list" item={game} width={width} />}
        />
      ) : (
        <ShimmerBlock h={gameCardHeight} w={width} ml={16} br={10} />
      )}
    </View>
  );
};

const headHeight = 84;
const gap = 24;

export const dayOfGamesHeight = ({ games }: DayRow): number => {
  const hasLevels = games.some(({ skill_level }) => skill_level.length > 0);
  return headHeight + gameCardHeight + (hasLevels ? levelsHeight : 0) + gap;
};

const styles = StyleSheet.create({
  head: { height: headHeight, paddingTop: 32, paddingBottom: 20, paddingHorizontal: 16, gap: 10 },
  weeks: {
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '#2F3235',
    borderRadius: 14,
    fontFamily: 'Nexa-TextBold',
    fontSize: 13,
    lineHeight: 26,
    color: Colors.WHITE_WHITE_2,
  },
});
