import { StyleSheet, type TextStyle } from 'react-native';
import { Colors, Text } from '@/ui/UiKit';
import type { Target } from '../alertKinds';
import type { Piece } from '../sentence';

interface WordsProps {
  pieces: Piece[];
  onOpen?: (target: Target) => void;
  /** The title of a card. */
  isTitle?: boolean;
}

/** A sentence in which the names stand out. */
export const Words = ({ pieces, onOpen, isTitle }: WordsProps) => (
  <Text numberOfLines={isTitle ? 4 : undefined} style={[styles.plain, isTitle && styles.title]}>
    {pieces.map(({ text, look, opens }, at) =>
      look ? (
        <Text key={at} style={looks[look]} onPress={opens && onOpen && (() => onOpen(opens))}>
          {text}
        </Text>
      ) : (
        text
      ),
    )}
  </Text>
);

const text = { fontFamily: 'Nexa-Regular', fontSize: 16, lineHeight: 25 } as const;

const looks: Record<NonNullable<Piece['look']>, TextStyle> = {
  name: { ...text, fontFamily: 'Nexa-Bold', color: Colors.WHITE_WHITE_1 },
  mention: { ...text, color: Colors.BLUE_BLUE_1 },
};

const styles = StyleSheet.create({
  plain: { ...text, color: Colors.WHITE_WHITE_2 },
  title: { fontFamily: 'Nexa-Bold' },
});
