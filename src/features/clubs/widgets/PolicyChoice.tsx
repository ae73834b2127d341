import { StyleSheet } from 'react-native';
import type { ClubPolicy } from '@/domain/records';
import { back } from '@/platform/navigation';
import { GradientButton } from '@/ui/GradientButton';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Radio } from '@/ui/Radio';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { policyName } from './PolicyCard';

export interface PolicyTexts {
  heading: string;
  /** What each choice means. */
  all: string;
  captain: string;
}

interface PolicyChoiceProps extends PolicyTexts {
  picked: ClubPolicy;
  onPick: (policy: ClubPolicy) => void;
  isReady: boolean;
  onSave: () => void;
}

/** All members, or captains alone. */
export const PolicyChoice = ({ heading, picked, onPick, isReady, onSave, ...texts }: PolicyChoiceProps) => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading={heading} onPress={() => back()} />
    <View ph={16} pt={28} role="radiogroup" style={styles.cards}>
      {(['all', 'captain'] as const).map((policy) => {
        const isPicked = policy === picked;
        return (
          <View
            key={policy}
            row
            role="radio"
            aria-checked={isPicked}
            testID={policyName(policy)}
            onPress={() => onPick(policy)}
            style={[styles.card, isPicked && styles.picked]}
          >
            <Radio checked={isPicked} />
            <View f={1}>
              <Text
                c={isPicked ? Colors.WHITE_WHITE_1 : Colors.WHITE_2_5}
                style={Typo.HEADLINEE_NEXA_BOLD_16}
              >
                {policyName(policy)}
              </Text>
              <Text mt={4} fs={15} lh={21} c={isPicked ? Colors.WHITE_WHITE_2 : Colors.WHITE_WHITE_3}>
                {texts[policy]}
              </Text>
            </View>
          </View>
        );
      })}
    </View>
    <GradientButton button_text="Save" isActive={isReady} onPress={() => isReady && onSave()} />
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
