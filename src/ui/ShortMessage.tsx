import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { onShortMessage } from '@/platform/shortMessage';
import { Device } from './Device';
import { SaidAloud } from './SaidAloud';
import { Text } from './Text';
import { Colors } from './theme';
import { useKeyboardTop } from './useKeyboardTop';
import { View } from './View';

const stays = 2000;

/** Where the app says a word or two, such as "Copied", whatever screen is open. */
export const ShortMessage = () => {
  const [message, setMessage] = useState<{ text: string }>();

  useEffect(() => onShortMessage((text) => setMessage({ text })), []);
  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => setMessage(undefined), stays);
    return () => clearTimeout(timer);
  }, [message]);

  return message && <Pill text={message.text} />;
};

/** Clear of the keyboard, too. */
const Pill = ({ text }: { text: string }) => {
  const bottom = Math.max(128, Device.height - useKeyboardTop() + 24);
  return (
    <View absolute b={bottom} as="center" role="status" style={styles.pill}>
      <SaidAloud words={text} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  pill: {
    maxWidth: '84%',
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderRadius: 22,
    backgroundColor: '#2E3336',
  },
  text: {
    fontFamily: 'Nexa-TextBold',
    fontSize: 15,
    lineHeight: 21,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_1,
  },
});
