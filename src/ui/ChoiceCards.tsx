import { StyleSheet } from 'react-native';
import { Picture } from './Picture';
import { Radio } from './Radio';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

interface ChoiceCardsProps<Value extends string> {
  choices: { value: Value; title: string; icon?: string; text: string }[];
  picked: Value;
  onPick: (value: Value) => void;
}

/** One of a few, each with a line about what it means. */
export const ChoiceCards = <Value extends string>({ choices, picked, onPick }: ChoiceCardsProps<Value>) => (
  <View role="radiogroup" style={styles.cards}>
    {choices.map(({ value, title, icon, text }) => {
      const isPicked = value === picked;
      return (
        <View
          key={value}
          row
          role="radio"
          aria-checked={isPicked}
          testID={title}
          onPress={() => onPick(value)}
          style={[styles.card, isPicked && styles.picked]}
        >
          <Radio checked={isPicked} />
          <View f={1}>
            <View row ai="center" style={{ gap: 6 }}>
              <Text
                c={isPicked ? Colors.WHITE_WHITE_1 : Colors.WHITE_2_5}
                style={Typo.HEADLINEE_NEXA_BOLD_16}
              >
                {title}
              </Text>
              {icon && <Picture name={icon} width={19} />}
            </View>
            <Text mt={4} fs={15} lh={21} c={isPicked ? Colors.WHITE_WHITE_2 : Colors.WHITE_WHITE_3}>
              {text}
            </Text>
          </View>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  cards: { gap: 16 },
  card: {
    gap: 14,
    padding: 18,
    borderWidth: 1,
    borderColor: '#222426',
    borderRadius: 16,
    backgroundColor: '#121315',
  },
  picked: { borderColor: Colors.BLUE_BLUE_1 },
});
