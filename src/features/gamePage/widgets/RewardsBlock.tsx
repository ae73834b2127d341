/*
 * Chooses between three outcomes for the rewards part of a game page: nothing, the viewer's own
 * reward, or an invitation to win one. The choice rests on the status computed from the viewed
 * game. For the invitation, the game is first boiled down to a small preview, which feeds both the
 * card on the page and the explainer screen, so the two show the same details.
 */
import { isHost } from '@/domain/games';
import type { Game } from '@/domain/records';
import type { RewardPreview } from '@/domain/routes';
import { india } from '@/domain/time';
import { GatherAndWinCard } from '@/features/booking/widgets/GatherAndWinCard';
import { gameEvent } from '@/features/games/events';
import { rewardStatus, type Viewed } from '@/features/games/rules';
import { PlayersCard } from '@/features/games/widgets/PlayersCard';
import { push } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { RoundedButton } from '@/ui/RoundedButton';
import { Colors, View } from '@/ui/UiKit';
import { RewardSection } from './RewardSection';

/** What players can win with their game, or have won. */
export const RewardsBlock = ({ viewed }: { viewed: Viewed }) => {
  const dispatch = useAppDispatch();
  const { game, userId } = viewed;
  const { sport_name, users, rewards_player_count: counts } = game;
  const status = rewardStatus(viewed);
  // Without a status the section disappears together with its heading.
  if (!status) return null;
  // This early return also narrows the type: RewardSection does not accept the initial status.
  if (status !== 'initial')
    return (
      <PageSection heading="Zendaro Rewards">
        <RewardSection game={game} status={status} isHost={isHost(game, userId)} />
      </PageSection>
    );

  // The preview holds the number of players rather than the list, and its times as text in Indian
  // time. A game from 18:00 to 19:30 there becomes "6:00 pm - 7:30 pm".
  const data = previewOf(game);
  const explain = () => {
    push('RewardsKnowmore', { sport: sport_name, from: 'others', data });
    dispatch(gameEvent('Game - Learn about Rewards', game));
  };
  // The player limits are looked up by sport and stay undefined when the game brings no counts.
  return (
    <PageSection heading="Zendaro Rewards">
      <View style={{ gap: 16 }}>
        <GatherAndWinCard {...data} sport={sport_name} type="game_info" from="others" />
        {users.length > 0 && (
          <PlayersCard
            totalCount={counts?.max[sport_name]}
            currentCount={users.length}
            min={counts?.min[sport_name]}
            max={counts?.max[sport_name]}
          />
        )}
        <RoundedButton
          text="Know more"
          as="flex-start"
          w={150}
          colors={[Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK]}
          borderColor="#2E3336"
          rightIcon={<Picture name="front-button-white" width={16} />}
          onPress={explain}
        />
      </View>
    </PageSection>
  );
};

/** The game as the explainer shows it. */
const previewOf = ({
  venue,
  limit,
  format,
  venueType,
  start_time,
  end_time,
  name,
  users,
}: Game): RewardPreview => ({
  venue: venue.venue,
  limit,
  format,
  venueType,
  name,
  users: users.length,
  start_time: india(start_time).format('MMM D'),
  time_selected: `${india(start_time).format('h:mm a')} - ${india(end_time).format('h:mm a')}`,
});
