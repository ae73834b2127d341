import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BackOnPicture } from '@/ui/BackOnPicture';
import { Colors, Text, View } from '@/ui/UiKit';

interface CoverProps {
  /** At the top; it fades into the page. */
  color: string;
  /** The second line is the smaller one. */
  title: [string, string];
  text: string;
  /** At the right. */
  children: ReactNode;
}

/** What a page about the player begins with, in place of a header. */
export const Cover = ({ color, title: [first, second], text, children }: CoverProps) => (
  <View h={coverHeight} style={styles.cover}>
    <LinearGradient
      colors={[color, Colors.BLACK_BG_BLACK]}
      start={{ x: 0, y: -0.1 }}
      end={{ x: 0, y: 1 }}
      style={StyleSheet.absoluteFill}
    />
    <View absolute style={styles.picture}>
      {children}
    </View>
    <View absolute style={styles.words}>
      <View accessible role="heading" aria-label={`${first} ${second}`}>
        <Text style={styles.first}>{first.toUpperCase()}</Text>
        <Text style={styles.second}>{second.toUpperCase()}</Text>
      </View>
      <Text style={styles.text}>{text}</Text>
    </View>
    <BackOnPicture />
  </View>
);

export const coverHeight = 406;

const styles = StyleSheet.create({
  cover: { overflow: 'hidden' },
  picture: { top: 0, bottom: 0, right: 0, justifyContent: 'center' },
  words: { left: 16, top: 128, gap: 36 },
  first: { fontFamily: 'Nexa-Heavy', fontSize: 48, lineHeight: 54, color: Colors.WHITE_WHITE_1 },
  second: {
    fontFamily: 'Nexa-Bold',
    fontSize: 26,
    lineHeight: 34,
    letterSpacing: 4,
    color: Colors.WHITE_WHITE_1,
  },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 23, color: Colors.WHITE_WHITE_2 },
});
