import { useEffect, useRef, useState } from 'react';
import { positionsIn, withPosition } from '@/domain/positions';
import type { SportKey } from '@/domain/records';
import { say } from '@/platform/shortMessage';
import { alterUser } from '@/store/actions/account';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { BottomSheet } from '@/ui/BottomSheet';
import { Button } from '@/ui/Button';
import { callToAction } from '@/ui/gradient';
import { Radio } from '@/ui/Radio';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { WideCapsuleButton } from '@/ui/WideCapsuleButton';

interface PlayerPreferencePromptProps {
  sport_name: SportKey;
  valid: boolean;
  cancel: () => void;
  /** The question is answered, and the player goes on with what they were about to do. */
  handleContinue: () => void;
}

/** Asks players how they play a sport, before they do something with their first game of it. */
export const PlayerPreferencePrompt = ({ valid, ...prompt }: PlayerPreferencePromptProps) => {
  const isOpen = useRef(valid);
  useEffect(() => {
    isOpen.current = valid;
  }, [valid]);
  // Whoever closes the sheet while the answer is on its way wants to go nowhere.
  const goOn = () => {
    if (isOpen.current) prompt.handleContinue();
  };
  return (
    <BottomSheet visible={valid} onBack={prompt.cancel} label={positionsIn(prompt.sport_name).question}>
      {/* Each opening begins anew. */}
      {valid && <Question {...prompt} handleContinue={goOn} />}
    </BottomSheet>
  );
};

const Question = ({ sport_name, cancel, handleContinue }: Omit<PlayerPreferencePromptProps, 'valid'>) => {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
  const { question, options } = positionsIn(sport_name);
  const [chosen, setChosen] = useState<string | undefined>(options[0]);
  const { isBusy, run } = useTask();

  const save = () =>
    run(async () => {
      if (!chosen) return;
      const sports_interest = withPosition(user.sports_interest, sport_name, chosen);
      const answer = await dispatch(alterUser(user._id, { sports_interest }));
      // No reason to hold anybody up: the next game asks again.
      if (!answer.ok) say(answer.message);
      handleContinue();
      return answer;
    });

  return (
    <View ph={16} pt={28} pb={20}>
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
            loader={isBusy}
            onPress={save}
          />
        </View>
      </View>
    </View>
  );
};
