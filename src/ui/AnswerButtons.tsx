import { ActivityIndicator, StyleSheet } from 'react-native';
import { announce } from '@/platform/announce';
import { say } from '@/platform/shortMessage';
import type { Answer } from '@/server/ask';
import { PrimaryButton } from './PrimaryButton';
import { Colors } from './theme';
import { useTask } from './useTask';
import { View } from './View';

interface AnswerButtonsProps {
  yes?: string;
  no?: string;
  /** Whose question it is: tells the buttons of a list apart. */
  of: string;
  onAnswer: (isYes: boolean) => Promise<Answer<unknown> | undefined>;
}

/** Answers somebody's question on the spot. A spinner stands in their place meanwhile. */
export const AnswerButtons = ({ yes = 'Accept', no = 'Decline', of, onAnswer }: AnswerButtonsProps) => {
  const { isBusy, run } = useTask();
  const press = (isYes: boolean) =>
    run(async () => {
      const answer = await onAnswer(isYes);
      if (answer?.ok === false) say(answer.message);
      else announce(`${done(isYes ? yes : no)} ${of}`);
      return answer;
    });

  if (isBusy)
    return <ActivityIndicator color={Colors.BLUE_BLUE_1} style={styles.waiting} testID="answering" />;
  return (
    <View row style={styles.buttons}>
      <PrimaryButton
        text={yes}
        testID={`${yes} ${of}`}
        aria-label={`${yes} ${of}`}
        height={height}
        textstyles={styles.text}
        style={styles.button}
        onPress={() => press(true)}
      />
      <PrimaryButton
        text={no}
        testID={`${no} ${of}`}
        aria-label={`${no} ${of}`}
        height={height}
        colors={[Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK]}
        borderColor={Colors.BUTTON_BUTTON_GREY}
        textstyles={styles.text}
        style={styles.button}
        onPress={() => press(false)}
      />
    </View>
  );
};

/** The buttons leave with the question: whoever only hears the page would not know. */
const done = (word: string) => `${word}${word.endsWith('e') ? 'd' : 'ed'}`;

const height = 40;

const styles = StyleSheet.create({
  buttons: { gap: 8 },
  button: { width: 120, flexShrink: 1 },
  text: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  waiting: { height, width: height },
});
