import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { AnyGame } from '@/domain/records';
import { gameLevels, skillLevelImage } from '@/domain/skill';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface SkillLevelComponentProps {
  gameData: Pick<AnyGame, 'skill_level'>;
  styles?: StyleProp<ViewStyle>;
}

/** For whom a game is meant. */
export const SkillLevelComponent = ({ gameData, styles: style }: SkillLevelComponentProps) => (
  <View style={style}>
    <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
      Skill Level
    </Text>
    <Text mt={8} mb={18} fs={15} lh={21} c={Colors.WHITE_2_5}>
      These are the levels at which this game is expected to be played at:
    </Text>
    <View row style={styles.boxes}>
      {gameData.skill_level.map(({ max_level }) => {
        const { tag, img } = skillLevelImage(max_level);
        return (
          <View key={tag} center style={styles.box}>
            <View row ai="center" style={styles.line}>
              <Picture name={img} width={14} />
              <Text numberOfLines={1} style={styles.tag}>
                {tag}
              </Text>
            </View>
            <Range top={Number(max_level)} />
          </View>
        );
      })}
    </View>
  </View>
);

const { Beginner, Intermediate, Advanced } = gameLevels;

/** From which rating to which a level goes. */
export const Range = ({ top }: { top: number }) => {
  if (top === Beginner.max) return <Stars texts={[`Upto ${top}`]} />;
  if (top > Intermediate.min && top <= Intermediate.max)
    return <Stars texts={[`${Intermediate.min}`, ` - ${Intermediate.max}`]} />;
  return top === Advanced.max && <Stars texts={[`${Advanced.min}`]} end=" and above" />;
};

/** A star follows each text. */
const Stars = ({ texts, end }: { texts: string[]; end?: string }) => (
  <View row ai="center">
    {texts.map((text) => (
      <View key={text} row ai="center" style={{ gap: 2 }}>
        <Text style={styles.range}>{text}</Text>
        <Picture name="skill_star" width={10} tint="#7B818C" />
      </View>
    ))}
    {end && <Text style={styles.range}>{end}</Text>}
  </View>
);

const styles = StyleSheet.create({
  // Large letters on a small phone need a second line.
  boxes: { gap: 6, flexWrap: 'wrap' },
  // As wide as their words need on a small phone, else nearly alike.
  box: {
    flexGrow: 1,
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: 3,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 10,
  },
  line: { gap: 3 },
  tag: { fontFamily: 'Nexa-TextBold', fontSize: 12, lineHeight: 18, color: Colors.WHITE_WHITE_1 },
  range: { fontSize: 12, lineHeight: 17, color: '#7B818C' },
});
