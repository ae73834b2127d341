import { useParams } from '@/platform/navigation';
import { SportVenueList } from './widgets/SportVenueList';

const SportVenues = () => <SportVenueList sport={useParams('VenueList').sport} />;

export default SportVenues;
