import { useState } from 'react';
import { isHost, isOfOlderKind, isSafePeriodOver, isSplit } from '@/domain/games';
import type { GamePlayer, GuestPlayer } from '@/domain/records';
import { MvpSection } from '@/features/afterGame/widgets/MvpSection';
import { getPendingBookingDetails } from '@/features/booking/actions';
import { openChat } from '@/features/chat/openChat';
import { HostCards } from '@/features/gameWallet/widgets/HostCards';
import { push } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { OwnGame } from '@/store/slices/game';
import { LoadFailed } from '@/ui/LoadFailed';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { RoundedButton } from '@/ui/RoundedButton';
import { Colors, Text, View } from '@/ui/UiKit';
import { useNow } from '@/ui/useNow';
import { useTask } from '@/ui/useTask';
import { type DialogKind, dialogOf } from '../dialogs';
import { gameEvent } from '../events';
import * as actions from '../pageActions';
import {
  asksAboutNoShows,
  type BottomAction,
  bottomAction,
  canBook,
  canPost,
  type GameLink,
  type GuestOption,
  guestOptions,
  mustAssignHost,
  type PlayerOption,
  statusOf,
  type Viewed,
} from '../rules';
import * as ways from '../ways';
import { ButtonSection, bottomButtonHeight } from './ButtonSection';
import { CancelationSection } from './CancelationSection';
import { CommentsCard } from './CommentsCard';
import { DescriptionView } from './DescriptionView';
import { DetailsCard } from './DetailsCard';
import { GameInfoModal } from './GameInfoModal';
import { GentleReminder } from './GentleReminder';
import { LinkSection } from './LinkSection';
import { type Chosen, OptionListSection } from './OptionListSection';
import { PlayersList } from './PlayersList';
import { PolicyNotes } from './PolicyNotes';
import { PostingSwitch } from './PostingSwitch';
import { RewardsBlock } from './RewardsBlock';
import { SkillLevelComponent } from './SkillLevelComponent';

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
  const userId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  const { now, check } = useNow();
  const posting = useTask();
  const [dialog, setDialog] = useState<{ kind: DialogKind; player?: GamePlayer }>();
  const [chosen, setChosen] = useState<Chosen>();
  const viewed: Viewed = { game, userId, now, split, votes, receipt };

  const ask = (kind: DialogKind, player?: GamePlayer) => {
    // What leaving costs may have changed since the page was drawn.
    check();
    setDialog({ kind, player });
  };
  const close = () => setDialog(undefined);

  const proceed = () => {
    const timeLeft = isSafePeriodOver(game, userId, new Date()) ? 'Expired' : 'Available';
    const { kind, player } = dialog ?? {};
    close();
    switch (kind) {
      case 'post':
      case 'unpost':
        return posting.run(() => dispatch(actions.changePosting(game, kind === 'post')));
      case 'cancel':
        dispatch(actions.cancelGameAPI(game));
        return dispatch(gameEvent('Game - Cancel Booking', game, { 'Safe Cancellation Time': timeLeft }));
      case 'leave':
        dispatch(actions.LeaveGameApi(game._id, reloadsFeed));
        return dispatch(gameEvent('Game - Leave Game', game, { 'Safe Cancellation Time': timeLeft }));
      case 'kick':
        if (!player) return;
        dispatch(actions.kickPlayer(game, player));
        return dispatch(gameEvent('Game - Kicked', game, { kicked_out_player: player.handle }));
      case 'noShows':
        return dispatch(ways.openNoShows(game));
    }
  };

  const openLink = (link: GameLink) => {
    if (link === 'cancel') ask('cancel');
    else if (link === 'leave') ask(mustAssignHost(viewed) ? 'assign' : 'leave');
    else dispatch(ways.followLink(link, game));
  };

  const act = (action: BottomAction) => {
    if (action !== 'split') dispatch(ways.takeAction(action, game));
    else if (asksAboutNoShows(game)) ask('noShows');
    else dispatch(ways.openSplit(game));
  };

  const doWithPlayer = async (option: PlayerOption, player: GamePlayer) => {
    setChosen(undefined);
    switch (option) {
      case 'message':
        // The sheet goes first.
        await wait(200);
        return openChat({ selectedUser: player, newChat: true });
      case 'profile':
        return push('UserProfile', { user_id: player._id });
      case 'kick':
        return ask('kick', player);
      default:
        return dispatch(actions.changePlayer(option, game, player, split));
    }
  };

  const doWithGuest = (option: GuestOption, { _id = '' }: GuestPlayer) => {
    setChosen(undefined);
    if (option === 'edit') push('CustomiseScreen', { gameId: game._id, channel: game.channel });
    else if (option === 'markPaid') dispatch(actions.markUserAsPaid(game, _id, true));
    else dispatch(actions.markUserAsUnPaid(game, _id, true));
  };

  return (
    <>
      <View scroll f={1} cStyle={{ paddingBottom: bottomButtonHeight }} testID="game-info">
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
              onAsk={() => ask(game.feed ? 'unpost' : 'post')}
              reset={dialog}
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
          onPlayer={(player) => setChosen({ player })}
          onGuest={(guest) => guestOptions(viewed, guest._id ?? '').length > 0 && setChosen({ guest })}
        />
        {!isOfOlderKind(game) && isHost(game, userId) && (
          <HostCards game={game} split={split} receipt={receipt} />
        )}
        <PageSection>
          <LinkSection viewed={viewed} onPress={openLink} />
          <CancelationSection viewed={viewed} />
          <PolicyNotes viewed={viewed} />
        </PageSection>
      </View>
      <ButtonSection action={bottomAction(viewed)} onPress={act} />
      <GameInfoModal
        dialog={dialog && dialogOf(dialog.kind, viewed, dialog.player)}
        onContinue={proceed}
        onSkip={
          dialog?.kind === 'noShows'
            ? () => {
                close();
                dispatch(ways.openSplit(game, { asked: true }));
              }
            : undefined
        }
        onClose={close}
      />
      <GentleReminder gameId={game._id} />
      <OptionListSection
        viewed={viewed}
        chosen={chosen}
        onPlayerOption={doWithPlayer}
        onGuestOption={doWithGuest}
        onClose={() => setChosen(undefined)}
      />
    </>
  );
};
