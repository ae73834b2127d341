import { isHost, isOfOlderKind, isSplit } from '@/domain/games';
import { MvpSection } from '@/features/afterGame/widgets/MvpSection';
import { getPendingBookingDetails } from '@/features/booking/actions';
import { bottomAction, canBook, canPost, statusOf, type Viewed } from '@/features/games/rules';
import { DescriptionView } from '@/features/games/widgets/DescriptionView';
import { SkillLevelComponent } from '@/features/games/widgets/SkillLevelComponent';
import { HostCards } from '@/features/gameWallet/widgets/HostCards';
import { useAppDispatch, useUserId } from '@/store/hooks';
import type { OwnGame } from '@/store/slices/game';
import { LoadFailed } from '@/ui/LoadFailed';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { RoundedButton } from '@/ui/RoundedButton';
import { Colors, Text, View } from '@/ui/UiKit';
import { useNow } from '@/ui/useNow';
import { dialogOf } from '../dialogs';
import { useGameDeeds } from '../useGameDeeds';
import { ButtonSection, useBottomButtonHeight } from './ButtonSection';
import { CancelationSection } from './CancelationSection';
import { CommentsCard } from './CommentsCard';
import { DetailsCard } from './DetailsCard';
import { GameInfoModal } from './GameInfoModal';
import { GentleReminder } from './GentleReminder';
import { LinkSection } from './LinkSection';
import { OptionListSection } from './OptionListSection';
import { PlayersList } from './PlayersList';
import { PolicyNotes } from './PolicyNotes';
import { PostingSwitch } from './PostingSwitch';
import { RewardsBlock } from './RewardsBlock';

interface GameInfoTabProps extends OwnGame {
  game: NonNullable<OwnGame['game']>;
  isLoading: boolean;
  load: () => void;
  /** Whoever leaves from here finds the list that they came from loaded anew. */
  reloadsFeed: boolean;
}

/** All about one game, and what the viewer can do with it. Games of the older kind differ only by their rules. */
export const GameInfoTab = ({
  game,
  split,
  splitFailure,
  votes,
  votesFailure,
  receipt,
  isShoutoutGiven,
  isLoading,
  load,
  reloadsFeed,
}: GameInfoTabProps) => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const { now, check } = useNow();
  const viewed: Viewed = { game, userId, now, split, votes, receipt };

  const deeds = useGameDeeds(viewed, { check, reloadsFeed });

  return (
    <>
      <View scroll f={1} cStyle={{ paddingBottom: useBottomButtonHeight() }} testID="game-info">
        <View ph={16} pt={20} pb={28}>
          <DetailsCard game={game} receipt={receipt} status={statusOf(viewed)} />
          <View mt={game.description ? 14 : 0}>
            <DescriptionView item={{ game }} />
          </View>
          <CommentsCard game={game} />
          {canBook(viewed) && (
            <View mt={24} style={{ gap: 10 }}>
              <RoundedButton
                text="Book"
                as="flex-start"
                w={120}
                colors={[Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK]}
                borderColor="#2E3336"
                rightIcon={<Picture name="front-button-white" width={16} />}
                onPress={() => dispatch(getPendingBookingDetails(game))}
              />
              <Text c={Colors.COMPLEMENTARY_COLORS_YELLOW} fs={14} lh={20}>
                Make a payment to confirm your booking.
              </Text>
            </View>
          )}
        </View>
        {game.skill_level.length > 0 && (
          <PageSection>
            <SkillLevelComponent gameData={game} />
          </PageSection>
        )}
        {canPost(viewed) && (
          <PageSection>
            <PostingSwitch
              game={game}
              userId={userId}
              isShoutoutGiven={isShoutoutGiven}
              onAsk={() => deeds.ask(game.feed ? 'unpost' : 'post')}
              reset={deeds.dialog}
            />
          </PageSection>
        )}
        {isSplit(game) && !split && splitFailure && (
          <PageSection heading="Payments">
            <LoadFailed message={splitFailure} onRetry={load} loading={isLoading} />
          </PageSection>
        )}
        <RewardsBlock viewed={viewed} />
        <MvpSection viewed={viewed} failure={votesFailure} onRetry={load} isLoading={isLoading} />
        <PlayersList
          viewed={viewed}
          onPlayer={(player) => deeds.choose({ player })}
          onGuest={(guest) => deeds.choose({ guest })}
        />
        {!isOfOlderKind(game) && isHost(game, userId) && (
          <HostCards game={game} split={split} receipt={receipt} />
        )}
        <PageSection>
          <LinkSection viewed={viewed} onPress={deeds.openLink} />
          <CancelationSection viewed={viewed} />
          <PolicyNotes viewed={viewed} />
        </PageSection>
      </View>
      <ButtonSection action={bottomAction(viewed)} onPress={deeds.act} />
      <GameInfoModal
        dialog={deeds.dialog && dialogOf(deeds.dialog.kind, viewed, deeds.dialog.player)}
        onContinue={deeds.proceed}
        onSkip={deeds.skip}
        onClose={deeds.close}
      />
      <GentleReminder gameId={game._id} />
      <OptionListSection
        viewed={viewed}
        chosen={deeds.chosen}
        onPlayerOption={deeds.doWithPlayer}
        onGuestOption={deeds.doWithGuest}
        onClose={() => deeds.choose(undefined)}
      />
    </>
  );
};
