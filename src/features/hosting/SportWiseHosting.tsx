import { useParams } from '@/platform/navigation';
import { SportVenueList } from '../venues/widgets/SportVenueList';

/** Where to host a game. The Venues tab and links to a sport lead here, too. */
const SportWiseHosting = () => {
  const { sport, type = 'Home' } = useParams('SportWiseHosting');
  return <SportVenueList sport={sport} from={type} />;
};

export default SportWiseHosting;
