import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SportKey } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { modifyUser } from '@/store/actions/account';
import { callToAction } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { getWhiteImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';
import { givenPermissions } from './actions';
import { sportsPicked } from './analytics';
import { sports, sportsFields, stepForPermissions } from './rules';
import { useStep } from './useStep';
import { StepFrame } from './widgets/StepFrame';
import { WideNextButton } from './widgets/WideNextButton';

const SportsInterst = () => {
  const { dispatch, user, saving, failure, run } = useStep();
  const [picked, setPicked] = useState<SportKey[]>([]);

  const selectSport = (sport: SportKey) =>
    setPicked(picked.includes(sport) ? picked.filter((other) => other !== sport) : [...picked, sport]);

  const goNext = () =>
    run(async () => {
      dispatch(sportsPicked(user, picked));
      const given = await givenPermissions();
      return dispatch(modifyUser(user._id, sportsFields(picked, given), stepForPermissions(given)));
    });

  return (
    <StepFrame
      title="What sports do you play?"
      text="Tell us your preferences so that we can personalize Zendaro for you."
      error={failure}
      loading={saving}
      bottom={<WideNextButton onPress={goNext} />}
    >
      <View row style={styles.grid}>
        {sports.map((sport) => (
          <Chip
            key={sport}
            sport={sport}
            selected={picked.includes(sport)}
            onPress={() => selectSport(sport)}
          />
        ))}
      </View>
    </StepFrame>
  );
};

const Chip = ({ sport, selected, onPress }: { sport: string; selected: boolean; onPress: () => void }) => (
  <View
    row
    ai="center"
    role="checkbox"
    aria-checked={selected}
    onPress={onPress}
    testID={`preference${sport}`}
    style={[styles.chip, selected && styles.selected]}
  >
    {selected && <LinearGradient colors={callToAction} style={StyleSheet.absoluteFill} />}
    <View>
      <Picture name={getWhiteImageBasedOnSport(sport)} width={24} />
    </View>
    <Text numberOfLines={1} style={styles.name}>
      {capitalizeFirstLetter(sport)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  grid: { flexWrap: 'wrap', justifyContent: 'space-between', marginTop: 28, rowGap: 12 },
  chip: {
    width: '48.3%',
    height: 58,
    paddingHorizontal: 16,
    gap: 12,
    borderWidth: 1,
    borderColor: Colors.BUTTON_BUTTON_GREY,
    borderRadius: 29,
    overflow: 'hidden',
    backgroundColor: '#141619',
  },
  selected: { borderColor: Colors.BLUE_BLUE_1 },
  name: { flex: 1, fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});

export default SportsInterst;
