import { StyleSheet, Text } from 'react-native';
import { inWords } from '@/domain/comments';
import { Colors } from './UiKit';

/** The words of a comment, for a text that gives them their face. Who is mentioned stands out. */
export const getMessageView = (message: string) =>
  inWords(message).map(({ text, isMention }, at) =>
    isMention ? (
      <Text key={at} allowFontScaling={false} style={styles.mention}>
        {text}
      </Text>
    ) : (
      text
    ),
  );

const styles = StyleSheet.create({ mention: { color: Colors.BLUE_BLUE_1 } });
