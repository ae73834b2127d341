import { DiscoverList } from '@/features/profiles/widgets/DiscoverList';
import { recommendedClubs } from './requests';
import { ClubSuggestionCard } from './widgets/ClubSuggestionCard';

const DiscoverClubs = () => (
  <DiscoverList
    title="Discover Clubs"
    caption="Suggestions for you"
    picture="discover_clubs"
    empty={{ text: 'No clubs to show!', subtext: 'There are no clubs available at the moment.' }}
    load={recommendedClubs}
    renderEntry={(club) => <ClubSuggestionCard item={club} />}
  />
);

export default DiscoverClubs;
