import { StyleSheet } from 'react-native';
import { Text, View } from '@/ui/UiKit';

interface SystemMessageProps {
  /** The whole text; its first word is coloured. */
  text_message: string;
  /** Takes the first word's place. */
  coloredText?: string;
  color?: string;
  borderColor?: string;
  backgroundColor?: string;
  onPress?: () => void;
}

/** A line in the middle of a chat that tells what somebody did. */
export const SystemMessage = ({
  text_message,
  coloredText,
  color = '#518CF0',
  borderColor = '#273349',
  backgroundColor,
  onPress,
}: SystemMessageProps) => {
  const [first, ...rest] = text_message.split(' ');
  return (
    <View row jc="center" mt={6} mb={14}>
      <View onPress={onPress} testID={text_message} style={[styles.pill, { borderColor, backgroundColor }]}>
        <Text ta="center" ff="Nexa-Regular" fs={15} lh={20} c="#C7C7C7">
          <Text ff="Nexa-Regular" fs={15} lh={20} c={color}>
            {coloredText ?? first}
          </Text>
          {rest.length > 0 && ` ${rest.join(' ')}`}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  pill: {
    maxWidth: '92%',
    paddingHorizontal: 16,
    paddingVertical: 7,
    borderWidth: 1,
    borderRadius: 20,
  },
});
