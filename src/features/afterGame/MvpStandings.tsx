import { useParams } from '@/platform/navigation';
import { Standings } from './widgets/Standings';
import { VoteFrame } from './widgets/VoteFrame';

/** How the vote for the best player stands, or has ended. */
const MvpStandings = () => (
  <VoteFrame gameId={useParams('MvpStandings').gameId} heading={() => 'MVP Standings'}>
    {(game, votes) => <Standings game={game} votes={votes} />}
  </VoteFrame>
);

export default MvpStandings;
