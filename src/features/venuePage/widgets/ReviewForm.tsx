import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TextInput } from 'react-native';
import type { Review, Venue } from '@/domain/records';
import { deleteReview, editReview, submitReview } from '@/store/actions/reviews';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { aboveFoot } from '@/ui/FormScroll';
import { GradientButton } from '@/ui/GradientButton';
import { keyboardDismissMode, useEndWithKeyboard } from '@/ui/keyboard';
import { LoadingCover } from '@/ui/LoadingCover';
import { ModalComponent } from '@/ui/ModalComponent';
import { Picture } from '@/ui/Picture';
import { plainField } from '@/ui/plainField';
import { StarRow } from '@/ui/StarRow';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { venueEvent } from '../events';

const longest = 200;
const verdicts = ['', 'Terrible!', 'Poor!', 'Average', 'Very Good!', 'Excellent!'];

interface ReviewFormProps {
  venue: Venue;
  /** The player's review of this venue, if there is one. */
  given?: Review;
}

/** Fills the screen below its header; what it says of a save lies over both. */
export const ReviewForm = ({ venue, given }: ReviewFormProps) => {
  const [rating, setRating] = useState(Number(given?.rating ?? 0));
  const [text, setText] = useState(given?.review ?? '');
  const [isDeleting, setDeleting] = useState(false);
  const { isBusy, failure, save, remove } = useSaving(venue, given);
  const { scroller, isWriting, setWriting } = useRoomForKeyboard();

  const isChanged = !given || text !== (given.review ?? '') || rating !== Number(given.rating);

  return (
    <>
      <View animate delay={100} f={1}>
        <ScrollView
          ref={scroller}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={keyboardDismissMode}
          showsVerticalScrollIndicator={false}
          style={aboveFoot}
          contentContainerStyle={[styles.column, { paddingBottom: isWriting ? 700 : 160 }]}
        >
          <Text
            role={rating ? 'heading' : undefined}
            aria-hidden={!rating}
            c={Colors.WHITE_WHITE_1}
            style={styles.cheer}
          >
            {rating ? 'Woohoo!' : ' '}
          </Text>
          <StarRow rating={rating} onRate={setRating} />
          {rating ? (
            <>
              <Text style={styles.verdict}>{verdicts[rating]}</Text>
              <TextInput
                testID="reviewText"
                value={text}
                onChangeText={setText}
                maxLength={longest}
                multiline
                placeholder="Tell us more about your experience."
                aria-label="Your experience"
                placeholderTextColor={Colors.WHITE_WHITE_3}
                onFocus={() => setWriting(true)}
                onBlur={() => setWriting(false)}
                style={[styles.box, isWriting && styles.activeBox]}
              />
              <Text style={styles.counter}>{`${text.length} / ${longest}`}</Text>
              {given && (
                <View
                  row
                  ai="center"
                  as="flex-start"
                  mt={16}
                  pv={10}
                  style={{ gap: 8 }}
                  onPress={() => setDeleting(true)}
                  testID="Delete review"
                >
                  <Picture name="delete-icon" width={22} />
                  <Text style={styles.delete}>Delete review</Text>
                </View>
              )}
            </>
          ) : (
            <Text style={styles.prompt}>
              {`How was your game at\n${venue.venue.name}, ${venue.venue.area}?`}
            </Text>
          )}
        </ScrollView>
      </View>
      {rating > 0 && isChanged && (
        <GradientButton button_text={given ? 'Save' : 'Submit'} isActive onPress={() => save(rating, text)} />
      )}
      {isBusy && <LoadingCover />}
      {!!failure && <ErrorBanner text={failure} />}
      <ModalComponent
        valid={isDeleting}
        heading="Are you sure?"
        body_1="If you delete this review, it’ll be lost forever."
        button_text_1="Cancel"
        cancel={() => setDeleting(false)}
        onBackPress={() => setDeleting(false)}
        button_text_2="Delete"
        continue={() => {
          setDeleting(false);
          remove(rating);
        }}
        isRed
      />
    </>
  );
};

/** What follows a success is the store's work; a failure is told here. */
const useSaving = (venue: Venue, given?: Review) => {
  const dispatch = useAppDispatch();
  const user_id = useAppSelector((state) => state.loginReducer.user._id);
  const { isBusy, failure, run } = useTask();

  const save = (rating: number, text: string) =>
    run(() => {
      dispatch(venueEvent('Venue - Add Review', venue, { Rating: rating }));
      const review = { venue_id: venue._id, user_id, rating, review: text.trim(), status: true } as const;
      return dispatch(given ? editReview({ ...review, _id: given._id }) : submitReview(review));
    });

  const remove = (rating: number) =>
    run(async () => {
      if (!given) return;
      dispatch(venueEvent('Venue - Delete Review', venue, { Rating: rating }));
      return dispatch(deleteReview(given));
    });

  return { isBusy, failure, save, remove };
};

/** While the player writes, the text box stands above the keyboard. */
const useRoomForKeyboard = () => {
  const scroller = useRef<ScrollView>(null);
  const [isWriting, setWriting] = useState(false);

  useEffect(() => {
    scroller.current?.scrollTo({ y: isWriting ? 206 : 0, animated: true });
  }, [isWriting]);
  useEndWithKeyboard();

  return { scroller, isWriting, setWriting };
};

const styles = StyleSheet.create({
  column: { paddingHorizontal: 16 },
  cheer: { ...Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1, marginTop: 56, marginBottom: 32, textAlign: 'center' },
  verdict: {
    ...Typo.HEADLINEE_NEXA_BOLD_16,
    marginTop: 16,
    marginBottom: 32,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_2,
  },
  prompt: {
    marginTop: 28,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_2,
  },
  box: {
    ...plainField,
    minHeight: 136,
    padding: 16,
    paddingTop: 14,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: Colors.SEPERATOR_SEPERATOR,
    backgroundColor: Colors.BLACK_CARD_BLACK,
    textAlignVertical: 'top',
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 23,
    color: Colors.WHITE_WHITE_1,
  },
  activeBox: { borderColor: Colors.BLUE_BLUE_1 },
  counter: {
    marginTop: 8,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'right',
    color: Colors.WHITE_WHITE_3,
  },
  delete: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: '#E5606B' },
});
