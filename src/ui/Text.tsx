import type { Ref } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { pressedByEnter } from './pressedByKey';
import { SaidAloud } from './SaidAloud';
import { type ShortStyles, spacing, takeShortStyles } from './shortStyles';

interface TextProps extends Omit<NativeTextProps, 'style'>, ShortStyles<typeof shortStyles> {
  /** Comes last and wins over the short properties. */
  style?: StyleProp<TextStyle>;
  ref?: Ref<NativeText>;
  /** A little heavier. */
  b?: boolean;
  fw_600?: boolean;
  fw_700?: boolean;
  /** The size of a header. */
  h?: boolean;
  /** Underlined. */
  ul?: boolean;
  italic?: boolean;
  /** What a screen reader says in place of the words. */
  says?: string;
}

/** The kit's text. The system's font size never enlarges it. */
export const Text = (props: TextProps) => {
  const { style: short, rest } = takeShortStyles(props, shortStyles);
  const { b, fw_600, fw_700, h, ul, italic, says, style, ...native } = rest;
  const text = (
    <NativeText
      {...native}
      {...(native.onPress && pressedByEnter)}
      {...(says && { 'aria-label': says })}
      // A browser reads other words out only for a picture; a phone would call the text one.
      {...(says && Platform.OS === 'web' && ({ role: 'img' } as const))}
      allowFontScaling={false}
      style={[
        styles.base,
        h && styles.header,
        ul && styles.underlined,
        short,
        b && Platform.OS !== 'ios' ? styles.medium : styles.weight,
        fw_700 && styles.extraBold,
        fw_600 && styles.bold,
        italic && styles.italic,
        style,
      ]}
    />
  );
  if (native.role !== 'alert' && native.role !== 'status') return text;
  return (
    <>
      {text}
      <SaidAloud words={String(native.children ?? '')} />
    </>
  );
};

const shortStyles = {
  ...spacing,
  ff: 'fontFamily',
  c: 'color',
  fs: 'fontSize',
  lh: 'lineHeight',
  ta: 'textAlign',
  td: 'textDecorationLine',
  o: 'opacity',
} as const;

const styles = StyleSheet.create({
  base: { color: 'black', fontSize: 14, lineHeight: 18, fontFamily: 'Nexa-TextRegular' },
  header: { fontSize: 16, lineHeight: 20 },
  weight: { fontWeight: '500' },
  medium: { fontFamily: 'Nexa-Medium' },
  bold: { fontFamily: 'Nexa-Bold' },
  extraBold: { fontFamily: 'Nexa-ExtraBold' },
  underlined: { textDecorationLine: 'underline' },
  italic: { fontStyle: 'italic' },
});
