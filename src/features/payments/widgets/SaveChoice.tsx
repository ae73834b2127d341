import type { ReactNode } from 'react';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

interface SaveChoiceProps {
  isSaved: boolean;
  /** Without it the tick only tells. */
  onChange?: (isSaved: boolean) => void;
  testID: string;
  /** What the tick says. */
  children: ReactNode;
}

/** Whether a way to pay or to be paid is kept for the next time. */
export const SaveChoice = ({ isSaved, onChange, testID, children }: SaveChoiceProps) => (
  <View
    row
    mt={24}
    ai="flex-start"
    role="checkbox"
    aria-checked={isSaved}
    testID={testID}
    onPress={onChange && (() => onChange(!isSaved))}
    style={{ gap: 12 }}
  >
    <View
      center
      w={22}
      h={22}
      br={6}
      bw={1}
      bc={isSaved ? '#2B69D6' : '#5A6580'}
      bg={isSaved ? '#2B69D6' : 'transparent'}
    >
      {isSaved && <Picture name="tick" width={14} />}
    </View>
    <View f={1}>{children}</View>
  </View>
);
