import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Capsule, type CapsuleProps } from './Capsule';
import { IconText } from './IconText';
import { View, type ViewProps } from './View';

interface RoundedButtonProps
  extends Omit<ViewProps, 'children'>,
    Pick<CapsuleProps, 'colors' | 'borderColor' | 'horizontalPadding'> {
  text?: string;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  textstyles?: StyleProp<TextStyle>;
  padding?: number;
}

/** A small button as large as its label. */
export const RoundedButton = ({
  text,
  leftIcon,
  rightIcon,
  textstyles,
  padding = 8,
  horizontalPadding,
  colors,
  borderColor,
  testID = text || undefined,
  ...pressable
}: RoundedButtonProps) => (
  <View ao={0.9} testID={testID} {...pressable}>
    <Capsule
      verticalPadding={padding}
      horizontalPadding={horizontalPadding || padding}
      colors={colors}
      borderColor={borderColor}
    >
      <IconText text={text} leftIcon={leftIcon} rightIcon={rightIcon} textstyles={textstyles} />
    </Capsule>
  </View>
);
