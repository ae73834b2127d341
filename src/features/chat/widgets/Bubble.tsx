import { LinearGradient } from 'expo-linear-gradient';
import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { callToAction } from '@/ui/gradient';
import { Colors, Text, View } from '@/ui/UiKit';
import { openLink } from '../openLink';
import { type Join, textParts } from '../rules';

interface BubbleProps {
  /** The author's name; empty for none. */
  name?: string;
  /** Whom a screen reader names in any case: it doesn't hear on which side a message stands. */
  writer?: string;
  text: string;
  /** The fill of the player's own messages. */
  gradient?: boolean;
  type: 'SENDER' | 'RECEIVER';
  press?: () => void;
  /** Whose message it answers; empty for none. */
  repliedTo?: string;
  repliedMessage?: string;
  borderStyle?: Join;
}

/** The text of a message, with links to press. One that holds a link is outlined. */
export const Bubble = ({
  name,
  writer,
  text,
  gradient = false,
  type,
  press,
  repliedTo,
  repliedMessage,
  borderStyle = 'NONE',
}: BubbleProps) => {
  const dispatch = useAppDispatch();
  const isOwn = type === 'SENDER';
  const hasLink = text.includes('https://');
  const corners = cornersOf(borderStyle, isOwn);
  const hasName = Boolean(name) && !repliedTo && (borderStyle === 'BOTTOM' || borderStyle === 'NONE');
  const reply = repliedTo ? `, replying to ${repliedTo}: ${repliedMessage}` : '';
  const label = writer && `${writer}: ${text}${reply}`;
  const content = (
    <>
      {repliedTo ? (
        <View style={[styles.reply, isOwn && styles.ownReply]}>
          <Text numberOfLines={1} ff="Nexa-Bold" fs={14} lh={19} c={Colors.WHITE_WHITE_1}>
            {repliedTo}
          </Text>
          <Text numberOfLines={3} ff="Nexa-Regular" fs={14} lh={19} c={Colors.WHITE_WHITE_2}>
            {repliedMessage}
          </Text>
        </View>
      ) : null}
      {hasName && (
        <Text numberOfLines={1} mb={2} fs={13} lh={17} c="#9e9ea2">
          {name?.toLowerCase()}
        </Text>
      )}
      <Text style={styles.text}>
        {textParts(text).map((part, at) =>
          part.isLink ? (
            <Text
              key={at}
              role="link"
              style={[styles.text, styles.address]}
              onPress={() => dispatch(openLink(part.text))}
              onLongPress={press}
            >
              {part.text}
            </Text>
          ) : (
            part.text
          ),
        )}
      </Text>
    </>
  );
  return gradient && !hasLink ? (
    <View onPress={press} ao={0.9} aria-label={label} style={styles.place}>
      <LinearGradient colors={callToAction} style={[styles.bubble, corners]}>
        {content}
      </LinearGradient>
    </View>
  ) : (
    <View
      onPress={press}
      ao={0.9}
      aria-label={label}
      {...(hasLink && holdsLinks)}
      style={[styles.place, styles.bubble, corners, hasLink && (isOwn ? styles.ownLink : styles.link)]}
    >
      {content}
    </View>
  );
};

/** Nothing within a button can be reached on an iPhone, nor within a box that has a name on Android. */
const holdsLinks =
  Platform.OS === 'web'
    ? ({ role: 'group' } as const)
    : { role: undefined, accessible: false, 'aria-label': undefined };

const square = 4;

/** The corners towards the neighbours of the same run. */
const cornersOf = (join: Join, isOwn: boolean): ViewStyle => ({
  ...((join === 'TOP' || join === 'BOTH') && {
    [isOwn ? 'borderTopRightRadius' : 'borderTopLeftRadius']: square,
  }),
  ...((join === 'BOTTOM' || join === 'BOTH') && {
    [isOwn ? 'borderBottomRightRadius' : 'borderBottomLeftRadius']: square,
  }),
});

const styles = StyleSheet.create({
  place: { maxWidth: '80%' },
  bubble: {
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 20,
    backgroundColor: '#222427',
  },
  link: { backgroundColor: Colors.BLACK_BG_BLACK, borderColor: '#333333' },
  ownLink: { backgroundColor: Colors.BLACK_BG_BLACK, borderColor: '#2B69D6' },
  reply: {
    marginHorizontal: -8,
    marginTop: -3,
    marginBottom: 8,
    paddingHorizontal: 10,
    paddingVertical: 7,
    borderRadius: 13,
    backgroundColor: '#161617',
  },
  ownReply: { backgroundColor: '#152D57' },
  text: {
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
    // A long address would else push the bubble wider than the screen.
    ...({ overflowWrap: 'anywhere' } as object),
  },
  address: { color: '#48AFFD' },
});
