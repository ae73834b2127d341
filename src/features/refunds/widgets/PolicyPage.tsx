import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { back } from '@/platform/navigation';
import { Divider } from '@/ui/Divider';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { moneyText } from '@/ui/moneyText';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface Rule {
  text: string;
  /** Above the text. */
  picture?: string;
  /** Below it: an example. */
  more?: ReactNode;
}

interface PolicyPageProps {
  heading: string;
  picture: ReactNode;
  title: string;
  rules: Rule[];
  /** After the rules. */
  children?: ReactNode;
}

/** Explains what becomes of players' money, rule by rule. */
export const PolicyPage = ({ heading, picture, title, rules, children }: PolicyPageProps) => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading={heading} onPress={() => back()} />
    <View scroll f={1} cStyle={styles.page}>
      {picture}
      <Text role="heading" style={moneyText.heading}>
        {title}
      </Text>
      {rules.map(({ text, picture, more }, at) => (
        <View key={text} style={styles.rule}>
          {at > 0 && <Divider styles={styles.line} />}
          <Text style={styles.tag}>{`RULE ${at + 1}`}</Text>
          {picture && <Picture name={picture} width={30} />}
          <RuleText text={text} />
          {more}
        </View>
      ))}
      {children}
    </View>
  </View>
);

export const RuleText = ({ text }: { text: string }) => <Text style={styles.text}>{text}</Text>;

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 32, paddingBottom: 80, gap: 24 },
  rule: { gap: 16 },
  line: { marginBottom: 8 },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 4,
    overflow: 'hidden',
    fontFamily: 'Nexa-ExtraBold',
    fontSize: 13,
    lineHeight: 18,
    color: Colors.WHITE_WHITE_3,
    backgroundColor: 'rgba(39, 42, 46, 0.6)',
  },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});
