import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { PlayerProfile } from '@/domain/records';
import { Divider } from '@/ui/Divider';
import { DonutLoader } from '@/ui/DonutLoader';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { counted } from '../rules';

const radius = 38;

/** How often the player comes to the games that they have joined. Nothing until there is a score. */
export const ReliabilityCard = ({ user }: { user: Pick<PlayerProfile, 'reliability'> }) => {
  const { score = 0, totalGames, noShows } = user.reliability ?? {};
  const shown = Math.round(score);
  const filled = useRisen(shown);
  if (score <= 0) return null;

  const [line, ground] = shown < 50 ? ['#C8515A', '#2A1518'] : [Colors.BLUE_BLUE_1, '#101B31'];
  return (
    <View mt={28}>
      <Divider />
      <Text role="heading" mv={20} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
        Reliability
      </Text>
      <View row ai="center" style={styles.row}>
        <View center w={2 * radius} h={2 * radius}>
          <View absolute w={60} h={60} br={30} bg={ground} />
          <View absolute>
            <DonutLoader radius={radius} strokeWidth={5} color={line} progress={100 - filled} />
          </View>
          <Text style={styles.score}>{`${shown}%`}</Text>
        </View>
        <Text f={1} fs={16} lh={23} c={Colors.WHITE_WHITE_3}>
          <Fact text={counted(totalGames ?? 0, 'Game')} /> joined{'  •  '}
          <Fact text={counted(noShows ?? 0, 'No show')} />
        </Text>
      </View>
    </View>
  );
};

/** A line breaks between two facts, not within one. */
const Fact = ({ text }: { text: string }) => {
  const [number, ...words] = text.split(' ');
  return (
    <Text fs={16} lh={23} c={Colors.WHITE_WHITE_3}>
      <Text style={styles.number}>{number}</Text>
      {`\u00A0${words.join('\u00A0')}`}
    </Text>
  );
};

/** Runs from 0 up to the value. */
const useRisen = (value: number) => {
  const [risen, setRisen] = useState(0);
  useEffect(() => {
    const level = new Animated.Value(0);
    level.addListener((now) => setRisen(now.value));
    Animated.timing(level, { toValue: value, duration: 700, useNativeDriver: false }).start();
    return () => level.removeAllListeners();
  }, [value]);
  return risen;
};

const styles = StyleSheet.create({
  row: { gap: 18 },
  score: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  number: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 23, color: Colors.WHITE_WHITE_1 },
});
