/*
 * Draws the reward card in one of four states and adds what belongs below it. The status, worked
 * out by the caller, drives the whole layout: the words, the picture, whether the card can be
 * pressed, and which extra block follows. Pressing a card that is ready dispatches the claim, and
 * nothing is kept locally, so the look changes when a new status comes in.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { Game } from '@/domain/records';
import { claimOf } from '@/features/games/pageActions';
import type { RewardStatus } from '@/features/games/rules';
import { push } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { RoundedButton } from '@/ui/RoundedButton';
import { Colors, Text, View } from '@/ui/UiKit';

interface RewardSectionProps {
  game: Game;
  /**
   * The initial status is ruled out by type because there is no card for it. RewardsBlock handles
   * that case itself before it renders this component.
   */
  status: Exclude<RewardStatus, 'initial'>;
  isHost: boolean;
}

/** The viewer's reward for a game, and what still stands in its way. */
export const RewardSection = ({ game, status, isHost }: RewardSectionProps) => {
  const dispatch = useAppDispatch();
  // A claimed reward shows its amount in coins, or 0 when the game carries no reward, and adds the
  // wallet button. The other three statuses show a line from the texts table instead.
  const isClaimed = status === 'reward_claimed';
  // This one flag gives the card both its press handler and its test id, so a test can find the
  // claim target only while a press would do something.
  const isReady = status === 'reward_pending';
  const claim = () => dispatch(claimOf(game));
  return (
    <>
      <View onPress={isReady ? claim : undefined} testID={isReady ? 'claim reward' : undefined}>
        <LinearGradient colors={['#411B35', '#171A43']} style={styles.card}>
          <View f={1.4} jc="center" style={styles.words}>
            {isClaimed ? (
              <>
                <Text style={styles.heading}>You’ve won</Text>
                <View row ai="center" style={styles.amount}>
                  <Text says={`${game.reward?.amount ?? 0} Vesk coins`} style={styles.coins}>
                    {game.reward?.amount ?? 0}
                  </Text>
                  <Picture name="vesk_coin_blue" width={26} />
                </View>
              </>
            ) : (
              <>
                <Text style={styles.heading}>Reward unlocked!</Text>
                <Text style={styles.text}>{texts[status]}</Text>
              </>
            )}
          </View>
          <Picture
            name={isClaimed ? 'reward_claimed' : isReady ? 'reward_pending' : 'reward_eligible'}
            height={96}
          />
        </LinearGradient>
      </View>
      {isClaimed && (
        <View as="flex-start" mt={16}>
          <RoundedButton
            text="Go to wallet"
            colors={[Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK]}
            borderColor="#2E3336"
            horizontalPadding={16}
            rightIcon={<Picture name="chevron-right" width={16} />}
            onPress={() => push('VeskCoin')}
          />
        </View>
      )}
      {status === 'splitup_pending' && !isHost && (
        <View row ai="center" mt={16} style={styles.note}>
          <Picture name="splitup" width={22} />
          <Text f={1} style={styles.noteText}>
            Request the host to split the bill to pay your share on Zendaro.
          </Text>
        </View>
      )}
    </>
  );
};

/**
 * The keys are the statuses that remain once the initial and the claimed ones are ruled out. A new
 * RewardStatus needs an entry here, or the lookup in the card no longer compiles.
 */
const texts = {
  reward_pending: 'Tap here to claim your reward  →',
  pay_your_share: 'Pay your share & claim your reward.',
  splitup_pending: 'Complete your payment and claim your reward.',
};

const styles = StyleSheet.create({
  card: {
    minHeight: 116,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 18,
    gap: 12,
    borderRadius: 14,
    overflow: 'hidden',
  },
  words: { gap: 8 },
  heading: { fontFamily: 'Nexa-ExtraBold', fontSize: 19, lineHeight: 26, color: Colors.WHITE_WHITE_1 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 21, color: Colors.WHITE_WHITE_2 },
  amount: { gap: 8 },
  coins: { fontFamily: 'Nexa-ExtraBold', fontSize: 32, lineHeight: 40, color: Colors.BLUE_BLUE_1 },
  note: { padding: 14, gap: 12, borderWidth: 1, borderColor: '#2E3336', borderRadius: 10 },
  noteText: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_2_5 },
});
