import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Game } from '@/domain/records';
import { LineComponent } from '@/ui/LineComponent';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useNow } from '@/ui/useNow';
import { gameQuestions } from '../questions';

/** What becomes of the money when plans change; several answers can be open. */
export const Questions = ({ game }: { game: Game }) => {
  const [open, setOpen] = useState<string[]>([]);
  const { now } = useNow();
  const questions = gameQuestions(game, now);
  if (questions.length === 0) return null;
  const toggle = (question: string) =>
    setOpen((before) =>
      before.includes(question) ? before.filter((other) => other !== question) : [...before, question],
    );
  return (
    <PageSection heading="Frequently asked questions">
      {questions.map(({ question, answer }, index) => {
        const isOpen = open.includes(question);
        return (
          <View key={question}>
            {index > 0 && <LineComponent />}
            <View
              onPress={() => toggle(question)}
              pv={18}
              aria-expanded={isOpen}
              testID={`question ${index + 1}`}
            >
              <View row ai="center" style={styles.row}>
                <Text f={1} style={styles.question}>
                  {question}
                </Text>
                <View style={isOpen && styles.turned}>
                  <Picture name="chevron-down" width={20} />
                </View>
              </View>
              {isOpen && (
                <Text mt={10} style={styles.answer}>
                  {answer}
                </Text>
              )}
            </View>
          </View>
        );
      })}
    </PageSection>
  );
};

const styles = StyleSheet.create({
  row: { gap: 12 },
  question: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 23, color: Colors.WHITE_WHITE_1 },
  answer: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 23, color: Colors.WHITE_2_5 },
  turned: { transform: [{ rotate: '180deg' }] },
});
