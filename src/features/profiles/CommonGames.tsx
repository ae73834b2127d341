import { fetchCommonGames } from '@/features/joining/requests';
import { GamesTimeline } from '@/features/joining/widgets/GamesTimeline';
import { back, useParams } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, View } from '@/ui/UiKit';

const pageSize = 10;

/** The games that the player and another one have behind them together. */
const CommonGames = () => {
  const { user_id } = useParams('CommonGames');
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Games Played Together" onPress={() => back()} />
      <GamesTimeline
        loadPage={(skip) => fetchCommonGames(user_id, skip)}
        pageSize={pageSize}
        empty={{
          text: 'No games scheduled',
          subtext: 'Your upcoming games will start showing up here.',
        }}
      />
    </View>
  );
};

export default CommonGames;
