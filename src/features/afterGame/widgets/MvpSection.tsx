import { canVote, standingsOf, timeToVote, votedFor, winnersOf } from '@/domain/votes';
import type { Viewed } from '@/features/games/rules';
import { push } from '@/platform/navigation';
import { LoadFailed } from '@/ui/LoadFailed';
import { PageSection } from '@/ui/PageSection';
import { View } from '@/ui/UiKit';
import { nameList, tellsOfVote } from '../rules';
import { MvpCard } from './MvpCard';
import { MvpStandingItem } from './MvpStandingItem';

interface MvpSectionProps {
  viewed: Viewed;
  /** Why the votes could not be read. */
  failure?: string;
  onRetry: () => void;
  isLoading: boolean;
}

/** As many as fit side by side. */
const places = 3;

/** The vote for the best player, on the page of its game. */
export const MvpSection = ({ viewed, failure, onRetry, isLoading }: MvpSectionProps) => {
  const { game, votes, userId, now } = viewed;
  if (!tellsOfVote(game, votes)) return null;
  if (!votes)
    return failure ? (
      <PageSection heading="MVP Standings">
        <LoadFailed message={failure} onRetry={onRetry} loading={isLoading} />
      </PageSection>
    ) : null;

  const { _id: gameId, voting } = game;
  const left = timeToVote(game, now) ?? '0h : 0m';
  if (canVote(game, userId, now) && !votedFor(votes, userId))
    return (
      <PageSection>
        <MvpCard
          title="Pick an MVP for this game"
          subTitle="Voting ends in"
          time={left}
          onClick={() => push('PickMvp', { gameId })}
        />
      </PageSection>
    );

  const winners = winnersOf(game);
  const standings = standingsOf(game.users, votes);
  const showAll = () => push('MvpStandings', { gameId });
  return (
    <PageSection heading="MVP Standings">
      {standings.length > 0 && (
        <View row ai="flex-end" mb={24} style={{ gap: 8 }}>
          {standings.slice(0, places).map(({ _id, handle, profilePicture, votes: { length } }, at) => {
            const hasWon = winners.some((winner) => winner._id === _id);
            return (
              <View key={_id} f={1} ai="center">
                <MvpStandingItem
                  mvp={hasWon}
                  name={handle}
                  votes={length}
                  imageUrl={profilePicture}
                  grey={voting !== 'open' && !hasWon}
                  remaining_votes={at === places - 1 ? standings.length - places : 0}
                  handlePress={showAll}
                />
              </View>
            );
          })}
        </View>
      )}
      <MvpCard
        title="See all votes"
        subTitle={voting === 'open' ? 'Ends in ' : endingOf(winners.map(({ handle }) => handle))}
        timeAfter={voting === 'open' ? left : undefined}
        onClick={showAll}
      />
    </PageSection>
  );
};

const endingOf = (winners: string[]): string => {
  if (winners.length === 0) return 'Voting ended and no MVP has been awarded for this game.';
  const are = winners.length > 1 ? 'are the MVPs' : 'is the MVP';
  return `Voting ended and ${nameList(winners)} ${are} for this game.`;
};
