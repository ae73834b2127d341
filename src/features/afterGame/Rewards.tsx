/*
 * Plays a gift animation for at least two seconds, then tells the player how many coins the game
 * has brought. The timer and the loading of the game run independently, and the result appears
 * when both are done. A failed load takes the place of the content and offers a retry. The button
 * at the foot leads on to the balance.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SlideIn } from '@/features/chat/widgets/SlideIn';
import { back, push, useParams } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { useOwnGame } from '@/store/useOwnGame';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { FadingFoot } from '@/ui/FadingFoot';
import { callToAction } from '@/ui/gradient';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { GiftAnimation } from './widgets/GiftAnimation';
import { WonCoins } from './widgets/WonCoins';

/** Unwraps the reward that the player has just claimed. */
const Rewards = () => {
  const { game, failure, load } = useOwnGame(useParams('Rewards').gameId);
  // Says only that the two seconds are over; the game may still be loading then.
  const [isOpen, setOpen] = useState(false);
  // The empty list starts the timer once, on mounting, so a retry of the load doesn't start the
  // two seconds again.
  useEffect(() => {
    wait(2000).then(() => setOpen(true));
  }, []);

  const content = () => {
    // A game that arrives after half a second still waits for the timer, and one that takes five
    // seconds keeps the animation going for five.
    if (!isOpen || !game)
      return (
        <>
          <GiftAnimation />
          <Text mt={48} c={Colors.WHITE_2_5} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
            Unwrapping . . .
          </Text>
        </>
      );
    // From here on the game is known. One without a reward shows 0 coins.
    return (
      <>
        <View animate delay={50} style={{ gap: 12 }}>
          <Text role="heading" ta="center" style={styles.heading}>
            Congratulations!
          </Text>
          <Text role="status" ta="center" c={Colors.WHITE_2_5} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
            {'You’ve won a reward for successfully\ncompleting a game.'}
          </Text>
        </View>
        <WonCoins amount={game.reward?.amount ?? 0} />
        <View center style={styles.pill}>
          <Text style={styles.pillText}>Redeem on your next game 😎</Text>
        </View>
      </>
    );
  };

  // The button's foot is a sibling of the content, outside its centred and padded box. It repeats
  // the two conditions of the content so that it doesn't come up during the unwrapping.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent onPress={() => back()} />
      {failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <View f={1} center ph={24} pb={120}>
          {content()}
        </View>
      )}
      {isOpen && game && (
        <SlideIn from={{ y: 160, duration: 300 }}>
          <FadingFoot testID="nextButton">
            <CapsuleButton
              text="View your balance"
              testID="claimReward"
              height={54}
              colors={callToAction}
              textstyles={[Typo.HEADLINEE_NEXA_BOLD_16, { color: Colors.WHITE_WHITE_1 }]}
              onPress={() => push('VeskCoin')}
            />
          </FadingFoot>
        </SlideIn>
      )}
    </View>
  );
};

export default Rewards;

const styles = StyleSheet.create({
  heading: { fontFamily: 'Nexa-ExtraBold', fontSize: 27, lineHeight: 36, color: Colors.WHITE_WHITE_1 },
  pill: {
    height: 44,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 22,
  },
  pillText: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 21, color: Colors.WHITE_WHITE_1 },
});
