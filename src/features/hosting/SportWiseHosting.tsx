import { SportVenueList } from '@/features/venues/widgets/SportVenueList';
import { useParams } from '@/platform/navigation';

/** Where to host a game. The Venues tab and links to a sport lead here, too. */
const SportWiseHosting = () => {
  const { sport, type = 'Home' } = useParams('SportWiseHosting');
  return <SportVenueList sport={sport} from={type} />;
};

export default SportWiseHosting;
