import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SportKey } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { BottomSheet } from '@/ui/BottomSheet';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { Picture } from '@/ui/Picture';
import { getGreySportImage } from '@/ui/sportPictures';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface SportFilterProps {
  sportEnabled: boolean;
  /** Hides the sheet. */
  onBackPress: () => void;
  onApplyFilter: (sports: SportKey[]) => void;
  onClearFilter: () => void;
}

const rows: SportKey[][] = [
  ['football', 'badminton'],
  ['cricket', 'basketball'],
];

/** The sports of a game drop. What was ticked last is there again when the sheet is opened anew. */
export const SportFilter = ({
  sportEnabled,
  onBackPress,
  onApplyFilter,
  onClearFilter,
}: SportFilterProps) => {
  const [ticked, setTicked] = useState<SportKey[]>([]);
  const [isActive, setActive] = useState(false);

  const toggle = (sport: SportKey) => {
    setTicked(ticked.includes(sport) ? ticked.filter((other) => other !== sport) : [...ticked, sport]);
    setActive(true);
  };
  const apply = () => {
    if (!isActive) return;
    onBackPress();
    onApplyFilter(ticked);
  };
  const clear = () => {
    setTicked([]);
    setActive(false);
    onBackPress();
    onClearFilter();
  };

  return (
    <BottomSheet visible={sportEnabled} onBack={clear} label="Sports">
      <View ph={16} pt={28} pb={20}>
        <View row ai="center" jc="space-between" mb={20}>
          <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
            Sports
          </Text>
          {ticked.length > 0 && (
            <View onPress={clear} testID="Clear" hitSlop={12}>
              <Text c={Colors.BLUE_BLUE_1} style={Typo.C_3_SEE_ALL_NEXA_BOLD_14_1}>
                Clear
              </Text>
            </View>
          )}
        </View>
        <View style={{ gap: 12 }}>
          {rows.map((sports) => (
            <View row key={sports[0]} style={{ gap: 12 }}>
              {sports.map((sport) => (
                <SportOption
                  key={sport}
                  sport={sport}
                  isSelected={ticked.includes(sport)}
                  onPress={() => toggle(sport)}
                />
              ))}
            </View>
          ))}
        </View>
        <View mt={28}>
          <CapsuleButton
            text="Apply"
            type="popup"
            height={52}
            onPress={apply}
            colors={isActive ? undefined : ['#202226', '#202226']}
            textstyles={[Typo.HEADLINEE_NEXA_BOLD_16, { color: isActive ? '#fff' : Colors.WHITE_WHITE_3 }]}
          />
        </View>
        <View center h={52} mt={8} onPress={clear} testID="Cancel">
          <Text c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
            Cancel
          </Text>
        </View>
      </View>
    </BottomSheet>
  );
};

interface SportOptionProps {
  sport: SportKey;
  isSelected: boolean;
  onPress: () => void;
}

const SportOption = ({ sport, isSelected, onPress }: SportOptionProps) => (
  <View
    f={1}
    center
    pb={16}
    role="checkbox"
    aria-checked={isSelected}
    ao={1}
    onPress={onPress}
    testID={capitalizeFirstLetter(sport)}
    style={[styles.option, isSelected && styles.selected]}
  >
    <Picture name={isSelected ? `filter_${sport}_active` : getGreySportImage(sport)} width={72} />
    <LinearGradient
      pointerEvents="none"
      colors={isSelected ? ['rgba(18, 30, 53, 0)', '#121E35'] : ['rgba(24, 26, 28, 0)', '#181A1C']}
      locations={[0.5, 0.85]}
      style={StyleSheet.absoluteFill}
    />
    <Text c={Colors.WHITE_WHITE_1} style={[Typo.HEADLINEE_NEXA_BOLD_16, styles.name]}>
      {capitalizeFirstLetter(sport)}
    </Text>
    <View center style={[styles.tick, isSelected && styles.ticked]}>
      {isSelected && <Picture name="tick" width={13} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  option: {
    aspectRatio: 4 / 3,
    borderWidth: 1,
    borderColor: '#2B2E33',
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: '#181A1C',
  },
  selected: { borderColor: '#376DC8', backgroundColor: '#121E35' },
  name: { position: 'absolute', bottom: 12 },
  tick: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 22,
    height: 22,
    borderWidth: 1.5,
    borderColor: '#4A515A',
    borderRadius: 11,
  },
  ticked: { borderColor: '#376DC8', backgroundColor: '#376DC8' },
});
