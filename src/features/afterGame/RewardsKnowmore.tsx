/*
 * Explains step by step how coins are earned, with example cards and the player limits of one
 * sport. The route's params choose the sport and the game that serves as the example, while the
 * limits come from a reward config loaded for that sport. A shimmer fills the page until the
 * config arrives, and a failure can be retried. Leaving the page reports an analytics event.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { RewardConfig } from '@/domain/records';
import type { RewardPreview } from '@/domain/routes';
import { PlayersCard } from '@/features/games/widgets/PlayersCard';
import { back, useParams } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch } from '@/store/hooks';
import { callToAction } from '@/ui/gradient';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { fetchRewardConfig } from './requests';
import { GiftAnimation } from './widgets/GiftAnimation';
import { RewardGameCard } from './widgets/RewardGameCard';
import { ShareWays } from './widgets/ShareWays';

/** Where no game of the player's own serves as the example. */
const sample: RewardPreview = {
  name: 'Your next game',
  start_time: 'Any day',
  time_selected: '6:00 pm - 7:00 pm',
  users: 1,
};

/** How a game wins its players coins, in four steps. */
const RewardsKnowmore = () => {
  // The route may carry no params at all, hence the empty object. The sport is then football, and
  // "from" falls back to 'vesk_coin', which selects the sample game.
  const { sport = 'football', from = 'vesk_coin', data } = useParams('RewardsKnowmore') ?? {};
  const dispatch = useAppDispatch();
  // Renamed to config because "data" already names the example game from the route.
  const { data: config, failure, load } = useLoad(() => fetchRewardConfig(sport), [sport]);
  // The effect does nothing on mounting and only returns its clean-up, so the event goes out
  // however the page is left. The list has to stay empty: with a dependency that changes, the
  // clean-up would also run between renders and report a departure that hasn't happened.
  useEffect(
    () => () => {
      dispatch(storeMixPanelEvent('Hosting - Back from Gather & Win'));
    },
    [],
  );

  // Takes the config as an argument, so the steps are built only once it is there and needn't
  // allow for its absence.
  const content = ({ players }: RewardConfig) => {
    // The config has to list the sport under both min and max, as Number makes NaN of a missing
    // entry. With 10 and 14, step 3 asks for "10 or more players" and its card shows a count of 10
    // out of 14.
    const [min, max] = [players.min[sport], players.max[sport]].map(Number);
    // Sport and limit come after the spread, so they win over the same fields in the example game.
    // The limit is the minimum, not the maximum. Without data from the route the spread adds
    // nothing, and the card gets these two fields alone.
    const game = { ...(from === 'vesk_coin' ? sample : data), sport, limit: min };
    return (
      <View animate scroll delay={120} f={1} cStyle={styles.page}>
        <View style={{ gap: 16 }}>
          <Picture name="reward_pending" height={64} />
          <Text role="heading" style={styles.heading}>
            Win big by playing on Zendaro.
          </Text>
        </View>
        <Step tag="Step 1" text="Host or join a game.">
          <RewardGameCard game={game} />
        </Step>
        <LineComponent />
        <Step tag="Step 2" text={'Share this game with your friends and get\nthem to join.'}>
          <ShareWays />
          <View style={styles.post}>
            <LinearGradient
              colors={callToAction}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={styles.friends}
            >
              <Picture name="joining_players" height={72} />
            </LinearGradient>
            <RewardGameCard game={game} />
          </View>
        </Step>
        <LineComponent />
        <Step tag="Step 3" text={`Gather ${min} or more players.`}>
          <PlayersCard totalCount={max} currentCount={min} min={min} max={max} />
        </Step>
        <LineComponent />
        <Step
          tag="Step 4"
          text={'Claim your reward at the end of the game\nupon completion of your payment.'}
        >
          <View center style={styles.gift}>
            <GiftAnimation loop />
            <Text style={styles.caption}>Tap to claim your reward</Text>
          </View>
        </Step>
      </View>
    );
  };

  // A config at hand comes before a failure, and the shimmer is what remains when there is
  // neither.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Zendaro Rewards" onPress={() => back()} />
      {config ? content(config) : failure ? <LoadFailed message={failure} onRetry={load} /> : <Shimmer />}
    </View>
  );
};

export default RewardsKnowmore;

/**
 * One numbered step: its tag in capitals, its text, and the example passed as children. Like the
 * other constants below the page, it can be declared this late because it is read only when the
 * page renders, after the whole module has run.
 */
const Step = ({ tag, text, children }: { tag: string; text: string; children: ReactNode }) => (
  <View style={{ gap: 20 }}>
    <View style={{ gap: 12 }}>
      <View as="flex-start" style={styles.tag}>
        <Text style={styles.tagText}>{tag.toUpperCase()}</Text>
      </View>
      <Text c={Colors.WHITE_WHITE_1} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
        {text}
      </Text>
    </View>
    {children}
  </View>
);

/**
 * Outlines the picture, the heading and two steps. The index can serve as the key because this
 * list is fixed.
 */
const Shimmer = () => (
  <View ph={16} pt={32} style={{ gap: 20 }} testID="rewards-loading">
    <ShimmerBlock w={50} h={50} />
    <ShimmerBlock w="80%" h={26} mb={44} />
    {[0, 1].map((step) => (
      <View key={step} style={{ gap: 20 }}>
        <ShimmerBlock w={64} h={24} />
        <ShimmerBlock w="60%" h={18} />
        <ShimmerBlock h={82} br={14} />
        <LineComponent style={{ marginVertical: 20 }} />
      </View>
    ))}
  </View>
);

/**
 * Hidden overflow makes the gradient strip in the post and the animation in the gift box follow
 * the rounded corners of their containers.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 32, paddingBottom: 150, gap: 44 },
  heading: { fontFamily: 'Nexa-ExtraBold', fontSize: 25, lineHeight: 34, color: Colors.WHITE_WHITE_1 },
  tag: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 6, backgroundColor: '#1A2842' },
  tagText: { fontFamily: 'Nexa-ExtraBold', fontSize: 12, lineHeight: 17, color: '#9FB6E2' },
  // As friends see it in a chat.
  post: { borderRadius: 14, backgroundColor: Colors.BLACK_CARD_BLACK, overflow: 'hidden' },
  friends: { height: 72, alignItems: 'center' },
  gift: { height: 303, paddingBottom: 20, borderRadius: 16, backgroundColor: '#121315', overflow: 'hidden' },
  caption: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 21, color: Colors.WHITE_WHITE_2 },
});
