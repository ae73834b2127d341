/*
 * Lists the games on which one kind of action is still open, with texts and colours chosen by the
 * route's `type`. The games are picked by `gamesToAct` from the store's `bill` section, and the
 * page reloads that section when it comes into view. Games already in the store show at once,
 * without waiting for the answer.
 */
import { StyleSheet } from 'react-native';
import { back, useParams } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Divider } from '@/ui/Divider';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, List, Text, Typo, View } from '@/ui/UiKit';
import { useLoadInView } from '@/ui/useLoad';
import { getGamesFeed } from './actions';
import { type ActionKind, gamesToAct } from './feedRows';
import { GameToAct, LineEnd } from './widgets/GameToAct';

/**
 * How one kind of action is presented.
 */
interface Look {
  title: string;
  text: string;
  /** What each game is opened for. */
  deed: string;
  /**
   * Tints the heading's icon and is passed on to each game.
   */
  color: string;
  icon: string;
}

/**
 * Typed as a full record, so a new `ActionKind` does not compile until it has an entry here.
 */
const looks: Record<ActionKind, Look> = {
  pay: {
    title: 'Pay your share',
    text: 'Pay on Zendaro and unlock exciting rewards.',
    deed: 'Pay',
    color: '#8269C2',
    icon: 'split_bill',
  },
  split: {
    title: 'Split the bill',
    text: 'Split your bill and unlock exciting rewards.',
    deed: 'Split',
    color: '#8269C2',
    icon: 'split_bill',
  },
  rewards: {
    title: 'Unlock Reward',
    text: 'Claim exciting rewards for these games.',
    deed: 'Claim',
    color: '#518CF0',
    icon: 'action_reward',
  },
  mvp: {
    title: 'MVP Unlocked',
    text: 'Pick the best player on pitch for these games.',
    deed: 'Vote for the MVP',
    color: '#CD9F49',
    icon: 'mvp_icon_1',
  },
};

/** The games that wait for one kind of deed. Each is done on the game's own page. */
const MVPScreen = () => {
  const { type } = useParams('MVPScreen');
  // `type` comes from the route and has to be one of the keys above, as the look is taken apart
  // without a check.
  const { title, text, icon, color, deed } = looks[type];
  const dispatch = useAppDispatch();
  const bill = useAppSelector(({ gameReducer }) => gameReducer.bill);
  // Worked out from the store on each render, so the list follows any change to `bill`, whoever
  // loaded it.
  const games = gamesToAct(bill, type);
  // What was done on a game's page is off the list when the player comes back.
  const { data, failure, load } = useLoadInView(() => dispatch(getGamesFeed(['bill'])));

  // An empty list alone doesn't say that everything is done; it takes an answer too. With no games
  // and no data the page shows the shimmer, or the failure if there is one. With no games but data
  // it says "All done." With two stored games it shows those two, even if the reload fails.
  const isWaiting = games.length === 0 && !data;
  // On a failure the list is drawn although it is empty, so that the heading stays above the
  // retry.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={title} onPress={() => back()} />
      {isWaiting && !failure ? (
        <MVPShimmer />
      ) : (
        <List
          data={games}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <GameToAct game={item} deed={deed} color={color} />}
          headerComponent={
            <View ph={16} pt={28} style={{ gap: 8 }}>
              <Picture name={icon} width={28} tint={color} />
              <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
                {title}
              </Text>
              <Text style={styles.text}>{text}</Text>
              <Divider styles={{ marginTop: 16 }} />
            </View>
          }
          emptyComponent={
            isWaiting ? (
              <LoadFailed message={failure} onRetry={load} />
            ) : (
              <Text mt={32} ta="center" style={styles.text}>
                All done.
              </Text>
            )
          }
          footerComponent={games.length > 0 ? <LineEnd /> : null}
          ccStyle={{ paddingBottom: 60 }}
        />
      )}
    </View>
  );
};

export default MVPScreen;

/**
 * Follows the page's layout: three blocks for icon, title and text, then two games, each with a
 * disc beside its card.
 */
const MVPShimmer = () => (
  <View animate ph={16} pt={28} style={{ gap: 8 }}>
    <ShimmerBlock w="20%" h={28} />
    <ShimmerBlock w="50%" h={29} />
    <ShimmerBlock w="80%" h={24} />
    {[0, 1].map((game) => (
      <View row key={game} mt={28} style={{ gap: 12 }}>
        <ShimmerBlock disc={22} />
        <ShimmerBlock f={1} h={182} br={18} />
      </View>
    ))}
  </View>
);

/**
 * Shared by the explanation under the title and the "All done." note.
 */
const styles = StyleSheet.create({
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 24, color: Colors.WHITE_2_5 },
});
