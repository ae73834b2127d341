import type { StyleProp, ViewStyle } from 'react-native';
import type { GameSkillLevel } from '@/domain/records';
import { skillLevelImage } from '@/domain/skill';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface SkillLevelChipProps {
  skill_level: GameSkillLevel[];
  /** Of every chip. */
  styles?: StyleProp<ViewStyle>;
}

/** The levels that a game is meant for. */
export const SkillLevelChip = ({ skill_level, styles: style }: SkillLevelChipProps) => (
  <View row style={styles.row}>
    {skill_level.map(({ level_type, max_level }) => {
      const { tag, img } = skillLevelImage(max_level);
      return (
        <View key={level_type} row ai="center" style={[styles.chip, style]}>
          <Picture name={img} width={16} />
          <Text style={styles.text}>{tag}</Text>
        </View>
      );
    })}
  </View>
);

const styles = {
  row: { gap: 8, flexWrap: 'wrap' },
  chip: {
    height: 32,
    paddingHorizontal: 12,
    gap: 8,
    borderWidth: 1,
    borderColor: Colors.BUTTON_BUTTON_GREY,
    borderRadius: 16,
  },
  text: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 19, color: Colors.WHITE_WHITE_1 },
} as const;
