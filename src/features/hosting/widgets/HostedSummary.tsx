import { useState } from 'react';
import { isUnanswered } from '@/domain/positions';
import type { Game } from '@/domain/records';
import { DescriptionView } from '@/features/games/widgets/DescriptionView';
import { PlayerPreferencePrompt } from '@/features/joining/widgets/PlayerPreferencePrompt';
import { go, push } from '@/platform/navigation';
import { FeedPageLoad } from '@/store/actions/games';
import { useAppDispatch, useUser } from '@/store/hooks';
import { useOwnGame } from '@/store/useOwnGame';
import { CircularImage } from '@/ui/CircularImage';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { hostingStep, playersInvited } from '../events';
import { EditComponent } from './EditComponent';
import { HostedGameCard } from './HostedGameCard';
import { InviteButton } from './InviteButton';
import { SkillLevelChip } from './SkillLevelChip';

type Way = 'customise' | 'invite' | 'finish';

interface HostedSummaryProps {
  game: Game;
  /** Just booked: the ways on come after the celebration, and are reported. */
  isBooked?: boolean;
}

/** A new game, and what its host can do with it next. */
export const HostedSummary = ({ game, isBooked = false }: HostedSummaryProps) => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const { receipt } = useOwnGame(game._id);
  const [waiting, setWaiting] = useState<Way>();
  const { _id: gameId, description, skill_level, sport_name } = game;

  const open = (way: Way, autoFocus: boolean) => {
    if (way === 'customise') push('CustomiseScreen', { gameId, autoFocus });
    if (way === 'invite') push('ShareNew', { gameId, share_page: true });
    if (way === 'finish') {
      dispatch(FeedPageLoad(true));
      go('Lumo');
    }
  };

  const take = (way: Way, autoFocus = false) => {
    const isAsked = isUnanswered(user.sports_interest, sport_name);
    if (isBooked && way === 'finish') dispatch(hostingStep('Hosting - Finish', game));
    if (isAsked) return setWaiting(way);
    if (isBooked && way === 'customise') dispatch(hostingStep('Hosting - Customize your game', game));
    if (isBooked && way === 'invite') dispatch(playersInvited(game));
    open(way, autoFocus);
  };

  const goOn = () => {
    if (!waiting) return;
    if (isBooked && waiting === 'invite') dispatch(playersInvited(game));
    setWaiting(undefined);
    open(waiting, true);
  };

  return (
    <>
      <View scroll cStyle={styles.content}>
        <View style={{ gap: 8 }}>
          <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
            Your all set!
          </Text>
          <Text c={Colors.WHITE_WHITE_2} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
            Let’s put the word out and gather players.
          </Text>
        </View>
        {description ? (
          <View row ai="center" style={{ gap: 12 }}>
            <CircularImage url={user.profile_picture} size={42} defaultImage="empty_user_profile" />
            <View testID="hosted-by" onPress={() => take('customise', true)}>
              <Text c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
                {user.handle}
              </Text>
            </View>
          </View>
        ) : null}
        <HostedGameCard game={game} added={receipt?.added_expense} />
        <DescriptionView item={{ game: { description, host: [{ ...game.host[0], handle: user.handle }] } }} />
        {skill_level.length > 0 && <SkillLevelChip skill_level={skill_level} />}
        <EditComponent editGame={() => take('customise')} />
      </View>
      <InviteButton
        shareInvite={() => take('invite')}
        finish={() => take('finish')}
        {...(isBooked && { delay: 700, duration: 500 })}
      />
      <PlayerPreferencePrompt
        sport_name={sport_name}
        valid={waiting !== undefined}
        cancel={() => setWaiting(undefined)}
        handleContinue={goOn}
      />
    </>
  );
};

const styles = { content: { paddingTop: 24, paddingHorizontal: 16, paddingBottom: 180, gap: 24 } };
