import { StyleSheet } from 'react-native';
import { Picture } from './Picture';
import { Text } from './Text';
import { View } from './View';

const tones = {
  amber: { fill: 'rgba(55, 47, 16, 0.4)', line: 'rgba(74, 66, 37, 0.6)', title: '#CCA84B' },
  green: { fill: 'rgba(17, 55, 16, 0.4)', line: 'rgba(37, 74, 45, 0.6)', title: '#4BCC86' },
  purple: { fill: 'rgba(36, 16, 55, 0.4)', line: 'rgba(58, 37, 74, 0.6)', title: '#B06BDF' },
  red: { fill: 'rgba(55, 16, 16, 0.4)', line: 'rgba(74, 37, 37, 0.6)', title: '#D06C6C' },
  grey: { fill: 'rgba(49, 51, 55, 0.4)', line: 'rgba(65, 69, 74, 0.6)', title: '#9AA0AB' },
};

interface Words {
  title?: string;
  subtitle?: string;
  /** A paragraph of its own. */
  subtitle2?: string;
  /** The name of a picture. */
  leftIcon?: string;
}

interface NoteBoxProps extends Words {
  tone: keyof typeof tones;
  titleTone?: keyof typeof tones;
  /** A link below. */
  link?: string;
  onLink?: () => void;
}

/** A few words that matter, beside a bill. */
const NoteBox = ({
  tone,
  titleTone = tone,
  title,
  subtitle,
  subtitle2,
  leftIcon,
  link,
  onLink,
}: NoteBoxProps) => {
  const { fill, line } = tones[tone];
  return (
    <View row style={[styles.box, { backgroundColor: fill, borderColor: line }]}>
      {leftIcon && (
        <View mt={1}>
          <Picture name={leftIcon} width={18} />
        </View>
      )}
      <View f={1} style={{ gap: 6 }}>
        {title ? <Text style={[styles.title, { color: tones[titleTone].title }]}>{title}</Text> : null}
        {subtitle ? <Text style={styles.text}>{subtitle}</Text> : null}
        {subtitle2 ? <Text style={[styles.text, styles.second]}>{subtitle2}</Text> : null}
        {link && onLink && (
          <View as="flex-start" testID={link} onPress={onLink} hitSlop={8}>
            <Text style={[styles.link, { color: tones[titleTone].title }]}>{link}</Text>
          </View>
        )}
      </View>
    </View>
  );
};

export const Note = (words: Words) => <NoteBox tone="grey" titleTone="red" {...words} />;

/** A caution. */
export const Hint = (words: Words) => <NoteBox tone="amber" {...words} />;

/** Advice. */
export const ProTip = (words: Words) => <NoteBox tone="green" {...words} />;

export const FYI = (words: Words) => <NoteBox tone="purple" {...words} />;

/** A refund that doesn't get through. */
export const RefundAlert = ({ onTrack, ...words }: Words & { onTrack?: () => void }) => (
  <NoteBox tone="red" link="Track Refund" onLink={onTrack} {...words} />
);

interface GameStatusProps extends Words {
  /** It ran out of time or lost its slot; otherwise it was cancelled. */
  grey?: boolean;
  /** Bad news all the same. */
  red?: boolean;
}

/** Why a game doesn't take place. */
export const GameStatus = ({ grey = false, red = false, ...words }: GameStatusProps) => (
  <NoteBox tone={grey ? 'grey' : 'red'} titleTone={grey && !red ? 'grey' : 'red'} {...words} />
);

const styles = StyleSheet.create({
  box: { width: '100%', padding: 16, gap: 10, borderWidth: 1, borderRadius: 12 },
  title: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 21, color: '#B4B4B8' },
  second: { marginTop: 12 },
  link: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 21, textDecorationLine: 'underline' },
});
