import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, TextInput } from 'react-native';
import { callToAction } from '@/ui/gradient';
import { useEndWithKeyboard } from '@/ui/keyboard';
import { Picture } from '@/ui/Picture';
import { plainField } from '@/ui/plainField';
import { Colors, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';
import { ReplyTo } from './ReplyTo';

interface ChatInputProps {
  send?: (text: string) => void;
  /** Shows the newest message: at once before one is sent, moving there when the player begins to write. */
  scrollToBottom: (animated?: boolean) => void;
  /** Whose message is answered; empty for none. */
  replyTo?: string;
  replyMessage?: string;
  cancel?: () => void;
}

/** Where the player writes. Return begins a new line; only the button sends. */
export const ChatInput = ({ send, scrollToBottom, replyTo, replyMessage = '', cancel }: ChatInputProps) => {
  const { bottom } = useInsets();
  const input = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const hasText = text !== '';
  const [room] = useState(() => new Animated.Value(0));
  useEndWithKeyboard();
  useEffect(() => {
    Animated.timing(room, { toValue: hasText ? 1 : 0, duration: 200, useNativeDriver: false }).start();
  }, [hasText]);
  const between = (empty: number, half: number, written: number) =>
    room.interpolate({ inputRange: [0, 0.5, 1], outputRange: [empty, half, written] });

  const submit = () => {
    scrollToBottom(false);
    // In the browser the press took the keyboard away.
    input.current?.focus();
    if (!text.trim()) return;
    send?.(text);
    setText('');
  };

  return (
    <View pb={Math.max(bottom, 12)} style={styles.area}>
      {replyTo ? <ReplyTo receiver={replyTo} message={replyMessage} cancel={cancel} /> : null}
      <View style={styles.row}>
        <Animated.View style={[styles.field, { marginRight: between(0, sendWidth / 2 + 5, sendWidth + 10) }]}>
          <TextInput
            ref={input}
            multiline
            value={text}
            onChangeText={setText}
            onFocus={() => scrollToBottom()}
            onPress={() => scrollToBottom()}
            keyboardType="ascii-capable"
            placeholder="Message"
            placeholderTextColor={Colors.WHITE_WHITE_3}
            selectionColor={Colors.BLUE_BLUE_1}
            keyboardAppearance="dark"
            allowFontScaling={false}
            testID="message-input"
            style={styles.input}
          />
          <Animated.View pointerEvents="none" style={[styles.inert, { opacity: between(1, 0, 0) }]}>
            <Picture name="game_send" width={20} tint={Colors.WHITE_WHITE_3} />
          </Animated.View>
        </Animated.View>
        <Animated.View
          aria-hidden={!hasText}
          pointerEvents={hasText ? 'auto' : 'none'}
          style={[styles.place, { transform: [{ translateX: between(sendWidth, sendWidth / 2, 0) }] }]}
        >
          <View
            onPress={hasText ? submit : undefined}
            testID="send-message"
            aria-label={hasText ? 'Send' : undefined}
            ao={0.9}
            style={styles.send}
          >
            <LinearGradient colors={callToAction} style={StyleSheet.absoluteFill} />
            <View>
              <Picture name="front-button-white" width={20} />
            </View>
          </View>
        </Animated.View>
      </View>
    </View>
  );
};

const sendWidth = 42;

const styles = StyleSheet.create({
  area: { paddingTop: 8, paddingHorizontal: 12, backgroundColor: Colors.BLACK_BG_BLACK },
  // Hides the button beyond its edge.
  row: { overflow: 'hidden' },
  field: { flexDirection: 'row', borderRadius: 21, backgroundColor: '#1C1E21' },
  input: {
    ...plainField,
    flex: 1,
    minHeight: 42,
    maxHeight: 100,
    // Grows with its text, as on the phone.
    ...({ fieldSizing: 'content' } as object),
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: 10,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
  inert: { position: 'absolute', right: 14, bottom: 11 },
  place: { position: 'absolute', right: 0, bottom: 0 },
  send: {
    width: sendWidth,
    height: sendWidth,
    borderRadius: 21,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
