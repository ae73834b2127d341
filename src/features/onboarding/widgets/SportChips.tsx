import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { SportKey } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { callToAction } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { getWhiteImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';

interface SportChipsProps {
  sports: SportKey[];
  isPicked: (sport: SportKey) => boolean;
  onPress: (sport: SportKey) => void;
  /** Only picked sports have their picture. */
  iconsOfPicked?: boolean;
  testID?: string;
}

/** Any number of sports can be picked. */
export const SportChips = ({ sports, isPicked, onPress, iconsOfPicked = false, testID }: SportChipsProps) => (
  <View row style={styles.grid}>
    {sports.map((sport) => {
      const selected = isPicked(sport);
      const hasPicture = selected || !iconsOfPicked;
      return (
        <View
          key={sport}
          row
          ai="center"
          role="checkbox"
          aria-checked={selected}
          onPress={() => onPress(sport)}
          testID={testID ?? `preference${sport}`}
          style={[styles.chip, selected && styles.selected]}
        >
          {selected && <LinearGradient colors={callToAction} style={StyleSheet.absoluteFill} />}
          {hasPicture && (
            <View w={24}>
              <Picture name={getWhiteImageBasedOnSport(sport)} width={24} />
            </View>
          )}
          <Text numberOfLines={1} ta={hasPicture ? 'left' : 'center'} style={styles.name}>
            {capitalizeFirstLetter(sport)}
          </Text>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  chip: {
    width: '48.3%',
    height: 58,
    paddingHorizontal: 12,
    gap: 9,
    borderWidth: 1,
    borderColor: Colors.BUTTON_BUTTON_GREY,
    borderRadius: 29,
    overflow: 'hidden',
    backgroundColor: '#141619',
  },
  selected: { borderColor: Colors.BLUE_BLUE_1 },
  name: { flex: 1, fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
