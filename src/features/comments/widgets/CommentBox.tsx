import { StyleSheet } from 'react-native';
import { longestComment } from '@/domain/comments';
import { plainField } from '@/ui/plainField';
import { Colors, Text, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';
import type { Writing } from '../useWriting';
import { MentionInput } from './MentionInput';

interface CommentBoxProps {
  writing: Writing;
  /** What was written is on its way. */
  isBusy: boolean;
  onPost: () => void;
}

/** Where the player writes. Return begins a new line; only "Post" sends. */
export const CommentBox = ({ writing, isBusy, onPost }: CommentBoxProps) => {
  const { bottom } = useInsets();
  const { field, draft, change, isPrepared } = writing;
  return (
    <View pb={Math.max(bottom, 12)} style={styles.area}>
      <View row style={styles.box}>
        <View f={1}>
          <MentionInput
            ref={field}
            value={draft.text}
            onChangeText={change}
            editable={!isBusy}
            autoFocus={isPrepared}
            multiline
            autoCorrect={false}
            maxLength={longestComment}
            placeholder="Add a comment ..."
            placeholderTextColor={Colors.WHITE_WHITE_2}
            selectionColor={Colors.BLUE_BLUE_1}
            keyboardAppearance="dark"
            allowFontScaling={false}
            testID="comment-input"
            style={styles.field}
          />
        </View>
        {draft.text.trim() !== '' && (
          <View center onPress={onPost} disabled={isBusy} testID="Post" style={styles.post}>
            <Text style={[styles.postText, isBusy && styles.busy]}>Post</Text>
          </View>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  area: { paddingTop: 8, paddingHorizontal: 12, backgroundColor: Colors.BLACK_BG_BLACK },
  box: { borderRadius: 21, backgroundColor: '#1C1E21' },
  field: {
    ...plainField,
    minHeight: 42,
    // The longest comment fits.
    maxHeight: 152,
    paddingHorizontal: 16,
    paddingVertical: 10,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_2,
  },
  post: { height: 42, paddingHorizontal: 16, alignSelf: 'flex-end' },
  postText: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 22, color: Colors.BLUE_BLUE_1 },
  busy: { color: Colors.WHITE_WHITE_3 },
});
