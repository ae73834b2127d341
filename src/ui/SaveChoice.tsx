import type { ReactNode } from 'react';
import { Picture } from './Picture';
import { View } from './UiKit';

interface SaveChoiceProps {
  isSaved: boolean;
  /** Without it the tick only tells. */
  onChange?: (isSaved: boolean) => void;
  testID: string;
  /** What the tick says. */
  children: ReactNode;
  /** A press on the words explains them, and the box alone changes the choice: it needs its own name. */
  explained?: { name: string; onPress: () => void };
}

/** Whether a way to pay or to be paid is kept for the next time. */
export const SaveChoice = ({ isSaved, onChange, testID, children, explained }: SaveChoiceProps) => {
  const choice = {
    role: 'checkbox',
    'aria-checked': isSaved,
    'aria-label': explained?.name,
    testID,
    ...(onChange ? { onPress: () => onChange(!isSaved) } : { accessible: true, 'aria-disabled': true }),
  } as const;
  return (
    <View row mt={24} ai="flex-start" style={{ gap: 12 }} {...(!explained && choice)}>
      <View
        center
        w={22}
        h={22}
        br={6}
        bw={1}
        bc={isSaved ? '#2B69D6' : '#5A6580'}
        bg={isSaved ? '#2B69D6' : 'transparent'}
        hitSlop={11}
        {...(explained && choice)}
      >
        {isSaved && <Picture name="tick" width={14} />}
      </View>
      <View f={1} onPress={explained?.onPress}>
        {children}
      </View>
    </View>
  );
};
