import { ScrollView, StyleSheet } from 'react-native';
import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import type { Block } from '../legal/block';

/** One of the app's legal documents, whole and without a network. */
export const LegalText = ({ heading, blocks }: { heading: string; blocks: Block[] }) => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading={heading} onPress={() => back()} />
    <ScrollView
      overScrollMode="always"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.document}
    >
      {blocks.map(([look, text]) => (
        <Text key={text} role={look === 'heading' ? 'heading' : undefined} style={looks[look]}>
          {text}
        </Text>
      ))}
    </ScrollView>
  </View>
);

const body = {
  marginBottom: 10,
  paddingLeft: 10,
  fontFamily: 'Nexa-TextRegular',
  fontSize: 14,
  lineHeight: 23,
  color: Colors.WHITE_WHITE_2,
} as const;
const heading = {
  marginTop: 22,
  marginBottom: 12,
  fontFamily: 'Nexa-TextBold',
  fontSize: 16,
  lineHeight: 24,
  color: Colors.WHITE_WHITE_1,
} as const;

const looks = StyleSheet.create({
  heading: { ...heading, textDecorationLine: 'underline' },
  subheading: { ...body, marginTop: 6, textDecorationLine: 'underline' },
  body,
  flush: { ...body, paddingLeft: 0 },
  item: { ...body, paddingLeft: 20 },
  clause: { ...body, paddingLeft: 15, fontFamily: 'Nexa-TextBold', lineHeight: 21 },
  addressee: { ...heading, marginTop: 0, textAlign: 'center' },
});

const styles = StyleSheet.create({
  // The last paragraph can be scrolled clear of the bottom edge.
  document: { paddingTop: 24, paddingHorizontal: 16, paddingBottom: 200 },
});
