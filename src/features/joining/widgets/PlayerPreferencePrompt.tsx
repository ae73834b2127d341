import { useState } from 'react';
import { positionsIn } from '@/domain/positions';
import type { SportKey } from '@/domain/records';
import { say } from '@/platform/shortMessage';
import { savePosition } from '@/store/actions/account';
import { useAppDispatch } from '@/store/hooks';
import { BottomSheet } from '@/ui/BottomSheet';
import { Button } from '@/ui/Button';
import { callToAction } from '@/ui/gradient';
import { Radio } from '@/ui/Radio';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { WideCapsuleButton } from '@/ui/WideCapsuleButton';

interface PlayerPreferencePromptProps {
  sport_name: SportKey;
  valid: boolean;
  /** Changes the answer that was given before; "" for none. Without it the first one is suggested. */
  position?: string;
  cancel: () => void;
  /** The question is answered, and the player goes on with what they were about to do. */
  handleContinue: () => void;
}

/** Asks players how they play a sport, before they do something with their first game of it. */
export const PlayerPreferencePrompt = ({ valid, ...prompt }: PlayerPreferencePromptProps) => (
  <BottomSheet visible={valid} onBack={prompt.cancel} label={positionsIn(prompt.sport_name).question}>
    {/* Each opening begins anew. */}
    {valid && <Question {...prompt} />}
  </BottomSheet>
);

const Question = ({
  sport_name,
  position,
  cancel,
  handleContinue,
}: Omit<PlayerPreferencePromptProps, 'valid'>) => {
  const dispatch = useAppDispatch();
  const { question, options } = positionsIn(sport_name);
  const [chosen, setChosen] = useState(
    position === undefined ? options[0] : options.find((option) => option === position),
  );

  const save = async () => {
    if (!chosen) return;
    const saving = dispatch(savePosition(sport_name, chosen));
    handleContinue();
    const answer = await saving;
    // Who was about to do something else is asked again with the next game.
    if (!answer.ok && position !== undefined) say(answer.message);
  };

  return (
    <View ph={16} pt={28} pb={28}>
      <Text role="heading" mb={16} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
        {question}
      </Text>
      {options.map((option) => (
        <View
          key={option}
          row
          ai="center"
          pv={12}
          role="radio"
          aria-checked={option === chosen}
          onPress={() => setChosen(option === chosen ? undefined : option)}
          testID={option}
          style={{ gap: 14 }}
        >
          <Radio checked={option === chosen} />
          <Text fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
            {option}
          </Text>
        </View>
      ))}
      <View row mt={24} style={{ gap: 12 }}>
        <View f={1}>
          <Button text="Cancel" actionActive w="100%" h={52} onPress={cancel} />
        </View>
        <View f={1}>
          <WideCapsuleButton
            text="Save"
            height={52}
            colors={chosen ? callToAction : ['#191A1C', '#191A1C']}
            disabled={!chosen}
            textstyles={[
              Typo.HEADLINEE_NEXA_BOLD_16,
              { color: chosen ? Colors.WHITE_WHITE_1 : Colors.WHITE_WHITE_3 },
            ]}
            onPress={save}
          />
        </View>
      </View>
    </View>
  );
};
