import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { scaled } from './scaled';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

interface IconTextButtonProps {
  leftIcon?: ReactNode;
  text?: string;
  rightEndIcon?: ReactNode;
  textStyles?: StyleProp<TextStyle>;
  verticalPadding?: number;
  onClick?: () => void;
}

/** A row that acts as a button, with an element at its far end. */
export const IconTextButton = ({
  leftIcon,
  text,
  rightEndIcon,
  textStyles,
  verticalPadding = 18,
  onClick,
}: IconTextButtonProps) => (
  <View
    row
    ai="center"
    jc="space-between"
    w="100%"
    pv={verticalPadding}
    ao={1}
    onPress={() => onClick?.()}
    testID={text || undefined}
  >
    <View row ai="center" style={styles.start}>
      {leftIcon && <View mr={scaled(10)}>{leftIcon}</View>}
      {text ? <Text style={[styles.text, textStyles]}>{text}</Text> : null}
    </View>
    {rightEndIcon}
  </View>
);

const styles = StyleSheet.create({
  start: { flexShrink: 1 },
  text: {
    flexShrink: 1,
    marginTop: 2,
    fontFamily: 'Nexa-Bold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
});
