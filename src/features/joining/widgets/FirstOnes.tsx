import { type ReactNode, useState } from 'react';
import { SeeMore } from '@/ui/SeeMore';
import { View } from '@/ui/UiKit';

interface FirstOnesProps {
  /** How many show before "See More" is pressed. */
  most: number;
  testID: string;
  children: ReactNode[];
}

/** The first rows of a list, and all of them after a press. */
export const FirstOnes = ({ most, testID, children }: FirstOnesProps) => {
  const [isOpen, setOpen] = useState(false);
  const hasMore = !isOpen && children.length > most;
  return (
    <View>
      <View style={{ gap: 28 }}>{hasMore ? children.slice(0, most) : children}</View>
      {hasMore && <SeeMore onPress={() => setOpen(true)} testID={testID} />}
    </View>
  );
};
