import { recommendedPlayers } from './requests';
import { DiscoverList } from './widgets/DiscoverList';
import { DiscoverPlayerItem } from './widgets/DiscoverPlayerItem';

const DiscoverPlayers = () => (
  <DiscoverList
    title="Discover Players"
    caption="Popular players around you"
    picture="friends"
    empty={{
      text: 'No player suggestions!!',
      subtext: 'Check back later to find players to connect with.',
    }}
    load={recommendedPlayers}
    renderEntry={(player) => <DiscoverPlayerItem player={player} />}
  />
);

export default DiscoverPlayers;
