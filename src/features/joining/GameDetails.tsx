/*
 * Shows one game by its id and offers the single button that fits how the player stands to it.
 * useGameDetails brings the game, the invite and the failure; from these the page derives whether
 * the game is gone, whether the player is in it, and which step comes next. That step goes to
 * useJoinFlow, whose sheets are drawn over the page by JoinSheets. A guest can look too, and
 * useReturnAfterSignIn is given the game's link for them.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { isAmong, isOver } from '@/domain/games';
import { gameUrl } from '@/domain/shareLinks';
import { returnToGamePage } from '@/doors/game';
import { useReturnAfterSignIn } from '@/features/onboarding/useReturnAfterSignIn';
import { back, go, navigationRef, useParams } from '@/platform/navigation';
import { FeedPageLoad } from '@/store/actions/games';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { gameIdOf } from './gameIdOf';
import { nextStep, stepButtons } from './rules';
import { useGameDetails } from './useGameDetails';
import { useJoinFlow } from './useJoinFlow';
import { BottomButton } from './widgets/BottomButton';
import { GameDetailsContent } from './widgets/GameDetailsContent';
import { GameDetailsSkeleton } from './widgets/GameDetailsSkeleton';
import { GameInvalidView } from './widgets/GameInvalidView';
import { JoinSheets } from './widgets/JoinSheets';

/** The public page of a game: what a player sees before they are in it, and the way in. */
const GameDetails = () => {
  const params = useParams('GameDetails');
  const gameId = gameIdOf(params);
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const isGuest = useAppSelector(({ loginReducer }) => !loginReducer.token);
  const { game, invite, invitesToMe, joinPrice, failure, isUnknown, load } = useGameDetails(gameId);
  const flow = useJoinFlow({ from: 'Game Profile' });
  useReturnAfterSignIn(gameUrl(gameId));

  const isPlayer = game !== undefined && isAmong(game.users, userId);
  const hasPassed = useAsOfNow((now) => game !== undefined && isOver(game, now));
  // A game that is over stays open to those who played in it; for others it counts as gone, just
  // like an unknown one.
  const isGone = isUnknown || (hasPassed && (!isPlayer || game?.users.length === 0));

  // The Games tab may still list it.
  useEffect(() => {
    // The reload is the effect's cleanup, so it waits until the page closes or the game is no
    // longer gone, and doesn't run while the invalid view is first shown.
    if (isGone) return () => void dispatch(FeedPageLoad(true));
  }, [isGone]);

  // Starts as true unless the page was opened with game_full, so only then is a place on the
  // waitlist offered.
  const isToldFull = useRef(!params.game_full);
  useEffect(() => {
    if (!game || isGone || isToldFull.current) return;
    // Set before the offer: each reload brings a new game object and runs this effect again, which
    // would otherwise ask a second time.
    isToldFull.current = true;
    flow.offerWaiting(game);
  }, [game]);

  // Whether a private game takes somebody depends on their invite.
  const isStandingKnown = isGuest || isPlayer || invite !== undefined || !game?.private_game;
  // An invite of undefined isn't loaded yet, while null says that there is none. For a private
  // game the button waits for that answer; guests never get one, so they count as known without
  // it.
  const step = game && !isPlayer && isStandingKnown && nextStep(game, userId, invite?.invitee_status);

  // A game that is held stays on screen when a later load fails; the full-page failure is only for
  // when there is nothing to show.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Game info" onPress={goBack} bg={Boolean(flow.asked?.sheet)} />
      {isGone && <GameInvalidView />}
      {!isGone && !game && !failure && <GameDetailsSkeleton />}
      {!isGone && !game && failure !== '' && <LoadFailed message={failure} onRetry={load} />}
      {!isGone && game && (
        <View f={1}>
          <View
            scroll
            f={1}
            testID="game-details"
            cStyle={step || isPlayer ? styles.aboveButton : styles.end}
          >
            <GameDetailsContent game={game} invites={invitesToMe} added={joinPrice?.added_exp} />
          </View>
          {!isStandingKnown && failure !== '' && <BottomButton text="Retry" onPress={load} />}
          {isPlayer && <BottomButton text="Open game" onPress={() => returnToGamePage(game)} />}
          {step && (
            <BottomButton
              {...stepButtons[step]}
              loader={flow.isBusy && !flow.asked?.sheet}
              onPress={() => flow.press(game, step)}
            />
          )}
        </View>
      )}
      <JoinSheets flow={flow} />
    </View>
  );
};

export default GameDetails;

/**
 * Opened straight from a link, the page may have nothing beneath it, and back would lead nowhere.
 */
const goBack = () => (navigationRef.canGoBack() ? back() : go('home_stack', { screen: 'Lumo' }));

const styles = StyleSheet.create({
  aboveButton: { paddingBottom: 160 },
  end: { paddingBottom: 48 },
});
