import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Game, PlayerRatingEntry } from '@/domain/records';
import { back, thisScreen } from '@/platform/navigation';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { Divider } from '@/ui/Divider';
import { EmptyComponent } from '@/ui/EmptyComponent';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { FadingFoot } from '@/ui/FadingFoot';
import { callToAction } from '@/ui/gradient';
import { LoadingCover } from '@/ui/LoadingCover';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { StarRow } from '@/ui/StarRow';
import { Colors, Device, Text, Typo, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { rateAPlayer } from '../actions';
import { type RatingRow, ratingsOf } from '../rules';

interface RatingFormProps {
  game: Game;
  /** Stars that the player has given to the others before. */
  earlier: PlayerRatingEntry[];
}

/** The others who came, with stars for each. Those of earlier games can be looked over once more. */
export const RatingForm = ({ game, earlier }: RatingFormProps) => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const { isBusy, failure, run } = useTask();
  const [stars, setStars] = useState<Record<string, number>>({});
  const [isReviewing, setReviewing] = useState(false);
  const { toRate, review, rated_body } = ratingsOf(game, userId, earlier, stars);
  const isChanged = Object.keys(stars).length > 0;

  const rate = ({ player: { _id }, rating, isEarlier }: RatingRow, star: number) => {
    if (star !== rating) setStars({ ...stars, [_id]: star });
    else if (!isEarlier) setStars({ ...stars, [_id]: 0 });
  };

  const submit = () =>
    run(async () => {
      if (!isChanged) return;
      const isStillOpen = thisScreen();
      const answer = await dispatch(rateAPlayer(game._id, rated_body));
      if (answer.ok && isStillOpen()) back();
      return answer;
    });

  const draw = (row: RatingRow) => (
    <Player key={row.player._id} {...row} onRate={(star) => rate(row, star)} />
  );

  if (toRate.length + review.length === 0)
    return (
      <EmptyComponent
        icon="black_star"
        text="You've rated everyone from this game."
        subtext="These player ratings can be edited the next time you play with them."
      />
    );

  return (
    <>
      <View scroll f={1} cStyle={styles.page}>
        {toRate.length > 0 && (
          <>
            <Picture name="star-yellow-big" width={40} />
            <Text role="heading" mt={16} style={styles.heading}>
              How skilled were the other players?
            </Text>
            <Text mt={8} style={styles.text}>
              Help us gauge their level by rating their game out of 5. Only give ratings to players you
              recollect playing with.
            </Text>
            <Divider styles={styles.line} />
            {toRate.map(draw)}
          </>
        )}
        {review.length > 0 && (
          <>
            {toRate.length > 0 && <Divider styles={styles.line} />}
            <View
              row
              ai="center"
              onPress={() => setReviewing(!isReviewing)}
              testID="Review previous ratings"
              aria-expanded={isReviewing}
              style={{ gap: 16 }}
            >
              <View f={1}>
                <Text role="heading" style={styles.heading}>
                  Review previous ratings
                </Text>
                <Text mt={8} style={styles.text}>
                  Change your rating for players in this game, whom you’ve rated earlier.
                </Text>
              </View>
              <View center style={[styles.arrow, isReviewing && styles.up]}>
                <Picture name="chevron-down" width={20} />
              </View>
            </View>
            {isReviewing && (
              <View animate mt={28}>
                {review.map(draw)}
              </View>
            )}
          </>
        )}
      </View>
      <FadingFoot testID="nextButton" style={{ paddingTop: 48, paddingHorizontal: 16 }}>
        <PrimaryButton
          text="Submit"
          testID="invitePlayersButton"
          height={54}
          colors={isChanged ? callToAction : ['#191A1C', '#191A1C']}
          disabled={!isChanged}
          textstyles={[styles.button, !isChanged && { color: Colors.WHITE_WHITE_3 }]}
          onPress={submit}
        />
        <View center h={46} mt={6} onPress={() => back()} testID="finishButton">
          <Text style={styles.button}>Skip</Text>
        </View>
      </FadingFoot>
      {failure ? <ErrorBanner key={failure} text={failure} /> : null}
      {isBusy && <LoadingCover />}
    </>
  );
};

const Player = ({ player, rating, onRate }: RatingRow & { onRate: (star: number) => void }) => {
  const { handle, name, profile_picture } = player;
  return (
    <View row ai="center" mb={20} style={{ gap: 12 }}>
      <CircularImage url={profile_picture} size={47} defaultImage="empty_user_profile" />
      <View f={1}>
        <Text numberOfLines={1} ff="Nexa-Bold" fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
          {handle}
        </Text>
        <Text numberOfLines={1} fs={14} lh={20} c={Colors.WHITE_WHITE_3}>
          {name}
        </Text>
      </View>
      <StarRow rating={rating} onRate={onRate} size={Device.width < 360 ? 20 : 26} of={handle} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 28, paddingBottom: 220 },
  heading: { ...Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1, color: Colors.WHITE_WHITE_1 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 24, color: Colors.WHITE_2_5 },
  line: { marginVertical: 28 },
  arrow: { width: 36, height: 36, borderWidth: 1, borderColor: '#2E3336', borderRadius: 18 },
  up: { transform: [{ rotate: '180deg' }] },
  button: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});
