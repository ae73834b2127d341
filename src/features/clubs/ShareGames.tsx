import { useParams } from '@/platform/navigation';
import { PolicyScreen } from './widgets/PolicyScreen';

const ShareGames = () => (
  <PolicyScreen name="game_policy" edit={useParams('ShareGames')?.edit ?? false} texts={texts} />
);

const texts = {
  heading: 'Who can share games?',
  all: 'Games can be shared by all players who are part of the club.',
  captain: 'Games can only be shared by captains of this club.',
};

export default ShareGames;
