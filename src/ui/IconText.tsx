import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { scaled } from './scaled';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

interface IconTextProps {
  leftIcon?: ReactNode;
  text?: string;
  rightIcon?: ReactNode;
  textstyles?: StyleProp<TextStyle>;
  /** Between an icon and the text. */
  padding?: number;
}

/** A button's label: an icon, the text, an icon. */
export const IconText = ({ leftIcon, text, rightIcon, textstyles, padding = 6 }: IconTextProps) => {
  const gap = text ? scaled(padding) : 0;
  return (
    <View row center style={styles.row}>
      {leftIcon && <View mr={gap}>{leftIcon}</View>}
      {text ? (
        <Text numberOfLines={1} style={[styles.text, textstyles]}>
          {text}
        </Text>
      ) : null}
      {rightIcon && <View ml={gap}>{rightIcon}</View>}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { maxWidth: '100%' },
  text: {
    flexShrink: 1,
    fontFamily: 'Nexa-TextBold',
    fontSize: 14,
    lineHeight: 21,
    color: Colors.WHITE_WHITE_2,
  },
});
