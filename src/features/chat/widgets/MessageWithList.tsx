import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { india } from '@/domain/time';
import { CircularImage } from '@/ui/CircularImage';
import { Colors, Text, View } from '@/ui/UiKit';
import { Time } from './Time';

interface MessageWithListProps {
  /** The bot's picture. */
  url?: string;
  message: string;
  /** Told the text of the chosen option. */
  clickedMesage?: (text: string) => void;
}

/** How the support's bot greets the player: with the usual issues to choose from. */
export const MessageWithList = ({ url, message, clickedMesage }: MessageWithListProps) => {
  const [time] = useState(() => india(new Date()).format('h:mm a'));
  return (
    <View row mb={16} style={styles.greeting}>
      <CircularImage url={url} size={30} defaultImage="empty_user_profile" />
      <View style={styles.column}>
        <View style={styles.card}>
          <View style={styles.bubble}>
            <Text fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
              {message}
            </Text>
          </View>
          {options.map((option, at) => (
            <View
              key={option}
              center
              onPress={() => clickedMesage?.(option)}
              testID={option}
              style={[styles.option, at > 0 && styles.line]}
            >
              <Text ta="center" fs={15} lh={20} c={Colors.BLUE_BLUE_1}>
                {option}
              </Text>
            </View>
          ))}
        </View>
        <Time text={time} type="RECEIVER" />
      </View>
    </View>
  );
};

const options = [
  'I have payment failure related issues',
  'Refund related issues',
  'Venue related issue',
  'Others',
];

const styles = StyleSheet.create({
  greeting: { gap: 10 },
  column: { flex: 1, paddingRight: 28 },
  card: { overflow: 'hidden', borderWidth: 1, borderColor: '#2E3336', borderRadius: 20 },
  bubble: { paddingHorizontal: 14, paddingVertical: 12, backgroundColor: '#222427' },
  option: { minHeight: 46, paddingHorizontal: 12, paddingVertical: 12 },
  line: { borderTopWidth: 1, borderTopColor: Colors.SEPERATOR_SEPERATOR },
});
