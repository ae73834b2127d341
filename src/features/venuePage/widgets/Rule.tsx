import { Colors, Text, View } from '@/ui/UiKit';

/** One of a venue's rules; its further lines start under the first one's text. */
export const Rule = ({ text }: { text: string }) => (
  <View row>
    <Text aria-hidden style={style}>
      {'•  '}
    </Text>
    <Text f={1} style={[style, { minWidth: 0 }]}>
      {text}
    </Text>
  </View>
);

const style = {
  fontFamily: 'Nexa-TextRegular',
  fontSize: 16,
  lineHeight: 23,
  color: Colors.WHITE_WHITE_2,
} as const;
